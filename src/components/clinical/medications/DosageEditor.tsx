/*
 * Draws the fields of one dosage under its posology sentence and turns each edit into an update
 * function for the owner of the dosage, which keeps the state. Changes of dose, route, rhythm and
 * treatment length go through setFields, which passes the new dosage, the latest one and the
 * stored one to retoldDosage. The free sentence and the patient instruction skip that step and
 * call setDosage directly. What the fields show is derived anew from the dosage on each render;
 * only the earlier sentence is kept as local state.
 */
import type { TimingRepeat } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Divider } from "#/components/foundation/Divider";
import { withUnits } from "#/components/foundation/lineBreaks";
import { space } from "#/components/foundation/spacing";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { Typography } from "#/components/foundation/Typography";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useResettingState } from "#/core/hooks/useResettingState";
import { codeableConceptCode, codeableConceptDisplay, displayCodeableConcept } from "#/fhir/display";
import {
  DURATION_PRESETS,
  orderedDoseFirst,
  type PrescriptionDosage,
  routeConcept,
  withDose,
  withDoseUnit,
} from "#/fhir/dosage";
import {
  isDoseTimed,
  lengthsOf,
  repeatOf,
  type Span,
  statedRepeat,
  treatmentUnitOf,
  withRhythm,
  withTreatmentLength,
} from "#/fhir/doseTiming";
import { doseUnitOf } from "#/fhir/doseUnits";
import { isSameButForWords, isSentenceKept, retoldDosage } from "#/fhir/editedDosage";
import { withStoredOption } from "#/fhir/pickedCodings";
import { hasOwnWords, isFullyStated } from "#/fhir/posology";
import { statedPosology } from "#/fhir/statedPosology";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { codedKey } from "#/i18n/keys";
import { placedId } from "../block/EntryField";
import { durationKey, useDosageOptions } from "./useDosageOptions";
import { useDosageTexts } from "./useDosageTexts";

/** Gets a function from the current dosage to the new one. */
export type SetDosage = (update: (dosage: PrescriptionDosage) => PrescriptionDosage) => void;

interface Props {
  /**
   * Goes into the ids of the two text areas, whereas place goes into the name of the instructions
   * field.
   */
  index?: number;
  /** Of the dosage in its prescription. */
  place?: number;
  dosage: PrescriptionDosage;
  /** As it was before it was edited; absent of a new one. */
  stored?: PrescriptionDosage;
  /**
   * Without it the fields still show the dosage, but edits lead nowhere.
   */
  setDosage?: SetDosage;
}

