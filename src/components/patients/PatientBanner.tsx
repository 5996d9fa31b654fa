/*
 * Draws a card with an avatar icon, the patient's full name and one line of facts, plus an
 * optional detail below and an optional row above. The window size chooses one set of measures for
 * the whole card. Facts that are missing drop out of the line.
 */
import type { Patient } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { FhirHumanName } from "#/fhir/humanName";
import { Icon } from "#/icons/Icon";

interface PatientBannerProps {
  id: string;
  patient: Patient;
  detail?: string;
  addon?: ReactNode;
}

/**
 * Padding and icon add up to the side of the avatar: 10 + 48 + 10 = 68 when large, 6 + 36 + 6 = 48
 * when small.
 */
const SIZES = {
  large: { card: "md", inset: 10, icon: 48, name: 20, line: 18, detail: 16 },
  small: { card: "sm", inset: 6, icon: 36, name: 18, line: 16, detail: 14 },
} as const;

/** Tells at the top of a screen whose record it shows. */
export function PatientBanner({ id, patient, detail, addon }: PatientBannerProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(codeableConceptDisplay);
  const { getColor } = useConfig();
  const size = SIZES[useWindowSize().isLarge ? "large" : "small"];
  const { name, gender, birthDate, communication } = patient;
  // Takes the first language marked as preferred. Where none is marked, or there is no
  // communication at all, this is undefined; an unmarked language isn't used as a substitute.
  const language = communication?.find(({ preferred }) => preferred)?.language;
  // The order here is the order on screen. Empty entries are filtered out before joining, so a
  // patient without a gender gets date and language with one dot between them, and none in front.
  const facts = [gender && t(gender), dateText(birthDate, "LL"), labelOf(language)];

  return (
    <Card id={id} size={size.card}>
      {addon && <View style={styles.addon}>{addon}</View>}
      <View style={styles.patient}>
        <View
          style={[styles.avatar, { padding: size.inset, backgroundColor: tint(getColor("primary"), "30") }]}
        >
          <Icon name="user-circle" size={size.icon} color={getColor("primary")} />
        </View>
        <View style={styles.texts}>
          <Typography family="SEMIBOLD" style={{ fontSize: size.name }}>
            {FhirHumanName.fullName(name)}
          </Typography>
          <Typography style={{ fontSize: size.line }}>{facts.filter(Boolean).join(" • ")}</Typography>
          {detail ? <Typography style={{ fontSize: size.detail }}>{detail}</Typography> : null}
        </View>
      </View>
    </Card>
  );
}

/**
 * `flex: 1` gives the texts the width left beside the avatar, so a long name wraps there instead
 * of running out of the card.
 */
const styles = StyleSheet.create({
  addon: { flexDirection: "row", justifyContent: "space-between", gap: space.sm, marginBottom: space.sm },
  patient: { flexDirection: "row", alignItems: "center", gap: space.md },
  avatar: { borderRadius: 8 },
  texts: { flex: 1 },
});
