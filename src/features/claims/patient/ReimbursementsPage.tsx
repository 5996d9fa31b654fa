/*
 * Shows a patient's reimbursement claims and holds the form for a new one. The claims decide when
 * the page is drawn; the patients, coverages, facilities and doctors only fill the form's choices
 * and may arrive later. The list's add button opens the form, whose request goes through send, and
 * a stored claim leads on to its own page.
 */
import { useRouter } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useClient } from "#/core/ClientProvider";
import { retryOf } from "#/core/hooks/retryOf";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import { isWaiting } from "#/core/waitingAnswer";
import { PageContent } from "#/features/PageContent";
import { useLeadOn } from "#/features/useLeadOn";
import { directoryService, facilityDoctorOptions } from "#/services/directoryService";
import { fetch } from "#/services/fetch";
import { recordsService } from "#/services/recordsService";
import { reimbursementsService } from "#/services/reimbursementsService";
import { useOpenRecords } from "#/services/useOpenRecords";
import { PatientReimbursementClaimList } from "./PatientReimbursementClaimList";
import { PatientReimbursementRequestAdd } from "./PatientReimbursementRequestAdd";
import { coverageOptions, type ReimbursementRequest } from "./reimbursementRequest";

export function ReimbursementsPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.reimbursements.title"));
  const { push } = useRouter();
  const leadOn = useLeadOn();
  const client = useClient();
  const [isAdding, setIsAdding] = useState(false);
  const claims = useQuery((service) => reimbursementsService.getClaims(service)(), [], {
    readsOnFocus: true,
  });
  const { patients, retry } = useOpenRecords();
  const coverages = useQuery((service) => recordsService.getCoverages(service)());
  const facilities = useQuery((service) => directoryService.getFacilities(service)());
  const doctors = useQuery((service) => directoryService.getFacilityDoctors(service)());

  /** The form asks again for what a bad connection has kept from it. */
  function add() {
    // A retry is there only when useOpenRecords gives one; otherwise nothing is asked again.
    retry?.();
    // The three queries are treated alike, and one for which retryOf gives no function is passed
    // over.
    for (const options of [coverages, facilities, doctors]) retryOf(options)?.();
    // The form opens without waiting for the retries; its choices fill in as the answers arrive.
    setIsAdding(true);
  }

  async function send(request: ReimbursementRequest) {
    // This is the fetch imported from the services, not the platform's own. It gets a function, so
    // the claim is created only when it calls it.
    const answer = await fetch(() => reimbursementsService.createClaim(client)(request));
    // The answer for a request kept on the device is turned into the word the form knows; others,
    // false included, go through unchanged.
    return isWaiting(answer) ? "waits" : answer;
  }

  // The coverages are left undefined until they are read, not turned into an empty record: the
  // form takes undefined as not yet known, but an empty record as no coverage for the chosen
  // patient.
  return (
    <PageContent query={claims} skeleton={<SkeletonList />}>
      {(data) => (
        <Container id="reimbursements-container" scrollEnabled={false} style={{ gap: space.md }}>
          <PatientReimbursementRequestAdd
            show={isAdding}
            setShow={setIsAdding}
            onSave={send}
            onDetail={({ id }) => leadOn(`/reimbursements/${id}`)}
            patientOptions={patients}
            patientCoverageOptions={coverages.data && coverageOptions(coverages.data)}
            providerOptions={makeOptionsById(facilities.data)}
            {...facilityDoctorOptions(doctors.data)}
          />
          <PatientReimbursementClaimList
            data={data}
            onAdd={add}
            onDetail={({ id }) => push(`/reimbursements/${id}`)}
          />
        </Container>
      )}
    </PageContent>
  );
}
