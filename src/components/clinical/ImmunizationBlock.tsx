/*
 * Describes vaccinations to the shared ClinicalBlock: how a picked vaccine becomes a record, how
 * records are grouped, and what a group's heading says. The component itself only loads the
 * vaccine codes and passes them on with the list and its setter; each record is drawn by
 * ImmunizationBlockItem.
 */
import type { Immunization } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { codedConcept } from "#/fhir/pickedCodings";
import { ineffectiveText } from "#/fhir/recordFacts";
import { ClinicalBlock, type ClinicalBlockProps } from "./block/ClinicalBlock";
import type { ClinicalKind } from "./block/ClinicalKind";
import type { ListSetter } from "./block/useClinicalList";
import { ImmunizationBlockItem } from "./ImmunizationBlockItem";

/**
 * A new record has no occurrence yet, so its date is the moment it was recorded.
 */
const givenAt = ({ occurrenceDateTime, recorded }: Immunization) => occurrenceDateTime ?? recorded;

const IMMUNIZATIONS: ClinicalKind<Immunization> = {
  stem: "ui-immunizationblock",
  title: "ui.immunization_block.title",
  Card: ImmunizationBlockItem,
  adding: {
    id: (count) => `ui-immunizationblock-${count}`,
    placeholder: "ui.immunization_block.temp",
  },
  // The time goes into recorded and not into an occurrence, which leaves the time of the
  // vaccination to be stated on the card.
  create: ({ codes, code, label, now, subject, encounter }) => ({
    resourceType: "Immunization",
    vaccineCode: codedConcept(codes.contains, code, label),
    status: "completed",
    patient: subject,
    encounter,
    recorded: now,
  }),
  grouping: {
    // Records of the same vaccine fall into one group by this concept.
    conceptsOf: ({ vaccineCode }) => [vaccineCode],
    dateOf: givenAt,
    subtitle: ({ latest }, { timeFromNow }) => timeFromNow(givenAt(latest)),
    // Three records with a completed latest one read "3 · " and the translated status; a single
    // record shows no count. A text from ineffectiveText takes the place of the status.
    badge: ({ items, latest }, { t }) =>
      [items.length > 1 && items.length, ineffectiveText(latest) || t(latest.status ?? "")]
        .filter(Boolean)
        .join(" · "),
    // Judged by the latest record alone, so an earlier ineffective one doesn't change the colour.
    badgeColor: ({ latest }) =>
      latest.status === "completed" && !ineffectiveText(latest) ? "success" : "warning",
    icon: "health-records",
    filter: {
      label: "ui.immunization_block.filter.label",
      placeholder: "ui.immunization_block.filter.placeholder",
    },
  },
  failures: { delete: "immunization_delete_failed" },
};

type ImmunizationBlockProps = ClinicalBlockProps<Immunization> & {
  immunizations?: Immunization[];
  setImmunizations?: ListSetter<Immunization>;
};

/** The vaccines that a patient was given. */
export function ImmunizationBlock({ immunizations, setImmunizations, ...block }: ImmunizationBlockProps) {
  const codes = useCodeSystem("vaccine-code");
  return (
    <ClinicalBlock
      {...block}
      kind={IMMUNIZATIONS}
      codes={codes}
      items={immunizations}
      setItems={setImmunizations}
    />
  );
}
