import type { CodeableConcept } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Table } from "#/components/lists/Table";
import { AddPicker } from "#/components/pickers/AddPicker";
import { editsOf, type Fields, latestOf } from "#/core/entry";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { codeableConceptDisplay, displayCodeableConcept } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { listedConcept } from "#/fhir/pickedCodings";
import { useUnsavedWork } from "./block/unsavedWork";
import { useEntry } from "./block/useEntry";
import { serviceCodes } from "./consultation/consultationFields";
import { ServiceRow, type ServiceRowItem } from "./consultation/ServiceRow";
import { useConsultationServiceOptions } from "./consultation/serviceOptions";

type HealthcareServiceBlockProps = Omit<SectionProps, "children"> & {
  healthcareServices?: CodeableConcept[];
  /** Holds the services as its types. */
  consultation?: ConsultationEncounter;
  /** Stores the whole consultation. */
  setConsultation?: (consultation: ConsultationEncounter) => unknown;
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
  const labelOf = useLocalized(codeableConceptDisplay);
  const options = useConsultationServiceOptions();
  const work = useUnsavedWork();
  const { id } = section;

  const stored = serviceCodes({ type: healthcareServices });
  const keys = Object.keys(stored);
  const { entry, tell, store } = useEntry<Fields>(work, `Encounter/${consultation?.id}-services`, stored, {
    build: () => undefined,
    autoSave: editable && !!consultation,
  });
  const chosen = editable ? editsOf(entry) : {};

  function change(update: (services: CodeableConcept[]) => CodeableConcept[]) {
    setHealthcareServices?.((services = []) => update(services));
    return consultation && setConsultation?.({ ...consultation, type: update(consultation.type ?? []) });
  }

  const named = (code: string) => listedConcept([], code, displayCodeableConcept(code, options));

  const rows = healthcareServices.map((service, place): ServiceRowItem => {
    const key = keys[place];
    const isChanged = key in chosen;
    const code = String(isChanged ? chosen[key] : stored[key]);
    const choose = (to: string) => tell({ type: "typed", fields: { [key]: to } });

    const save = () =>
      store(
        { ...latestOf(entry), [key]: code },
        () =>
          change((services) =>
            services.map((each, index) => (index === place ? { ...each, ...named(code) } : each)),
          ),
        { [key]: code },
      );

    return {
      id: id && `${id}-item`,
      code,
      label: displayCodeableConcept(code, options) || labelOf(service),
      options,
      editable,
      minimal,
      isInsured: !!getExtension(consultation, "insurance"),
      onChoose: choose,
      onCancel: isChanged ? () => choose(stored[key]) : undefined,
      onSave: isChanged ? save : undefined,
      onDelete: () => {
        choose(stored[key]);
        return attempt(() => change((services) => services.filter((_, index) => index !== place)));
      },
    };
  });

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
          onChange={(code) => attempt(() => change((services) => [...services, named(code)]))}
        />
      )}
    </Section>
  );
}

const attempt = async (action: () => unknown) => {
  try {
    await action();
  } catch (error) {
    console.warn("Healthcare services not saved:", error);
  }
};

const BODY = { gap: space.md };
// Such a row keeps its distance by itself.
const ENDING_IN_ROW = { marginBottom: 0 };
