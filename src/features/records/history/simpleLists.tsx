import type { ComponentProps, ReactNode } from "react";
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

type CardOf<Item> = (props: ResourceCardProps<Item>) => ReactNode;

/** Cards of one kind of record, to read and to search. */
const listOf =
  <Item extends object>(id: string, card: CardOf<Item>) =>
  ({ data }: Pick<ComponentProps<typeof List<Item>>, "data">) => (
    <List id={id} scrollEnabled={false} data={data} CardComponent={card} />
  );

export const AllergyList = listOf("record-allergylist", Allergy);
export const CarePlanList = listOf("record-careplanlist", CarePlan);
export const ConditionList = listOf("record-conditionlist", Condition);
export const FamilyMemberHistoryList = listOf("record-familymemberhistorylist", FamilyMemberHistory);
export const ImmunizationList = listOf("record-immunizationlist", Immunization);
export const ObservationList = listOf("record-observationlist", Observation);
export const ProcedureList = listOf("record-procedurelist", Procedure);
export const SymptomList = listOf("record-symptomlist", Symptom);
