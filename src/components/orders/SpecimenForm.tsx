/*
 * Collects the kind, time, body site and amount of a specimen and hands them to `onCollect` as one
 * payload. The fields write into a single react-hook-form state, which the zod schema checks on
 * every change. On submit, day and time are joined into one timestamp, the chosen site becomes a
 * coded concept and the amount is written as a decimal. The form closes itself through `onClose`
 * once the recording has succeeded.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import dayjs from "dayjs";
import { useForm, useFormState } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { z } from "zod";
import { Button } from "#/components/foundation/Button";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { FormField } from "#/components/inputs/FormField";
import { NumberInput } from "#/components/inputs/NumberInput";
import { SubmitButton } from "#/components/inputs/SubmitButton";
import { TimeInput } from "#/components/inputs/TimeInput";
import { DateInput } from "#/components/pickers/DateInput";
import { Select } from "#/components/pickers/Select";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { displayCodeableConcept } from "#/fhir/display";
import { writeDecimal } from "#/fhir/numbers";
import { pickedCodeableConcept } from "#/fhir/pickedCodings";
import { collectionDateTime, SPECIMEN_UNITS, type SpecimenPayload, specimenPayload } from "#/fhir/specimens";
import { useSpecimenTypes } from "./useSpecimenTypes";

interface SpecimenFormProps {
  onCollect: (specimen: SpecimenPayload) => unknown;
  onClose: () => void;
}

/**
 * Select takes a map from value to label, and a unit is its own label: "mL" becomes `{ mL: "mL"
 * }`.
 */
const UNITS = Object.fromEntries(SPECIMEN_UNITS.map((unit) => [unit, unit]));

/** A specimen is taken as the form opens, unless the user says otherwise. */
const newSpecimen = () => ({
  type: "",
  day: dayjs().format("YYYY-MM-DD"),
  time: dayjs().format("HH:mm"),
  site: "",
  quantity: undefined as number | undefined,
  unit: "mL",
});

/** Tells what was taken from the patient. */
export function SpecimenForm({ onCollect, onClose }: SpecimenFormProps) {
  const { t } = useTranslation();
  // Holds `options` and `onAdd`, and is spread whole into the type field.
  const types = useSpecimenTypes();
  // Passed on by single members, because `contains` isn't meant for the field: `submit` needs it
  // to build the coded site.
  const sites = useCodeSystem("body-site");
  // `newSpecimen` is called on each render, but the form keeps the values of the first, so typing
  // isn't overwritten. Only the type and a readable day are required: an empty type fails
  // `min(1)`, while an empty site or time passes. An amount left out must be `undefined`, as
  // `z.number().optional()` refuses `null`. The schema is built in here because its message needs
  // `t`.
  const { control, handleSubmit } = useForm({
    defaultValues: newSpecimen(),
    resolver: zodResolver(
      z.object({
        type: z.string().min(1, t("ui.specimen.type_required")),
        day: z.string().refine((day) => collectionDateTime(day) !== undefined),
        time: z.string(),
        site: z.string(),
        quantity: z.number().optional(),
        unit: z.string(),
      }),
    ),
    mode: "onChange",
  });

  // Stays true until the promise of the submit handler settles, and so covers the whole wait for
  // `onCollect`.
  const { isSubmitting } = useFormState({ control });

  // Runs only after the schema has passed. The rest in `specimen` is `type` and `unit`, which go
  // into the payload as they are; the other fields are taken out because each is converted first.
  const submit = handleSubmit(async ({ day, time, site, quantity, ...specimen }) => {
    // The schema tried the day without a time, so the pair is checked again here. If the two give
    // no timestamp, nothing is sent and the form stays open.
    const collected = collectionDateTime(day, time);
    if (!collected) return;
    // An empty `site` leaves `bodySite` undefined instead of coding an empty choice. For a chosen
    // one, the display text is looked up among the same options the field offers.
    const isRecorded = await succeeds(() =>
      onCollect(
        specimenPayload({
          ...specimen,
          quantity: writeDecimal(quantity),
          collectedDateTime: collected,
          bodySite: site
            ? pickedCodeableConcept(sites.contains, site, displayCodeableConcept(site, sites.options))
            : undefined,
        }),
      ),
    );
    // After a failure the form stays mounted and keeps what was entered, ready for another try.
    if (isRecorded) onClose();
  });

  // The names of the fields must match the keys of `newSpecimen` and of the schema. Cancel calls
  // `onClose` directly, without validation, and drops what was typed.
  return (
    <Form>
      <FormField
        control={control}
        name="type"
        input={Select}
        id="ui-specimenform-type"
        label={t("ui.specimen.type")}
        placeholder={t("ui.specimen.type")}
        {...types}
      />
      <FieldRow>
        <FormField
          control={control}
          name="day"
          input={DateInput}
          id="ui-specimenform-day"
          label={t("ui.specimen.collected_at")}
          placeholder={t("ui.specimen.collected_at")}
          maxDate={new Date()}
        />
        <FormField
          control={control}
          name="time"
          input={TimeInput}
          id="ui-specimenform-time"
          label={t("ui.specimen.time")}
          placeholder="HH:mm"
        />
      </FieldRow>
      <FormField
        control={control}
        name="site"
        input={Select}
        id="ui-specimenform-site"
        label={t("ui.specimen.body_site")}
        placeholder={t("ui.specimen.optional")}
        options={sites.options}
        groups={sites.groups}
        onAdd={sites.onAdd}
      />
      <FieldRow shares={[2, 1]}>
        <FormField
          control={control}
          name="quantity"
          input={NumberInput}
          controls={false}
          positive
          id="ui-specimenform-quantity"
          label={t("ui.specimen.quantity")}
          placeholder={t("ui.specimen.optional")}
        />
        <FormField
          control={control}
          name="unit"
          input={Select}
          id="ui-specimenform-unit"
          label={t("ui.specimen.unit")}
          placeholder={t("ui.specimen.unit")}
          options={UNITS}
        />
      </FieldRow>
      <View style={styles.actions}>
        <Button
          id="ui-specimenform-cancel"
          size="sm"
          type="outline"
          title={t("ui.specimen.cancel")}
          onPress={onClose}
        />
        <SubmitButton
          control={control}
          id="ui-specimenform-submit"
          size="sm"
          title={t("ui.specimen.submit")}
          loading={isSubmitting}
          onPress={submit}
        />
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: "row", justifyContent: "flex-end", gap: space.md },
});
