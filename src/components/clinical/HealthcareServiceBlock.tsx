/*
 * Lists the healthcare services of a consultation as table rows and, when editable, lets them be
 * changed, deleted and added. The services are treated as one list field of a consultation record:
 * useRecordList takes the list out of the record, useEditedList gives its rows keys and edits, and
 * each change travels back through saveRecord to the callbacks. A caller that has only a list gets
 * an empty consultation around it, so both kinds take the same path.
 */
import type { CodeableConcept } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { useEditedList } from "#/components/foundation/useEditedList";
import { useRecordList } from "#/components/foundation/useRecordList";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { Table } from "#/components/lists/Table";
import { AddPicker } from "#/components/pickers/AddPicker";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { getExtension } from "#/fhir/extensions";
import { SERVICES } from "./consultation/consultationFields";
import { ServiceRow, type ServiceRowItem, serviceOf } from "./consultation/ServiceRow";
import { useConsultationServiceOptions } from "./consultation/serviceOptions";

type HealthcareServiceBlockProps = Omit<SectionProps, "children"> & {
  /**
   * Shown as they are when not editable. When editable, they are read only if there is no
   * consultation; otherwise the rows come from the consultation's types.
   */
  healthcareServices?: CodeableConcept[];
  /** Holds the services as its types. */
  consultation?: ConsultationEncounter;
  /** Stores the whole consultation, which was made from the second one. */
  setConsultation?: (consultation: ConsultationEncounter, from: ConsultationEncounter) => unknown;
  /** A second list to keep in step. */
  setHealthcareServices?: (update: (services?: CodeableConcept[]) => CodeableConcept[]) => void;
  editable?: boolean;
  /** Rows can only be deleted. */
  minimal?: boolean;
  /** Shows whether the services are insured. */
  coverage?: boolean;
  headerless?: boolean;
};

/** The healthcare services of a consultation. */
export function HealthcareServiceBlock({
  healthcareServices = [],
  consultation,
  setConsultation,
  setHealthcareServices,
  editable = false,
  minimal = false,
  coverage = false,
  headerless = false,
  ...section
}: HealthcareServiceBlockProps) {
  const { t } = useTranslation();
  const options = useConsultationServiceOptions();
  const { id } = section;

  // Without a consultation, the bare list is wrapped as the types of a placeholder, since the
  // hooks below work on records.
  const record = consultation ?? { ...NO_CONSULTATION, type: healthcareServices };
  const saveRecord = useRecordSaves(record, (changed, from) => {
    // The second list is set first and without waiting for an answer, and it gets an empty list
    // when no types remain.
    setHealthcareServices?.(() => changed.type ?? []);
    // The result of the host's save is handed back to useRecordSaves. The placeholder never
    // reaches setConsultation, because this stops when there is no consultation.
    return consultation && setConsultation?.(changed, from);
  });
  const edited = useRecordList(record, saveRecord, SERVICES);
  // The keys run parallel to the list and are looked up by place. Rows need them because the same
  // service may occur twice, so a code can't identify a row.
  const { list, keys, add, replace, remove } = useEditedList({ list: edited.list, setList: edited.save });

  // What was never saved must not read as if it were in the record.
  const rows = (editable ? list : healthcareServices).map(
    (service, place): ServiceRowItem => ({
      key: editable ? keys[place] : String(place),
      id: id && `${id}-item`,
      service,
      options,
      editable,
      minimal,
      isInsured: !!getExtension(consultation, "insurance"),
      // The place is that of this draw, so each draw makes new handlers to go with the list it
      // shows.
      onSave: (saved) => replace(place, saved),
      onDelete: () => remove(place),
    }),
  );

  return (
    <Section
      size="sm"
      titleText={t("ui.healthcare_service_block.title")}
      bodyStyle={[BODY, headerless && !editable && ENDING_IN_ROW]}
      {...section}
    >
      <Table
        id={id && `${id}-table`}
        scrollEnabled={false}
        headerless={headerless}
        data={rows}
        keyOf={({ key }) => key}
        fields={[
          { key: "code", label: t("name") },
          coverage && { key: "coverage", label: "", width: 24 },
          (editable || minimal) && { key: "action", label: "", width: minimal ? 40 : 120, centered: true },
        ]}
        RowComponent={ServiceRow}
      />
      {editable && (
        <AddPicker
          id={id && `${id}-temp`}
          placeholder={t("ui.healthcare_service_block.temp")}
          options={options}
          onChange={(code) => add(serviceOf(code, options))}
        />
      )}
    </Section>
  );
}

/**
 * Has no id and an unknown status: it only carries a list through the record hooks.
 */
const NO_CONSULTATION = { resourceType: "Encounter", class: {}, status: "unknown" } as const;
const BODY = { gap: space.md };
// Such a row keeps its distance by itself.
const ENDING_IN_ROW = { marginBottom: 0 };
