/*
 * Lays out the record components one below another on a scrolling page, each in a section titled
 * with the component's name. Care plans come from the host, the other lists from the patient
 * record.
 */
import { Container } from "#/components/foundation/Container";
import { Section } from "#/components/foundation/Section";
import * as records from "#/features/records";
import { patientRecord } from "../../host/useConsultation";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

/** The simple lists of each kind of record, and what stands in outline only. */
function Lists() {
  const { allergies, illnesses, familyHistory, immunizations, observations, procedures } = patientRecord();
  const carePlans = useHost("CarePlan").data;
  // The keys serve as section titles and as React keys, and their order here is the order on the
  // page. A kind missing from the record becomes an empty list. Symptoms and observations are
  // given the same records, and the last three entries take no data.
  const lists = {
    AllergyList: <records.AllergyList data={allergies ?? []} />,
    CarePlanList: <records.CarePlanList data={carePlans} />,
    ConditionList: <records.ConditionList data={illnesses ?? []} />,
    FamilyMemberHistoryList: <records.FamilyMemberHistoryList data={familyHistory ?? []} />,
    ImmunizationList: <records.ImmunizationList data={immunizations ?? []} />,
    ObservationList: <records.ObservationList data={observations ?? []} />,
    ProcedureList: <records.ProcedureList data={procedures ?? []} />,
    SymptomList: <records.SymptomList data={observations ?? []} />,
    Banner: <records.Banner />,
    PersonalInformation: <records.PersonalInformation />,
    EmergencyContact: <records.EmergencyContact />,
  };
  return (
    <Container scrollEnabled>
      {Object.entries(lists).map(([name, list]) => (
        <Section key={name} borderless titleText={name}>
          {list}
        </Section>
      ))}
    </Container>
  );
}

export const screen: Screen = { title: "Lists and outlines", tenants: ["patient", "ehr"], Component: Lists };
