/*
 * Tells the shared ClinicalBlock how the illnesses of relatives are created and grouped. Two code
 * systems are at work: records are grouped by illness, but a new one is added by picking a
 * relationship. FamilyMemberHistoryBlock therefore passes the conditions as codes and the
 * relationships as addingCodes. Below a group's title, relatives draws a badge for each record
 * that names a relationship.
 */
import type { FamilyMemberHistory } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { space } from "#/components/foundation/spacing";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { codeableConceptDisplay } from "#/fhir/display";
import { listedConcept } from "#/fhir/pickedCodings";
import { ClinicalBlock, type ClinicalBlockProps } from "./block/ClinicalBlock";
import type { ClinicalKind, ItemGroup } from "./block/ClinicalKind";
import { withoutAdding } from "./block/CodedField";
import type { ListSetter } from "./block/useClinicalList";
import { withdrawnText } from "./block/withdrawn";
import { FamilyMemberHistoryBlockItem } from "./FamilyMemberHistoryBlockItem";

/** Who in the family has or had the illness. */
const relatives = ({ items, position }: ItemGroup<FamilyMemberHistory>) => (
  <View style={styles.relatives}>
    {items
      .filter(({ relationship }) => relationship)
      .map(({ relationship }, place) => (
        <Badge
          // biome-ignore lint/suspicious/noArrayIndexKey: one relative may stand there twice
          key={place}
          id={`ui-familymemberhistory-badge-${position}-${place}`}
          type="bulk"
          value={codeableConceptDisplay(relationship)}
        />
      ))}
  </View>
);

const FAMILY_HISTORY: ClinicalKind<FamilyMemberHistory> = {
  stem: "ui-familymemberhistoryblock",
  title: "ui.family_member_history_block.title",
  Card: FamilyMemberHistoryBlockItem,
  adding: {
    // The id is the same for each call, so two of these blocks on one screen would share it.
    id: () => "ui-familymemberhistoryblock-temp",
    placeholder: "ui.family_member_history_block.temp",
  },
  // The code and label picked are those of the relative, not of an illness, and listedConcept
  // builds the relationship from them starting with no codings. The record begins as partial and
  // without conditions; those are added on the card.
  create: ({ code, label, now, subject }) => ({
    resourceType: "FamilyMemberHistory",
    patient: subject,
    relationship: listedConcept([], code, label),
    status: "partial",
    date: now,
  }),
  hidesWhenEmpty: true,
  grouping: {
    // Gives one concept per condition, so a mother with diabetes and asthma yields two. The
    // default covers a record without conditions, such as one just created, which yields an empty
    // list.
    conceptsOf: ({ condition = [] }) => condition.map(({ code }) => code),
    subtitle: relatives,
    // Only a withdrawn text is shown; there is no count to fall back on, as the relatives are
    // already listed in the subtitle.
    badge: ({ items }, { t }) => withdrawnText(items, t),
    hasOwnTitle: true,
    icon: "health-records",
    filter: {
      label: "ui.family_member_history_block.filter.label",
      placeholder: "ui.family_member_history_block.filter.placeholder",
    },
  },
};

/**
 * Takes unaddable and diagnosis out of the props, so the compiler rejects a caller that tries to
 * set them on family history.
 */
type FamilyMemberHistoryBlockProps = Omit<
  ClinicalBlockProps<FamilyMemberHistory>,
  "unaddable" | "diagnosis"
> & {
  familyMemberHistory?: FamilyMemberHistory[];
  setFamilyMemberHistory?: ListSetter<FamilyMemberHistory>;
};

/** The illnesses of a patient's relatives. */
export function FamilyMemberHistoryBlock({
  familyMemberHistory,
  setFamilyMemberHistory,
  ...block
}: FamilyMemberHistoryBlockProps) {
  // These codes name the illnesses; the relationships fetched next serve only for adding and go
  // through withoutAdding first.
  const conditions = useCodeSystem("condition-code");
  const relationships = useCodeSystem("v3-FamilyMember");
  return (
    <ClinicalBlock
      {...block}
      kind={FAMILY_HISTORY}
      codes={conditions}
      addingCodes={withoutAdding(relationships)}
      items={familyMemberHistory}
      setItems={setFamilyMemberHistory}
    />
  );
}

FamilyMemberHistoryBlock.Item = FamilyMemberHistoryBlockItem;

/**
 * Stands below relatives, which uses it, because that function reads it only when rendering, after
 * the module has been evaluated.
 */
const styles = StyleSheet.create({
  relatives: { flexDirection: "row", flexWrap: "wrap", gap: space.sm, marginTop: space.xs },
});
