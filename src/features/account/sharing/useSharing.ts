/*
 * Reads a record's sharing state, its access requests and the facility directory, and sends the
 * user's decisions to the server. Changes of the state go through `save`, answers to requests
 * through `decide`, and both use the same `run`, whose `isRunning` feeds `isBusy`. Afterwards the
 * server's answer, or a new reading, replaces what is shown. The order of the rows goes to
 * `useIsStill`, which keeps `isBusy` true for a moment after they have moved.
 */
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useRunning } from "#/components/foundation/useRunning";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { showDone } from "#/core/showOutcome";
import { isWaiting } from "#/core/waitingAnswer";
import { directoryService } from "#/services/directoryService";
import { fetch } from "#/services/fetch";
import {
  type AccessRequest,
  isSharingState,
  readingInput,
  revokeInput,
  type SharingChange,
  type SharingState,
  sharingService,
  visibleSharingFacilities,
} from "#/services/sharingService";
import { useIsStill } from "./useIsStill";

const WHEN_SEEN = { readsOnFocus: true };

/** Who may see a record, as the server last said, and the user's decisions about it, one at a time. */
export function useSharing(patientId: string | undefined) {
  const { t } = useTranslation();
  const client = useClient();
  // The dependency list is empty although `patientId` is used: the page remounts this hook for
  // another patient by its key.
  const state = useQuery((fhirSync) => sharingService.read(fhirSync)(patientId), [], WHEN_SEEN);
  // Without these two the page can be used all the same, but it waits for them: they would push away what it shows.
  const requests = useQuery(
    (fhirSync) =>
      sharingService
        .requests(fhirSync)()
        .catch(() => []),
    [],
    WHEN_SEEN,
  );
  const directory = useQuery((fhirSync) =>
    directoryService
      .getFacilities(fhirSync)()
      .catch(() => undefined),
  );
  const { isRunning, run } = useRunning();

  // Compared with the id in the server's state, not with `patientId`, which is undefined for the
  // user's own record.
  const shownRequests = (requests.data ?? []).filter(({ patientId: id }) => id === state.data?.patientId);
  const facilities = visibleSharingFacilities(state.data?.facilities ?? [], directory.data);
  const isComplete = Boolean(state.data) && requests.isLoaded && directory.isLoaded;
  // The empty entry marks where the requests end. Requests a and b without facilities give
  // "a\nb\n", request a with facility b gives "a\n\nb", so a row that changes lists counts as a
  // move too.
  const places = [...shownRequests.map(({ id }) => id), "", ...facilities.map(({ tenantId }) => tenantId)];
  // Undefined until all three readings are in, so that the first full layout doesn't count as a
  // change and cause a pause.
  const isStill = useIsStill(isComplete ? places.join("\n") : undefined);

  const save = (change: () => Promise<SharingState>) =>
    run(async () => {
      const answer = await fetch(change);
      // A failed change may have reached the server all the same.
      if (!answer) return void (await state.refetch());
      // An answer of another shape can't replace the state, so the state is read again. `showDone`
      // gets the answer in both cases.
      if (isSharingState(answer)) state.setData(answer);
      else await state.refetch();
      showDone(answer, t("record_sharing.patient.saved"));
    });

  // The change is worked out from the state on screen, and both are sent together. Before the
  // state is loaded nothing happens.
  async function changeLists(change: (shown: SharingState) => SharingChange) {
    const shown = state.data;
    if (shown) await save(() => sharingService.changeLists(client)(shown, change(shown)));
  }

  const decide = ({ id }: AccessRequest, decision: "approve" | "deny") =>
    run(async () => {
      const answer = await fetch(() => sharingService.decide(client)(id, decision));
      if (!answer) return void (await Promise.all([requests.refetch(), state.refetch()]));
      // A waiting answer settles nothing yet, so the requests are read again and no success is
      // shown.
      if (isWaiting(answer)) return void (await requests.refetch());
      // Read before the request is taken off the list, so that its row goes and the facilities
      // change together instead of one after the other.
      const current = await fetch(() => sharingService.read(client)(patientId));
      requests.setData((requests.data ?? []).filter((request) => request.id !== id));
      if (current) state.setData(current);
      // A state that couldn't be read counts as not shared. An approval then gets the second line
      // of text, a denial never does.
      const isActive = current ? current.active : false;
      const isApproved = decision === "approve";
      Toast.show({
        type: "success",
        text1: t(isApproved ? "record_sharing.patient.approved" : "record_sharing.patient.denied"),
        ...(isApproved && !isActive && { text2: t("record_sharing.patient.approve_needs_sharing") }),
      });
    });

  return {
    state,
    isComplete,
    requests: shownRequests,
    facilities,
    isBusy: isRunning || !isStill,
    setActive: (active: boolean) =>
      save(() => sharingService.write(client)({ active, patientId: state.data?.patientId })),
    setMayRead: (tenantId: string, mayRead: boolean) =>
      changeLists((shown) => readingInput(shown, tenantId, mayRead)),
    revoke: (tenantId: string) => changeLists((shown) => revokeInput(shown, tenantId)),
    decide,
  };
}
