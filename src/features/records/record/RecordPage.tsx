/*
 * Reads the record that the route names and shows it as a page, or shows a notice instead if the
 * record is closed to the user. The id decides between the two before anything of the record is
 * queried. For an open record the query feeds PageContent, the app's title and useRecordHost,
 * which writes the answers of saves back into that same query, so the page changes without a new
 * read.
 */
import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { retryOf } from "#/core/hooks/retryOf";
import { useOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import { useValue } from "#/core/hooks/useValue";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { general$ } from "#/core/stores";
import { PageContent } from "#/features/PageContent";
import { FhirHumanName } from "#/fhir/humanName";
import { closedDependentStatus } from "#/fhir/profileExtensions";
import { directoryService } from "#/services/directoryService";
import { recordsService } from "#/services/recordsService";
import { ClosedRecord } from "./ClosedRecord";
import { MedicalRecord } from "./MedicalRecord";
import { useRecordHost } from "./useRecordHost";

/** The record of the user or of somebody whom the user cares for. */
export function RecordPage() {
  // The id comes from the route and names whose record is shown.
  const { id } = useLocalSearchParams<{ id: string }>();
  // The reason is looked up in the extensions of the user's own profile. While no profile is
  // loaded, undefined is passed on in their place.
  const closed = closedDependentStatus(useValue(general$.userProfile)?.extension, id);
  // Two components rather than one condition inside: the queries of OpenRecord never start for a
  // closed record.
  return closed ? <ClosedRecord id={id} reason={closed} /> : <OpenRecord id={id} />;
}

function OpenRecord({ id }: { id: string }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const client = useClient();
  // Section and item are optional parameters of a link, such as section "tests" with the id of a
  // test. They are handed on unchecked; MedicalRecord ignores a section it doesn't know.
  const { section, item } = useLocalSearchParams<{ section?: string; item?: string }>();
  // Read again when the page gets the focus, so changes made elsewhere show up on return.
  const record = useQuery((service) => recordsService.readRecord(service)(id), [], { readsOnFocus: true });
  const insurers = useOptionsById(directoryService.getInsurers(client));
  const facilities = useQuery((service) => directoryService.getFacilities(service)());
  // Needs the query itself and not just its data, because a save changes the shown record through
  // setData.
  const host = useRecordHost(id, record);
  // Runs on each render, also while the record is loading and there is no name yet.
  useAppTitle(FhirHumanName.fullName(record.data?.patient.name));

  // PageContent takes over waiting and failure for the record alone. Insurers and facilities may
  // arrive later or not at all; their data is then passed as undefined, and opening the coverage
  // form calls the retry for the insurers.
  return (
    <PageContent
      query={record}
      skeleton={<SkeletonDetail />}
      failedText={t("app_patient.records.unavailable")}
    >
      {({ patient, data }) => (
        <Container>
          <View style={[styles.record, { gap: isLarge ? space.xl : space.md }]}>
            <PatientIdentity qr share id="apppatient-record-patient" item={patient} />
            <MedicalRecord
              {...host}
              item={patient}
              data={data}
              onAddCoverage={retryOf(insurers)}
              insurerOptions={insurers.data}
              providers={facilities.data}
              initialSection={section}
              initialItemId={item}
            />
          </View>
        </Container>
      )}
    </PageContent>
  );
}

/**
 * Together, flexShrink and a minHeight of 0 let this box get smaller than its content, which lists
 * that scroll by themselves depend on.
 */
const styles = StyleSheet.create({ record: { flexGrow: 1, flexShrink: 1, minHeight: 0 } });
