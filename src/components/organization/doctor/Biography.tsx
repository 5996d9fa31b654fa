/*
 * Shows a practitioner's biography as text to patients and as a text area to other tenants. The
 * stored text is read from the practitioner through useLocalized and seeds a draft, which typing
 * changes and cancel resets. Saving writes the draft back into the practitioner through the
 * profile's save.
 */
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Section } from "#/components/foundation/Section";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { Typography } from "#/components/foundation/Typography";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { biographyText, withBiography } from "./biographyText";
import type { ProfileSectionProps } from "./ProfileSectionProps";

const ID = "ui-doctorprofile-biography";

/** What a practitioner tells about themselves. */
export function Biography({ doctor, save }: ProfileSectionProps) {
  const { t } = useTranslation();
  const { type } = useConfig();
  const stored = useLocalized(biographyText)(doctor);
  // The draft is an object with one field, so changes are passed as { text }. isEdited decides
  // whether cancel and save are offered.
  const { draft, isEdited, change, reset } = useDraftOf(stored, (text) => ({ text }), ID);

  // The text is put into the `latest` practitioner that save supplies, not into the `doctor` prop,
  // which may be older than a change saved from another section. The toast waits for the result
  // and stays away when the save is refused.
  async function saveText() {
    if (await save((latest) => withBiography(latest, draft.text))) {
      Toast.show({ type: "success", text1: t("ui.biography.success") });
    }
  }

  // Common to the reading and the editing variant, so both have the same id and title.
  const section = {
    size: "sm",
    borderless: true,
    id: ID,
    titleText: t("biography"),
  } as const;

  // Without a stored text the child is null, which leaves the room to the section's placeholder.
  if (type === "patient") {
    return (
      <Section {...section} placeholder={{ icons: ["clipboard-text"], text: "ui.biography.no_biography" }}>
        {stored ? <Typography>{stored}</Typography> : null}
      </Section>
    );
  }
  // Both handlers are undefined while the draft equals what is stored, so there is nothing to
  // cancel or save.
  return (
    <Section
      {...section}
      addon={
        <CancelSaveDelete
          icons
          id={`${ID}-cancelsave`}
          onCancel={isEdited ? reset : undefined}
          onSave={isEdited ? saveText : undefined}
        />
      }
    >
      <TextAreaInput
        bordered
        transcript
        id={`${ID}-description`}
        name="description"
        inputProps={{ "aria-label": t("biography") }}
        placeholder={t("ui.biography.enter_your_biography")}
        value={draft.text}
        onChange={(text) => change({ text })}
      />
    </Section>
  );
}