export function DosageEditor({ index, place = 0, dosage, stored, setDosage }: Props) {
  // The sentence quoted under the fields once they say something else. It starts as the stored
  // one, and setFields replaces it with what was typed since.
  const [earlier, setEarlier] = useResettingState(stored?.text);
  const { t } = useTranslation();
  const say = useDosageTexts();
  const { routes, units, doseUnits, presets } = useDosageOptions();
  const repeat = statedRepeat(dosage.timing);
  // On its way to 10 days, an infusion's treatment is shorter than the infusion.
  const hasTimedDose = isDoseTimed(repeatOf((stored ?? dosage).timing));
  const { treatment } = lengthsOf(repeat, hasTimedDose);
  // Used for the unit picker and for a newly typed length, so that typing a number keeps the unit
  // on show.
  const lengthUnit = treatmentUnitOf(repeat, hasTimedDose);
  // Only the first entry in that order is edited here. Without any entry, both stay undefined and
  // the dose field is empty.
  const { doseQuantity, doseRange } = orderedDoseFirst(dosage.doseAndRate)[0] ?? {};
  // An empty unit falls through to the code, and then to the ends of the range, which is why these
  // are joined by || and not by ??.
  const storedUnit =
    doseQuantity?.unit || doseQuantity?.code || doseRange?.low?.unit || doseRange?.high?.unit;
  // A unit that doseUnitOf doesn't recognise keeps its stored wording and is added to the options
  // below. An empty string means that there is none, and the picker then shows its error.
  const unit = doseUnitOf(doseQuantity ?? doseRange?.low ?? doseRange?.high) ?? storedUnit ?? "";
  const route = codeableConceptCode(dosage.route);
  const conceptText = useLocalized(codeableConceptDisplay);
  const posologyText = useLocalized(statedPosology);

  // The way for all changes that can make the sentence outdated. The text must be remembered
  // before the update runs, since retoldDosage may give the dosage another one.
  function setFields(update: (latest: PrescriptionDosage) => PrescriptionDosage) {
    // Also what was typed in the sentence is shown once that gives way.
    if (dosage.text && !isSentenceKept(dosage, stored)) setEarlier(dosage.text);
    // The update starts from the dosage that the setter hands in, not from the one of this render,
    // so that edits in quick succession build on each other.
    setDosage?.((latest) => retoldDosage(update(latest), latest, stored));
  }

  // Here stored is a unit code and hides the prop of that name. A code outside the offered units
  // is added with its label, as the picker would otherwise have no option for its value; without a
  // code, days are assumed.
  const unitsWith = (stored = "d") =>
    stored in units ? units : withStoredOption(units, stored, say(codedKey("ui.dosage.units", stored)));
  // Takes only the parts that change: typing a frequency leaves period and unit to withRhythm,
  // which also gets the stored timing.
  const setRhythm = (changes: Parameters<typeof withRhythm>[1]) =>
    setFields((latest) => ({ ...latest, timing: withRhythm(latest.timing, changes, stored?.timing) }));
  // Number and unit are written together, so each of the two fields passes the other's current
  // value along. hasTimedDose comes from the stored timing where there is one, and so doesn't flip
  // while a length is being typed.
  const setLength = (value: number | undefined, code: string) =>
    setFields((latest) => ({
      ...latest,
      timing: {
        ...latest.timing,
        repeat: withTreatmentLength(latest.timing?.repeat ?? {}, hasTimedDose, value, code),
      },
    }));

  // A number only where both ends agree: 7 to 7 gives 7, while 5 to 7 gives undefined and shows "5
  // – 7" as the placeholder. If another unit is then picked, the upper end, 7, is what gets stored
  // with it.
  const length = treatment?.low === treatment?.high ? treatment?.low : undefined;
  /** Numbers that a stored dosage doesn't give stay open, in place of counting as 1. */
  const open = stored && !isFullyStated(stored) ? "" : undefined;

  function setRoute(code: string) {
    const concept = routeConcept(code, displayCodeableConcept(code, routes));
    // Where no concept can be made of the code, the route stays as it was.
    if (concept) setFields((latest) => ({ ...latest, route: concept }));
  }

  function setPreset(key: string) {
    // Found by the key that durationKey also builds for the picker's value, so a length typed by
    // hand selects the preset that matches it.
    const preset = DURATION_PRESETS.find(({ value, unit }) => durationKey(value, unit) === key);
    if (preset) setLength(preset.value, preset.unit);
  }

  // The sentence on top is made from the dosage being edited and follows each change; an ellipsis
  // replaces it while holdsUnclear is true. Only a missing dose unit or route is marked as an
  // error here, as an empty count has a meaning of its own.
  return (
    <>
      <Typography>{holdsUnclear(dosage) ? "…" : withUnits(posologyText(dosage))}</Typography>
      {/* A sentence that says more than the fields can be corrected beside them. */}
      {hasOwnWords(stored) && (
        <TextAreaInput
          bordered
          id={placedId("dosagetext", index)}
          name="dosage_text"
          label={say("ui.dosage.text")}
          value={dosage.text ?? ""}
          onChange={(text) => setDosage?.((latest) => ({ ...latest, text: text || undefined }))}
        />
      )}
      {hasOwnWords(stored) && !isSameButForWords(dosage, stored) && (
        <Typography size="sm">{say("ui.dosage.earlier_text", { text: earlier })}</Typography>
      )}
      <Row label={t("ui.medication_request_form.dose.label")}>
        <Count
          name="dose"
          title={t("ui.medication_request_form.dose.label")}
          placeholder={
            doseRange ? spanPlaceholder({ low: doseRange.low?.value, high: doseRange.high?.value }) : open
          }
          value={doseQuantity?.value}
          onChange={(value) => setFields((latest) => withDose(latest, { value }))}
        />
        <Select
          bordered
          id="doseunit"
          name="dose_unit"
          placeholder={say("ui.dosage.dose_unit")}
          value={unit}
          options={unit in doseUnits ? doseUnits : withStoredOption(doseUnits, unit, storedUnit)}
          error={unit ? undefined : say("ui.dosage.dose_unit_required")}
          onChange={(key) => setFields((latest) => withDoseUnit(latest, key))}
          style={styles.doseUnit}
        />
      </Row>
      <Divider />
      <Row label={say("ui.dosage.route")}>
        <Select
          bordered
          id="route"
          name="route"
          placeholder={conceptText(dosage.route) || say("ui.dosage.route")}
          value={route}
          options={withStoredOption(routes, route, conceptText(dosage.route))}
          error={route ? undefined : say("ui.dosage.route_required")}
          onChange={setRoute}
          style={styles.wide}
        />
      </Row>
      <Divider />
      <Row label={t("ui.medication_request_form.frequency.label")}>
        <Count
          name="frequency"
          title={t("ui.medication_request_form.frequency.label")}
          placeholder={open}
          whole
          value={repeat.frequency}
          onChange={(frequency) => setRhythm({ frequency })}
        />
        <Typography>{t("times")}</Typography>
      </Row>
      <Row label={t("every")}>
        <Count
          name="period"
          title={t("every")}
          placeholder={t("ui.medication_request_form.period.placeholder")}
          value={repeat.period}
          onChange={(period) => setRhythm({ period })}
        />
        <Select
          bordered
          id="periodunit"
          name="period_unit"
          placeholder={t("ui.medication_request_form.period_unit.placeholder")}
          value={repeat.periodUnit ?? "d"}
          options={unitsWith(repeat.periodUnit)}
          onChange={(code) => setRhythm({ periodUnit: code as TimingRepeat["periodUnit"] })}
          style={styles.unit}
        />
      </Row>
      <Divider />
      <Row label={t("ui.medication_request_form.duration.label")}>
        <Count
          name="duration"
          title={t("ui.medication_request_form.duration.label")}
          placeholder={treatment ? spanPlaceholder(treatment) : open}
          value={length}
          onChange={(value) => setLength(value, lengthUnit)}
        />
        <Select
          bordered
          id="durationunit"
          name="duration_unit"
          placeholder={t("ui.medication_request_form.duration_unit")}
          value={lengthUnit}
          options={unitsWith(lengthUnit)}
          onChange={(code) => setLength(length ?? treatment?.high, code)}
          style={styles.unit}
        />
      </Row>
      <Row label={say("ui.dosage.duration_preset")}>
        <Select
          bordered
          id="durationpreset"
          name="duration_preset"
          placeholder={say("ui.dosage.duration_preset")}
          value={durationKey(length, lengthUnit)}
          options={presets}
          onChange={setPreset}
          style={styles.wide}
        />
      </Row>
      <Divider />
      <TextAreaInput
        bordered
        transcript
        id={placedId("instructions", index)}
        name={`instructions-${place}`}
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
  /**
   * Left undefined, it becomes "1"; an empty string stays empty. The editor relies on this
   * difference to leave a number open that a stored dosage doesn't give.
   */
  placeholder?: string;
  /**
   * Set for the frequency alone: dose, period and duration may be fractions.
   */
  whole?: boolean;
  value?: number;
  /**
   * Gets undefined for an emptied field, which is passed on as a number not given, not as 0.
   */
  onChange: (value: number | undefined) => void;
}

/** Emptied, it counts as 1 without showing it: who then types 0.5 would prescribe 1.5. */
const Count = ({ name, title, placeholder = "1", whole, value, onChange }: CountProps) => (
  <NumberInput
    bordered
    positive
    whole={whole}
    id={name}
    name={name}
    placeholder={placeholder}
    inputProps={{ "aria-label": title }}
    value={value}
    onChange={onChange}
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

/** A range stands where a number would, until one is typed in its place. */
const spanPlaceholder = ({ low, high }: Span) => [low, high].filter((end) => end !== undefined).join(" – ");

/**
 * Label and inputs share a line while their bases of 110 and 250 and the gap fit, and wrap
 * otherwise. Spare width is split 1 to 2: of 90, the label gets 30 and the inputs 60. Where the
 * inputs have just 250, a count of 152 and a dose unit of 130 don't fit side by side, so the
 * picker moves below the count.
 */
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
  doseUnit: { flexGrow: 1, flexBasis: 130 },
  wide: { flexGrow: 1 },
});
