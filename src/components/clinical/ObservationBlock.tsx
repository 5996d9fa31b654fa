/*
 * Describes observations to the shared ClinicalBlock and prepares what its cards need. There are
 * two ways of adding: with a fixed category the user picks the observation itself, and without one
 * the user picks a category and names the observation on the card. The component chooses the
 * matching code list, and create must read the picked code in the same sense, so both depend on
 * category.
 */
import type { Observation } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { displayCodeableConcept } from "#/fhir/display";
import { observedAt } from "#/fhir/observationTime";
import { listedConcept } from "#/fhir/pickedCodings";
import { ClinicalBlock, type ClinicalBlockProps } from "./block/ClinicalBlock";
import type { ClinicalKind } from "./block/ClinicalKind";
import { withoutAdding } from "./block/CodedField";
import type { ListSetter } from "./block/useClinicalList";
import { withdrawnText } from "./block/withdrawn";
import { ObservationBlockItem, type ObservationOptions } from "./ObservationBlockItem";

const OBSERVATIONS: ClinicalKind<Observation, ObservationOptions> = {
  stem: "ui-observationblock",
  title: "ui.observation_block.title",
  Card: ObservationBlockItem,
  adding: { id: () => "ui-observationblock-temp", placeholder: "select_observation_to_add" },
  // With the category "laboratory", a picked test becomes the code, and the category is built from
  // the option and its label. Without a category, the picked code becomes the category and the
  // code stays empty, which keeps the card incomplete until it is named. The status "registered"
  // matters later: the card renews the time when the first result of such a record is saved.
  create: ({ code, label, concept, codes, now, subject, encounter, doctors, options }) => ({
    resourceType: "Observation",
    // Without a fixed category the category is picked first, and the code on the card.
    code: options?.category ? concept : {},
    category: [
      options?.category
        ? listedConcept([], options.category, options.categoryLabel)
        : listedConcept(codes.contains, code, label),
    ],
    status: "registered",
    subject,
    encounter,
    effectiveDateTime: now,
    issued: now,
    performer: doctors,
  }),
  grouping: {
    conceptsOf: ({ code }) => [code],
    dateOf: observedAt,
    subtitle: ({ latest }, { timeFromNow }) => timeFromNow(observedAt(latest)),
    // The count appears only if withdrawnText gives null or undefined.
    badge: ({ items }, { t }) => withdrawnText(items, t) ?? items.length,
    icon: "vital-sign",
    filter: {
      label: "ui.observation_block.filter.label",
      placeholder: "ui.observation_block.filter.placeholder",
    },
  },
};

type ObservationBlockProps = Omit<ClinicalBlockProps<Observation>, "unaddable"> &
  Pick<ObservationOptions, "category" | "onPendingChange"> & {
    observations?: Observation[];
    setObservations?: ListSetter<Observation>;
  };

/** Examination findings and laboratory results. */
export function ObservationBlock(props: ObservationBlockProps) {
  const { observations, setObservations, category, onPendingChange, ...block } = props;
  const codes = useCodeSystem("observation-code");
  const categories = useCodeSystem("observation-category");
  // Needed only for a fixed category, whose label create writes into new records.
  const categoryLabel = category && displayCodeableConcept(category, categories.options);
  // The options object is new at each draw, and so may be the functions in it; cards must not rely
  // on its identity.
  return (
    <ClinicalBlock
      {...block}
      kind={OBSERVATIONS}
      codes={codes}
      addingCodes={category ? codes : withoutAdding(categories)}
      options={{ category, categoryLabel, onPendingChange }}
      items={observations}
      setItems={setObservations}
    />
  );
}
