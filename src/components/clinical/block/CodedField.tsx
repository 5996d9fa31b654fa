import type { CodeableConcept } from "fhir/r4";
import { memo, type ReactNode } from "react";
import { TextArea } from "#/components/inputs/TextArea";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import { displayCodeableConcept } from "#/fhir/display";
import {
  type ConceptMaker,
  conceptKey,
  conceptLabel,
  listedConcept,
  pickedCodeableConcept,
  withStoredOption,
} from "#/fhir/pickedCodings";
import type { Codes } from "./ClinicalKind";
import type { RecordField } from "./useRecordCard";

/** What the inputs of a clinical card share. */
export interface FieldLook {
  id?: string;
  name?: string;
  label?: string;
  placeholder?: string;
  error?: string;
  prepend?: ReactNode;
}

/** A field whose choice can be replaced but not taken back. */
type Chosen<Value> = Omit<RecordField<Value | undefined>, "onChange"> & { onChange: (value: Value) => void };

type ChoiceProps<Code extends string> = FieldLook &
  Omit<Chosen<Code>, "stored"> & {
    stored?: Code;
    codes: Pick<Codes, "options"> & Partial<Codes>;
  };

/** A code that the record holds as it is, such as a status. */
export const ChoiceField = memo(function ChoiceField<Code extends string>(props: ChoiceProps<Code>) {
  const { editable, stored: _stored, value = "", onChange, codes, ...look } = props;
  if (!editable) {
    const { placeholder: _placeholder, error: _error, ...labelled } = look;
    return <TextArea bordered {...labelled} value={displayCodeableConcept(value, codes.options)} />;
  }
  return (
    <Select
      bordered
      {...look}
      value={value}
      options={codes.options}
      groups={codes.groups}
      onAdd={codes.onAdd}
      onChange={(code) => onChange(code as Code)}
    />
  );
}) as <Code extends string>(props: ChoiceProps<Code>) => ReactNode;

type CodedProps = FieldLook &
  Chosen<CodeableConcept> & {
    codes: Codes;
    /** What is stored of a choice. */
    make?: ConceptMaker;
  };

/** One coded value. A stored code that the picker doesn't offer keeps its label and can be kept. */
export const CodedField = memo(function CodedField({
  stored,
  value,
  onChange,
  codes,
  make = pickedCodeableConcept,
  ...rest
}: CodedProps) {
  const labelOf = useLocalized(conceptLabel);
  const key = conceptKey(value);
  const options = withStoredOption(codes.options, key, labelOf(codes.options, value));

  function choose(code: string) {
    onChange(
      stored && code === conceptKey(stored)
        ? stored
        : make(codes.contains, code, displayCodeableConcept(code, options), value),
    );
  }

  return <ChoiceField {...rest} value={key} onChange={choose} codes={{ ...codes, options }} />;
});

/** For a list whose terms are fixed. */
export const withoutAdding = (codes: Codes): Codes => ({ ...codes, onAdd: undefined });

/** A value of one of the short fixed lists. */
export const StatusField = ({ codes, ...rest }: Omit<CodedProps, "make">) => (
  <CodedField {...rest} codes={withoutAdding(codes)} make={listedConcept} />
);

/** What a status holds that was proposed, not chosen. */
export const listedFrom = ({ contains, options }: Codes, code: string) =>
  listedConcept(contains, code, displayCodeableConcept(code, options));
