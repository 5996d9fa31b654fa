import type { TimingRepeat } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { Typography } from "#/components/foundation/Typography";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptCode, codeableConceptDisplay, displayCodeableConcept } from "#/fhir/display";
import { DURATION_PRESETS, type PrescriptionDosage, routeConcept } from "#/fhir/dosage";
import { wholeNumber } from "#/fhir/numbers";
import { withStoredOption } from "#/fhir/pickedCodings";
import { doseUnitText } from "#/fhir/posology";
import { dictatedId } from "../block/EntryField";
import { durationKey, useDosageOptions } from "./useDosageOptions";

/** Gets a function from the current dosage to the new one. */
export type SetDosage = (update: (dosage: PrescriptionDosage) => PrescriptionDosage) => void;

interface Props {
  index?: number;
  /** Numbers that aren't given stay open, in place of counting as 1. */
  leavesOpen?: boolean;
  dosage: PrescriptionDosage;
  setDosage?: SetDosage;
}

export function DosageEditor({ index, leavesOpen = false, dosage, setDosage }: Props) {
  const { t } = useTranslation();
  const { routes, units, presets } = useDosageOptions();
  const repeat = dosage.timing?.repeat ?? {};
  const route = codeableConceptCode(dosage.route);
  const conceptText = useLocalized(codeableConceptDisplay);

  const setRepeat = (changes: TimingRepeat) =>
    setDosage?.((latest) => ({
      ...latest,
      timing: { ...latest.timing, repeat: { ...latest.timing?.repeat, ...changes } },
    }));
  const setUnit = (field: "periodUnit" | "durationUnit") => (code: string) =>
    setRepeat({ [field]: code as TimingRepeat["periodUnit"] });

  function setRoute(code: string) {
    const concept = routeConcept(code, displayCodeableConcept(code, routes));
    if (concept) setDosage?.((latest) => ({ ...latest, route: concept }));
  }

  function setPreset(key: string) {
    const preset = DURATION_PRESETS.find(({ value, unit }) => durationKey(value, unit) === key);
    if (preset) setRepeat({ duration: preset.value, durationUnit: preset.unit });
  }

  return (
    <>
      <Row label={t("ui.medication_request_form.dose.label")}>
        <Count
          name="dose"
          title={t("ui.medication_request_form.dose.label")}
          value={dosage.doseAndRate?.[0]?.doseQuantity?.value}
          onChange={(value) => setDosage?.((latest) => withDose(latest, value))}
        />
        <Typography>{doseUnitText(dosage, t)}</Typography>
      </Row>
      <Divider />
      <Row label={t("ui.dosage.route")}>
        <Select
          bordered
          id="route"
          name="route"
          placeholder={t("ui.dosage.route")}
          value={route}
          options={withStoredOption(routes, route, conceptText(dosage.route))}
          error={route ? undefined : t("ui.dosage.route_required")}
          onChange={setRoute}
          style={styles.wide}
        />
      </Row>
      <Divider />
      <Row label={t("ui.medication_request_form.frequency.label")}>
        <Count
          name="frequency"
          title={t("ui.medication_request_form.frequency.label")}
          value={repeat.frequency}
          onChange={(times) => setRepeat({ frequency: wholeNumber(times) })}
        />
        <Typography>{t("times")}</Typography>
      </Row>
      <Row label={t("every")}>
        <Count
          name="period"
          title={t("every")}
          placeholder={t("ui.medication_request_form.period.placeholder")}
          value={repeat.period}
          onChange={(period) => setRepeat({ period })}
        />
        <Select
          bordered
          id="periodunit"
          name="period_unit"
          placeholder={t("ui.medication_request_form.period_unit.placeholder")}
          value={repeat.periodUnit ?? "d"}
          options={units}
          onChange={setUnit("periodUnit")}
          style={styles.unit}
        />
      </Row>
      <Divider />
      <Row label={t("ui.medication_request_form.duration.label")}>
        <Count
          name="duration"
          title={t("ui.medication_request_form.duration.label")}
          placeholder={leavesOpen ? "" : undefined}
          value={repeat.duration}
          onChange={(duration) => setRepeat({ duration })}
        />
        <Select
          bordered
          id="durationunit"
          name="duration_unit"
          placeholder={t("ui.medication_request_form.duration_unit")}
          value={repeat.durationUnit ?? "d"}
          options={units}
          onChange={setUnit("durationUnit")}
          style={styles.unit}
        />
      </Row>
      <Row label={t("ui.dosage.duration_preset")}>
        <Select
          bordered
          id="durationpreset"
          name="duration_preset"
          placeholder={t("ui.dosage.duration_preset")}
          value={durationKey(repeat.duration, repeat.durationUnit)}
          options={presets}
          onChange={setPreset}
          style={styles.wide}
        />
      </Row>
      <Divider />
      <TextAreaInput
        bordered
        transcript
        id={dictatedId("instructions", index)}
        name="instructions"
        label={t("ui.medication_request_form.other_instructions.label")}
        value={dosage.patientInstruction ?? ""}
        onChange={(text) => setDosage?.((latest) => ({ ...latest, patientInstruction: text || undefined }))}
      />
    </>
  );
}

interface CountProps {
  name: string;
  /** For screen readers: what the row says beside it. */
  title: string;
  placeholder?: string;
  value?: number;
  onChange: (value: number | undefined) => void;
}

/**
 * A count of which there is at least one. Emptied, it counts as 1 without showing it, and a 0 waits for what follows:
 * with a 1 put in its place, who types 0.5 would prescribe 1.5.
 */
const Count = ({ name, title, placeholder = "1", value, onChange }: CountProps) => (
  <NumberInput
    bordered
    min={0}
    id={name}
    name={name}
    placeholder={placeholder}
    inputProps={{ "aria-label": title }}
    value={value}
    onChange={(typed) => typed !== 0 && onChange(typed)}
    style={styles.count}
  />
);

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Typography family="MEDIUM" style={styles.label}>
      {label}
    </Typography>
    <View style={styles.inputs}>{children}</View>
  </View>
);

/** The dose of every rate; what else is known of them stays. */
const withDose = (dosage: PrescriptionDosage, value?: number): PrescriptionDosage => ({
  ...dosage,
  doseAndRate: (dosage.doseAndRate?.length ? dosage.doseAndRate : [{}]).map((rate) => ({
    ...rate,
    doseQuantity: { ...rate.doseQuantity, value },
  })),
});

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.md },
  label: { flexGrow: 1, flexBasis: 110 },
  inputs: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.md,
    flexGrow: 2,
    flexBasis: 250,
  },
  count: { width: 152 },
  unit: { flexGrow: 1, flexBasis: 90 },
  wide: { flexGrow: 1 },
});
