/*
 * Turns card components into list components through one factory that fixes a list id and a card
 * for each kind of record. A finished list takes only `data`. The card does double duty: it draws
 * an item, and its `texts` function, passed through useLocalized, supplies the strings that the
 * search goes by.
 */
import type { ReactNode } from "react";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import {
  Allergy,
  CarePlan,
  Condition,
  FamilyMemberHistory,
  Immunization,
  Observation,
  Procedure,
  Symptom,
} from "#/components/clinical/clinicalCards";
import { List } from "#/components/lists/List";
import { useLocalized } from "#/core/hooks/useLocalized";

/**
 * The intersection demands a component that also carries a static `texts` function, so a card
 * without one can't be given to listOf.
 */
type CardOf<Item> = ((props: ResourceCardProps<Item>) => ReactNode) & { texts: (record: Item) => string[] };

/** Cards of one kind of record, to read and to search. */
const listOf =
  <Item extends object>(id: string, card: CardOf<Item>) =>
  ({ data }: { data: readonly Item[] }) => (
    <List
      id={id}
      scrollEnabled={false}
      data={data}
      CardComponent={card}
      searchedTexts={useLocalized(card.texts)}
    />
  );

/**
 * The factory runs once, when the module loads, so each list keeps one component identity. Called
 * during a render it would yield a new type each time, and React would remount the list.
 */
export const AllergyList = listOf("record-allergylist", Allergy);
export const CarePlanList = listOf("record-careplanlist", CarePlan);
export const ConditionList = listOf("record-conditionlist", Condition);
export const FamilyMemberHistoryList = listOf("record-familymemberhistorylist", FamilyMemberHistory);
export const ImmunizationList = listOf("record-immunizationlist", Immunization);
export const ObservationList = listOf("record-observationlist", Observation);
export const ProcedureList = listOf("record-procedurelist", Procedure);
export const SymptomList = listOf("record-symptomlist", Symptom);
