/*
 * Edits the logo, title and brand colours of a tenant, with a live preview of the colours. What is
 * stored comes from the configuration, and the edits are laid over it to give what the inputs and
 * the preview show. Saving turns the difference between the two into writes, then hands the
 * resulting environment to the client.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Columns } from "#/components/foundation/Columns";
import { Container } from "#/components/foundation/Container";
import { Form } from "#/components/foundation/Form";
import { TextInput } from "#/components/foundation/TextInput";
import { ColorInput } from "#/components/inputs/ColorInput";
import { PictureInput } from "#/components/inputs/PictureInput";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { pathTo } from "#/core/pathTo";
import { general$ } from "#/core/stores";
import { fetch } from "#/services/fetch";
import { BRAND_COLOR_TEXTS } from "./brandColorTexts";
import { PortalPreview } from "./PortalPreview";
import { BRAND_COLORS, type Branding, brandingOf, brandingWrites, isEnvironment } from "./portalBranding";
import { SettingActions } from "./SettingActions";
import { SettingRow } from "./SettingRow";

const ID = "featureorganization-portalsettings";

/** What a tenant's portal is called and looks like. */
export function PortalSettings() {
  const { t } = useTranslation();
  const { mutate, clientRef } = useClient();
  const { fullTheme, title, logo } = useConfig();
  // Holds just the fields that were touched, so the others keep following the configuration.
  // Cancelling empties it.
  const [edits, setEdits] = useState<Partial<Branding>>({});
  const stored = brandingOf({ theme: fullTheme, title, logo });
  const shown = { ...stored, ...edits };
  // Compares contents, not whether something was typed: a title changed from "A" to "B" and back
  // to "A" counts as unchanged. Comparing as text works because shown spreads stored first, so an
  // edited field keeps its place in the key order.
  const isChanged = JSON.stringify(shown) !== JSON.stringify(stored);

  /** What an input gets for its value. */
  const entry = (name: keyof Branding) => ({
    id: `${ID}-${name}`,
    name,
    value: shown[name],
    // Builds on the latest edits, so two changes before the next render do not overwrite one
    // another.
    onChange: (value: string) => setEdits((latest) => ({ ...latest, [name]: value })),
  });

  // fetch is the app's own from services, which takes a function, and not the global one. The
  // edits are not cleared here; once the configuration yields the same values, isChanged turns
  // false by itself.
  const save = () =>
    fetch(async () => {
      // Read when saving starts, so the writes go to the tenant that is set at that moment.
      const tenant = general$.tenantSettings.id.get() ?? "";
      // The answers keep the order of the writes, whichever finishes first. If one write fails,
      // the whole fails: the environment is not handed on and true is not returned.
      const answers = await Promise.all(
        brandingWrites(stored, shown).map(({ part, body }) =>
          mutate(`${pathTo`env/${tenant}/`}${part}`, "POST", body),
        ),
      );
      // The last one answers with all changes.
      const environment = answers.findLast(isEnvironment);
      // Without an answer that passes isEnvironment, the client keeps the environment it has.
      if (environment) clientRef?.current?.setEnvFromExtension(environment);
      return true;
    });

  return (
    <Container scrollEnabled id={ID}>
      <Columns>
        <Form id={`${ID}-form`}>
          <SettingRow
            title={t("feature_organization.portal_settings.logo.title")}
            subtitle={t("feature_organization.portal_settings.logo.subtitle")}
          >
            <PictureInput
              {...entry("logo")}
              size={64}
              placeholder={t("feature_organization.portal_settings.logo.placeholder")}
            />
          </SettingRow>
          <SettingRow
            title={t("feature_organization.portal_settings.title.title")}
            subtitle={t("feature_organization.portal_settings.title.subtitle")}
          >
            <TextInput
              {...entry("title")}
              normal
              placeholder={t("feature_organization.portal_settings.title.placeholder")}
            />
          </SettingRow>
          {BRAND_COLORS.map((color) => {
            // The title is used twice, as the heading of the row and as the placeholder of the
            // input.
            const { titleKey, subtitleKey } = BRAND_COLOR_TEXTS[color];
            return (
              <SettingRow key={color} title={t(titleKey)} subtitle={t(subtitleKey)}>
                <ColorInput {...entry(color)} normal placeholder={t(titleKey)} />
              </SettingRow>
            );
          })}
          <SettingActions
            id={`${ID}-cancelsave`}
            onCancel={isChanged ? () => setEdits({}) : undefined}
            onSave={isChanged ? save : undefined}
          />
        </Form>
        <PortalPreview id={`${ID}-preview`} colors={shown} />
      </Columns>
    </Container>
  );
}
