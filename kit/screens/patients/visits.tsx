/*
 * Shows encounters in two tabs, as appointments and as consultations, below a button that opens
 * the patient search. Both tabs get the same records, and no selection between them is made here.
 * The search keeps no result in this component, just whether it is shown.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Tabs } from "#/components/tabs/Tabs";
import { EHRPatientAppointments } from "#/features/patients/EHRPatientAppointments";
import { EHRPatientConsultation } from "#/features/patients/EHRPatientConsultation";
import { PatientSearch } from "#/features/patients/PatientSearch";
import { resolvedConsultation } from "../../host/resolved";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

function Visits() {
  // Because the function is passed to map directly, it also receives the index and the array; a
  // second parameter added to it would be filled by the index.
  const encounters = useHost("Encounter").data.map(resolvedConsultation);
  const { t } = useTranslation();
  const [isSearching, setIsSearching] = useState(false);
  // One object is spread into both tabs, so they cannot drift apart.
  const table = { data: encounters, onDetail: () => {} };
  return (
    <Container style={{ gap: space.md }}>
      <Button
        type="clear"
        icon="search"
        title={t("search")}
        onPress={() => setIsSearching(true)}
        containerStyle={{ alignSelf: "flex-start" }}
      />
      <PatientSearch show={isSearching} setShow={setIsSearching} />
      <Tabs
        scrollEnabled
        items={{
          appointments: <EHRPatientAppointments {...table} />,
          consultations: <EHRPatientConsultation {...table} />,
        }}
      />
    </Container>
  );
}

export const screen: Screen = { title: "Visits", tenants: ["ehr"], Component: Visits };
