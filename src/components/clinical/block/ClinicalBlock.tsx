import type { Encounter, FhirResource, Reference } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Alert } from "#/components/foundation/Alert";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { AddPicker } from "#/components/pickers/AddPicker";
import { useMessage } from "#/core/hooks/useMessage";
import { consultationDoctors } from "#/fhir/consultation";
import { displayCodeableConcept } from "#/fhir/display";
import { pickedCodeableConcept } from "#/fhir/pickedCodings";
import { createReference } from "#/fhir/references";
import { message } from "#/fhir/validation";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { leadToAddedEntry, leadToNextEntry } from "#/platform/addedEntry";
import type { ClinicalKind, Codes } from "./ClinicalKind";
import { GroupedRecords } from "./GroupedRecords";
import { UnsavedWorkContext, useUnsavedWork } from "./unsavedWork";
import { type ClinicalList, type HostCallbacks, type ListSetter, useClinicalList } from "./useClinicalList";

/** What every clinical block takes; each adds its list and the setter of the list under their own names. */
export type ClinicalBlockProps<Item> = Omit<SectionProps, "children"> &
  HostCallbacks<Item> & {
    /** One card for each code, which opens the records of that code. */
    compact?: boolean;
    editable?: boolean;
    unaddable?: boolean;
    /** Gives new records their patient and encounter. */
    consultation?: Encounter;
    /** Stores the whole consultation, which was made from the second one. */
    setConsultation?: (consultation: Encounter, from: Encounter) => unknown;
    /** The patient; wins over the consultation's. */
    subject?: Reference;
    /** Cards keep drafts on the device. */
    autoSave?: boolean;
    /** Shows what relates the records to the consultation's diagnoses. */
    diagnosis?: boolean;
  };

interface CardsProps<Item extends FhirResource, Options>
  extends Omit<ClinicalBlockProps<Item>, keyof HostCallbacks<Item> | "compact"> {
  kind: ClinicalKind<Item, Options>;
  codes: Codes;
  /** What the picker adds by, where that isn't what the records are grouped by. */
  addingCodes?: Codes;
  options?: Options;
  onCreated?: (item: Item) => void;
  /** Stands between the cards and the picker. */
  beforeAdding?: (records: ClinicalList<Item>) => ReactNode;
}

interface Props<Item extends FhirResource, Options>
  extends ClinicalBlockProps<Item>,
    CardsProps<Item, Options> {
  items?: Item[];
  setItems?: ListSetter<Item>;
}

/** Lists the clinical records of one kind, lets the user add, edit and delete them, and reports it to the host. */
export function ClinicalBlock<Item extends FhirResource, Options = unknown>(props: Props<Item, Options>) {
  const { items, setItems, onAdd, onUpdate, onDelete, compact = false, ...block } = props;
  const { kind, codes, addingCodes, options, beforeAdding, onCreated: _, ...others } = block;
  const {
    editable = false,
    unaddable: __,
    autoSave,
    consultation,
    setConsultation,
    subject,
    ...rest
  } = others;
  const { diagnosis = false, bodyStyle, ...section } = rest;
  const { t } = useTranslation();
  const work = useUnsavedWork();
  const { hostGivesId } = kind;
  const host = { onAdd, onUpdate, onDelete, hostGivesId };
  const records = useClinicalList(work, { id: section.id, items, setItems, ...host });
  const { list } = records;

  if (kind.hidesWhenEmpty && !editable && list.length === 0) return null;

  const { grouping } = kind;
  return (
    <UnsavedWorkContext value={work}>
      {compact && grouping ? (
        <GroupedRecords
          kind={kind}
          grouping={grouping}
          list={list}
          codes={codes}
          section={{ titleText: t(kind.title), bodyStyle: [BODY, bodyStyle], ...section }}
          drawBlock={(nested) => (
            <RecordCards
              {...{ kind, codes, addingCodes, options, beforeAdding, records }}
              {...{ editable, autoSave, consultation, setConsultation, subject }}
              diagnosis={grouping.hasDiagnosis && diagnosis}
              size="sm"
              borderless
              {...nested}
            />
          )}
        />
      ) : (
        <RecordCards {...block} records={records} list={list} />
      )}
    </UnsavedWorkContext>
  );
}

/** The records of a block, or some of them, each in its card, and what adds one. */
function RecordCards<Item extends FhirResource, Options>({
  kind,
  records,
  list,
  onCreated,
  codes,
  addingCodes = codes,
  options,
  beforeAdding,
  editable = false,
  unaddable = false,
  consultation,
  setConsultation,
  subject,
  autoSave,
  diagnosis = false,
  bodyStyle,
  ...section
}: CardsProps<Item, Options> & { records: ClinicalList<Item>; list: Item[] }) {
  const { t } = useTranslation();
  const { message: failure, setMessage } = useMessage();
  const { id } = section;

  async function attempt(action: () => Promise<unknown>, failureKey?: string) {
    setMessage(undefined);
    try {
      if ((await action()) !== false) return true;
    } catch (error) {
      console.warn("Clinical record:", error);
    }
    if (failureKey) setMessage(message(t(failureKey), "danger"));
    return false;
  }

  function add(code: string) {
    const label = displayCodeableConcept(code, addingCodes.options);
    const record = kind.create({
      code,
      label,
      concept: pickedCodeableConcept(addingCodes.contains, code, label),
      codes: addingCodes,
      now: new Date().toISOString(),
      subject: { ...(subject ?? consultation?.subject) },
      encounter: consultation && createReference(consultation),
      doctors: consultationDoctors(consultation),
      list: records.list,
      diagnosis,
      consultation,
      options,
      t,
    });
    onCreated?.(record);
    leadToAddedEntry();
    // The picker is free again at once.
    attempt(() => records.add(withoutAbsent(record)), kind.failures?.add);
  }

  const { Card, adding } = kind;
  return (
    <Section titleText={t(kind.title)} bodyStyle={[BODY, bodyStyle]} {...section}>
      {list.map((item, index) => (
        <Card
          key={records.keyOf(item)}
          {...{ item, list, index, editable, autoSave, diagnosis, consultation, setConsultation, options }}
          id={`${id ?? kind.stem}-card-${index}`}
          onUpdate={(changed) => {
            setMessage(undefined);
            return records.store(changed);
          }}
          onDelete={() => {
            leadToNextEntry();
            return attempt(() => records.remove(item), kind.failures?.delete ?? "ui.record_card.not_deleted");
          }}
        />
      ))}
      {beforeAdding?.({ ...records, list })}
      {failure && <Alert color="error" text={failure.content} />}
      {editable && !unaddable && (
        <AddPicker
          id={adding.id(list.length)}
          placeholder={t(adding.placeholder)}
          options={addingCodes.options}
          groups={addingCodes.groups}
          onAdd={addingCodes.onAdd}
          onChange={add}
        />
      )}
    </Section>
  );
}

const BODY = { gap: space.md };
