/*
 * Shows references to other records as joined labels, or as a multiple picker keyed by the
 * reference string. Labels come from the offered options first and from the reference itself
 * otherwise; picked keys are turned back into references on each change.
 */
import type { Reference } from "fhir/r4";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { TextArea } from "#/components/inputs/TextArea";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { useLocalized } from "#/core/hooks/useLocalized";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import { referredText } from "#/fhir/observationReading";
import { withStoredOption } from "#/fhir/pickedCodings";
import type { FieldLook } from "./CodedField";
import type { RecordField } from "./useRecordCard";

type Props = Omit<FieldLook, "prepend"> &
  RecordField<Reference[] | undefined> & {
    /** Reference → label. */
    options: OptionsMap;
  };

/** Records that this one refers to, such as the diagnoses that an order is for. */
export const ReferencesField = memo(function ReferencesField({
  editable,
  stored = [],
  value = [],
  onChange,
  options: offered,
  ...look
}: Props) {
  const { t } = useTranslation();
  const textOf = useLocalized(referredText);
  // The picker needs a string for each value, so entries without a `reference` have no place in
  // it; the read-only text goes through all of `value` and can still name them.
  const named = value.filter(({ reference }) => reference);
  if (!editable) {
    const { placeholder: _placeholder, error: _error, ...labelled } = look;
    // An entry that yields no text either way is dropped before joining, so no stray comma is
    // left.
    const labels = value.map(
      (each) => displayCodeableConcept(each.reference ?? "", offered) || textOf([each]),
    );
    return <TextArea bordered {...labelled} value={labels.filter(Boolean).join(", ")} />;
  }
  // What it refers to may have been deleted since, and can then be taken out.
  const options = named.reduce<OptionsMap>(
    (known, { reference = "", display }) => withStoredOption(known, reference, display || t("unknown")),
    offered,
  );
  // A stored reference comes back whole, with its display text, even after it was taken out and
  // picked again. A newly picked one holds just the `reference` string.
  const referenceOf = (key: string) =>
    stored.find(({ reference }) => reference === key) ?? { reference: key };
  return (
    <SelectMultiple
      bordered
      {...look}
      value={named.map(({ reference = "" }) => reference)}
      options={options}
      onChange={(chosen) => onChange(chosen.map(referenceOf))}
    />
  );
});
