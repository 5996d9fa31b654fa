/*
 * Lists a consultation's vital signs through the shared clinical block and fills in an empty form
 * for each required one that has no record yet. The required codes come from the configuration;
 * `orderVitalSigns` gets them with the saved records and a callback that makes the missing ones.
 * While reading, these empty forms are left out again.
 */
import type { Observation } from "fhir/r4";
import { TILES } from "#/components/foundation/ReadRecord";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useConfig } from "#/core/hooks/useConfig";
import { displayCodeableConcept } from "#/fhir/display";
import { codedConcept } from "#/fhir/pickedCodings";
import { isMissing, missingVitalSign, orderVitalSigns, vitalSignCategory } from "#/fhir/vitalSigns";
import { ClinicalBlock, type ClinicalBlockProps } from "./block/ClinicalBlock";
import type { ClinicalKind } from "./block/ClinicalKind";
import { withoutAdding } from "./block/CodedField";
import { VitalSignForm } from "./VitalSignForm";

const VITAL_SIGNS: ClinicalKind<Observation, { categoryLabel: string }> = {
  stem: "ui-vitalsignblock",
  title: "ui.vital_sign_block.title",
  Card: VitalSignForm,
  adding: { id: () => "ui-vitalsignform-temp", placeholder: "observation_type_placeholder" },
  // Runs outside a component and can't call hooks, so the category's label is looked up by the
  // block and arrives through `options`. Both times get the same `now`.
  create: ({ code, label, codes, now, subject, encounter, doctors, options }) => ({
    resourceType: "Observation",
    code: codedConcept(codes.contains, code, label),
    status: "registered",
    category: [vitalSignCategory(options?.categoryLabel ?? "")],
    subject,
    encounter,
    performer: doctors,
    effectiveDateTime: now,
    issued: now,
  }),
  failures: { delete: "observation_delete_failed" },
};

/**
 * The omitted props are settled here: the title comes from `VITAL_SIGNS`, for instance, and can't
 * be overridden.
 */
type VitalSignBlockProps = Omit<ClinicalBlockProps<Observation>, "compact" | "unaddable" | "titleText"> & {
  vitalSigns?: Observation[];
};

/** A consultation's vital signs, with a form for each that the tenant requires. */
export function VitalSignBlock({ vitalSigns = [], ...block }: VitalSignBlockProps) {
  const { editable = false, consultation } = block;
  const required = useConfig().extraSettings?.vitalSigns ?? [];
  const codes = useCodeSystem("observation-vitalsignresult");
  const categories = useCodeSystem("observation-category");

  /** The same each time, so that what is being typed finds its way back. */
  function placeOf(code: string) {
    // Built only from the consultation, the code and the ids in use, so it doesn't change between
    // renders. For consultation "c1" and code "8867-4" it is "c1-8867-4"; if a saved record has
    // that id, it becomes "c1-8867-4-next", and the loop goes on until one is free.
    let id = `${consultation?.id ?? "new"}-${code}`;
    // It was saved under another name.
    while (vitalSigns.some((taken) => taken.id === id)) id += "-next";
    return id;
  }

  // Gives the empty record its concept and a steady id, by which a form can be matched with its
  // draft.
  const missing = (code: string) =>
    missingVitalSign(
      placeOf(code),
      codedConcept(codes.contains, code, displayCodeableConcept(code, codes.options)),
    );
  const items = orderVitalSigns(vitalSigns, required, missing);

  // `false` in a style array is ignored, so tiles apply to reading only. The filter drops records
  // without an id as well as the empty ones.
  return (
    <ClinicalBlock
      {...block}
      bodyStyle={[!editable && TILES, block.bodyStyle]}
      kind={VITAL_SIGNS}
      codes={withoutAdding(codes)}
      options={{ categoryLabel: displayCodeableConcept("vital-signs", categories.options) }}
      items={editable ? items : items.filter((item) => item.id && !isMissing(item))}
    />
  );
}
