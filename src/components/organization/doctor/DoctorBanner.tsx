/*
 * Presents a practitioner role as the doctor and the provider they work for. useRoleParties
 * resolves the role to its doctor, department, provider and location, and the layout follows the
 * window: frameless cards inside one card on a small one, two halves side by side on a large one.
 * Each half can open a modal with the full profile, built from the same parties.
 */
import type { PractitionerRole } from "fhir/r4";
import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewProps } from "react-native";
import { Organization } from "#/components/cards/catalogueCards";
import { Doctor, specialtyOf } from "#/components/cards/Doctor";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { elementId } from "#/components/foundation/elementId";
import { IconTile } from "#/components/foundation/IconTile";
import { FramelessCards } from "#/components/foundation/reading";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { labelsOf } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { FhirHumanName } from "#/fhir/humanName";
import type { IconName } from "#/icons/Icon";
import { OrganizationProfile } from "../OrganizationProfile";
import { hoursByDay } from "../openingDays";
import { DoctorProfile } from "./DoctorProfile";
import { townsOf } from "./townsOf";
import { useRoleParties } from "./useRoleParties";

/**
 * A View has an accessibility prop named `role`; it is left out so that the name can carry the
 * PractitionerRole.
 */
type DoctorBannerProps = Omit<ViewProps, "role"> & {
  role: PractitionerRole;
  hideProvider?: boolean;
};

/** In which role and for whom a doctor works. On a large window both open their whole profile. */
export function DoctorBanner({ role, hideProvider = false, id, style, ...rest }: DoctorBannerProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const { isLarge } = useWindowSize();
  const labels = useLocalized(labelsOf);
  const specialtyText = useLocalized(specialtyOf);
  const parties = useRoleParties(role);
  // The parties are undefined until they are known, and the empty object lets the names be read
  // anyway. Tests of `parties` itself below tell a party that is still loading from one that
  // doesn't exist.
  const { doctor, department, provider, location } = parties ?? {};

  // While the parties load, the provider's card is drawn without an item. Once they are there, it
  // stays if a provider was found and disappears otherwise. `missing` likewise turns true for the
  // doctor only after loading.
  if (!isLarge) {
    return (
      <Card id={id} size="sm" bodyStyle={styles.cards} style={style} {...rest}>
        <FramelessCards value={true}>
          <Doctor id="ui-doctorbanner-doctor" missing={!!parties} item={doctor} />
          {!hideProvider && (provider || !parties) && (
            <Organization id="ui-doctorbanner-provider" item={provider} />
          )}
        </FramelessCards>
      </Card>
    );
  }

  const name = FhirHumanName.fullName(doctor?.name);
  // Undefined without the extension, and then its line is left out instead of showing a bare "#".
  const orderNumber = getExtension(doctor, "order-number")?.valueString;
  // The specialty of this role comes first, and the doctor's own is used when the role has none.
  // Each profile is passed as a child only when its party is there, which is what enables the
  // button in the half. The caller's style comes last and can override the frame.
  return (
    <View {...elementId(id)} {...rest} style={[styles.halves, { borderColor: theme.divider }, style]}>
      <Half
        id="ui-doctorbanner-physician"
        heading={t("physician")}
        icon="user"
        name={name}
        lines={[
          labels(role.specialty) || (doctor && specialtyText(doctor)),
          orderNumber && `#${orderNumber}`,
        ]}
      >
        {doctor && <DoctorProfile doctor={doctor} roles={[role]} />}
      </Half>
      {!hideProvider && (
        <Half
          id="ui-doctorbanner-healthcareprovider"
          heading={t("healthcare_provider")}
          icon="hospital-active"
          name={provider?.name}
          lines={[department?.name, townsOf(provider?.address)]}
        >
          {provider && (
            <OrganizationProfile
              organization={provider}
              operatingHours={hoursByDay(location?.hoursOfOperation)}
            />
          )}
        </Half>
      )}
    </View>
  );
}

/**
 * What one half shows; the banner fills it once for the doctor and once for the provider.
 */
interface HalfProps {
  id: string;
  heading: string;
  icon: IconName;
  name?: string;
  /**
   * Empty or undefined lines are skipped, so callers can pass values that may be absent.
   */
  lines: (string | undefined)[];
  /** The whole profile, once it is there. */
  children: ReactNode;
}

/**
 * Draws a heading with an open button, then the icon with the name and lines. The children aren't
 * shown in place but in the modal, and without them the button is disabled and no modal is
 * mounted.
 */
function Half({ id, heading, icon, name, lines, children }: HalfProps) {
  // Held per half, so opening the doctor's profile leaves the provider's closed.
  const [isOpen, setIsOpen] = useState(false);
  // The button has just an icon, so its label is the name, or the heading while no name is known.
  return (
    <View style={styles.half}>
      <View style={styles.heading}>
        <Typography family="SEMIBOLD" color="primary">
          {heading}
        </Typography>
        <Button
          id={`${id}-open`}
          type="clear"
          color="secondary"
          icon="export-square"
          aria-label={name || heading}
          disabled={!children}
          onPress={() => setIsOpen(true)}
        />
      </View>
      <View style={styles.identity}>
        <IconTile icon={icon} />
        <View style={styles.texts}>
          <Typography family="SEMIBOLD">{name}</Typography>
          {lines.map((line) => (line ? <Typography key={line}>{line}</Typography> : null))}
        </View>
      </View>
      {children && (
        <Modal show={isOpen} setShow={setIsOpen} size="lg" title={name}>
          {children}
        </Modal>
      )}
    </View>
  );
}

/**
 * Both halves get an equal share of the row. `minWidth: 0` lets a half become narrower than its
 * content, so that a long name wraps instead of squeezing its neighbour.
 */
const styles = StyleSheet.create({
  cards: { gap: space.md },
  halves: { flexDirection: "row", gap: space.xl, borderWidth: 0.5, borderRadius: 12, padding: space.lg },
  half: { flex: 1, minWidth: 0, gap: space.sm },
  heading: { flexDirection: "row", alignItems: "center", gap: space.sm },
  identity: { flexDirection: "row", gap: space.md },
  texts: { flex: 1 },
});
