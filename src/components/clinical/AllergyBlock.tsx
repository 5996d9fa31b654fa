/*
 * Tells the shared ClinicalBlock how allergies are created, grouped and badged, and binds it to a
 * list of them. ALLERGIES is a module constant and cannot call hooks, so AllergyBlock fetches the
 * allergy codes and the statuses for new records and passes them as props. The statuses reach
 * create as its options.
 */
import type { AllergyIntolerance } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { allergenOf } from "#/fhir/reactions";
import { AllergyBlockItem } from "./AllergyBlockItem";
import { ClinicalBlock, type ClinicalBlockProps } from "./block/ClinicalBlock";
import type { ClinicalKind } from "./block/ClinicalKind";
import { type NewStatuses, useNewStatuses } from "./block/newStatuses";
import type { ListSetter } from "./block/useClinicalList";
import { isStanding, withdrawnText } from "./block/withdrawn";

const ALLERGIES: ClinicalKind<AllergyIntolerance, NewStatuses> = {
  stem: "ui-allergyblock",
  title: "ui.allergy_block.title",
  Card: AllergyBlockItem,
  adding: { id: () => "ui-allergyblock-temp", placeholder: "ui.allergy_block.temp" },
  // The options are spread last, so a status among them wins over a field of the same name set
  // before.
  create: ({ concept, now, subject, encounter, options }) => ({
    resourceType: "AllergyIntolerance",
    code: concept,
    recordedDate: now,
    patient: subject,
    encounter,
    ...options,
  }),
  hidesWhenEmpty: true,
  grouping: {
    conceptsOf: (allergy) => [allergenOf(allergy)],
    dateOf: ({ recordedDate }) => recordedDate,
    subtitle: ({ latest }, { timeFromNow }) => timeFromNow(latest.recordedDate),
    badge: ({ items }, { t }) => {
      // Only items that pass isStanding count towards the risk, and those without a criticality
      // drop out through the empty array.
      const risks = items.filter(isStanding).flatMap(({ criticality }) => criticality ?? []);
      // High wins wherever it stands, so low and high give high. Without it the first value found
      // is taken, and with no values risk stays undefined.
      const risk = risks.includes("high") ? "high" : risks[0];
      // A withdrawn text takes the place of the risk, which is shown only when there is no such
      // text.
      return withdrawnText(items, t) ?? (risk && t(risk));
    },
    hasOwnTitle: true,
    icon: "health-records",
    filter: { label: "ui.allergy_block.filter.label", placeholder: "ui.allergy_block.filter.placeholder" },
  },
};

export type AllergyBlockProps = ClinicalBlockProps<AllergyIntolerance> & {
  allergies?: AllergyIntolerance[];
  setAllergies?: ListSetter<AllergyIntolerance>;
};

export function AllergyBlock({ allergies, setAllergies, ...block }: AllergyBlockProps) {
  const codes = useCodeSystem("allergyintolerance-code");
  const statuses = useNewStatuses("allergyintolerance-clinical", "allergyintolerance-verification");
  return (
    <ClinicalBlock
      {...block}
      kind={ALLERGIES}
      codes={codes}
      options={statuses}
      items={allergies}
      setItems={setAllergies}
    />
  );
}

AllergyBlock.Item = AllergyBlockItem;
