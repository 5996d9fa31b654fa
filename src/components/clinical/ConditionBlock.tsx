/*
 * Tells the shared ClinicalBlock how conditions are created, grouped and badged, for problem
 * lists, symptoms and diagnoses alike. The type given to ConditionBlock travels with the new
 * statuses in options, and create makes it the category of a new record. The same options reach
 * the card, which picks its label by that type.
 */
import type { Condition } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { nextDiagnosisRank, withDiagnosisRank } from "#/fhir/diagnosisRank";
import { ClinicalBlock, type ClinicalBlockProps } from "./block/ClinicalBlock";
import type { ClinicalKind } from "./block/ClinicalKind";
import { type NewStatuses, useNewStatuses } from "./block/newStatuses";
import type { ListSetter } from "./block/useClinicalList";
import { doubtText, withdrawnText } from "./block/withdrawn";
import { ConditionBlockItem, type ConditionType } from "./ConditionBlockItem";

const CONDITIONS: ClinicalKind<Condition, { type: ConditionType; statuses: NewStatuses }> = {
  stem: "ui-conditionblock",
  title: "ui.condition_block.title",
  Card: ConditionBlockItem,
  adding: { id: () => "ui-conditionblock-temp", placeholder: "ui.condition_block.temp" },
  // The category starts as a code without system or display; the card's finish completes it. The
  // first of the doctors becomes the asserter, and no doctors leave it undefined. Only a diagnosis
  // gets a rank, worked out from the list as it stands before the new condition joins it.
  create: ({ concept, now, subject, encounter, doctors, list, diagnosis, options }) =>
    withDiagnosisRank(
      {
        resourceType: "Condition",
        code: concept,
        subject,
        recordedDate: now,
        encounter,
        category: [{ coding: [{ code: options?.type }] }],
        asserter: doctors?.[0],
        ...options?.statuses,
      },
      diagnosis ? nextDiagnosisRank(list) : undefined,
    ),
  hostGivesId: true,
  grouping: {
    conceptsOf: ({ code }) => [code],
    dateOf: ({ recordedDate }) => recordedDate,
    subtitle: ({ latest }, { timeFromNow }) => timeFromNow(latest.recordedDate),
    // The first text available wins: withdrawn, then doubt, then the number of records. Three
    // records with neither text show 3.
    badge: ({ items }, { t }) => withdrawnText(items, t) ?? doubtText(items) ?? items.length,
    icon: "health-records",
    isRepeated: true,
    filter: {
      label: "ui.condition_block.filter.label",
      placeholder: "ui.condition_block.filter.placeholder",
    },
  },
};

type ConditionBlockProps = ClinicalBlockProps<Condition> & {
  conditions?: Condition[];
  setConditions?: ListSetter<Condition>;
  /** The category of all its conditions. */
  type: ConditionType;
};

/** Present and past illnesses, symptoms, or the diagnoses of a consultation. */
export function ConditionBlock({ conditions, setConditions, type, ...block }: ConditionBlockProps) {
  const codes = useCodeSystem("condition-code");
  const statuses = useNewStatuses("condition-clinical", "condition-ver-status");
  return (
    <ClinicalBlock
      {...block}
      kind={CONDITIONS}
      codes={codes}
      options={{ type, statuses }}
      items={conditions}
      setItems={setConditions}
    />
  );
}
