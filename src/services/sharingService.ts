import type { Organization } from "fhir/r4";
import type { Client } from "#/core/Client";
import { queuedWrites } from "#/core/offlineQueue";
import type { WriteOptions } from "#/core/ServerWrites";
import { showFailed } from "#/core/showOutcome";
import type { QueuedMutation } from "#/core/storedWrites";
import { readCachedGet } from "#/core/stores";
import { changedSince } from "#/fhir/changedSince";
import { getExtension } from "#/fhir/extensions";
import type { UserProfile } from "#/fhir/userProfile";
import { i18n } from "#/i18n/i18n";
import { withinTime } from "#/platform/withinTime";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate } from "./requestContext";

export interface SharingFacility {
  tenantId: string;
  name?: string;
  /** The patient is registered there. */
  enrolled: boolean;
  appointment: boolean;
  authorized: boolean;
  excluded: boolean;
}

/** Who may see a patient's record. The lists hold tenant ids. */
export interface SharingState {
  /** Absent for the user's own record. */
  patientId?: string;
  /** Whether the facilities that treat the patient share the record at all. */
  active: boolean;
  exclusions: string[];
  authorized: string[];
  facilities: SharingFacility[];
}

export type SharingChange = Partial<Pick<SharingState, "patientId" | "active" | "exclusions" | "authorized">>;

export interface AccessRequest {
  id: string;
  patientId: string;
  /** Of the facility that asks. */
  name?: string;
}

const { sharing } = patientEndpoints;

/** The whole state, as opposed to a write that waits and is its own answer. */
export const isSharingState = (answer?: Partial<SharingState>): answer is SharingState =>
  Array.isArray(answer?.facilities);

export const sharingService = {
  read: (context: CanGet) => async (patientId?: string) =>
    withWaitingChoices(await context.get<SharingState>(sharing.forPatient(patientId)), patientId),

  /**
   * The switch goes by itself alone: a list changed on a screen that shows it in an old position must not turn
   * the sharing back on.
   */
  write:
    (context: CanMutate) =>
    ({ active, ...lists }: SharingChange, options?: WriteOptions) => {
      const hasList = lists.exclusions !== undefined || lists.authorized !== undefined;
      const change = hasList ? lists : { active, ...lists };
      return context.mutate<SharingState>(sharing.base, "PUT", change, options);
    },

  /** The user's own change to the lists shown: others may have let somebody in or shut somebody out meanwhile. */
  changeLists:
    (context: CanMutate) =>
    ({ patientId, exclusions, authorized }: SharingState, change: SharingChange) => {
      const before = { ...(change.exclusions && { exclusions }), ...(change.authorized && { authorized }) };
      return sharingService.write(context)({ ...change, patientId }, { before });
    },

  /** Without those that were answered and whose answer waits. */
  requests: (context: CanGet) => async (): Promise<AccessRequest[]> => {
    const requests = (await context.get<AccessRequest[] | null | undefined>(sharing.requests)) ?? [];
    const answered = new Set((await queuedWrites()).map(({ url }) => url));
    return requests.filter(({ id }) => !answered.has(sharing.request(id)));
  },

  /** Sent with the request itself, by which is found later what has come of it. */
  decide: (context: CanMutate) => (requestId: string, decision: "approve" | "deny") => {
    const requests = readCachedGet(sharing.requests) as AccessRequest[] | null | undefined;
    const before = requests?.find(({ id }) => id === requestId);
    const options = before ? [{ before }] : [];
    return context.mutate<unknown>(sharing.request(requestId), "PUT", { decision }, ...options);
  },
};

/** The state as it will be once the user's waiting choices have arrived. Those without a patient are about the user. */
async function withWaitingChoices(
  stored: SharingState,
  askedFor?: string,
  owner?: string,
): Promise<SharingState> {
  const writes = await queuedWrites(sharing.base, owner);
  return writes
    .filter(({ body }) => [askedFor, stored.patientId].includes((body as SharingChange).patientId))
    .reduceRight(withWrite, stored);
}

function withWrite(state: SharingState, { before = {}, body }: QueuedMutation): SharingState {
  const change = body as SharingChange;
  const chosen = changedSince(before as SharingChange, change, state) as SharingState;
  const facilities = chosen.facilities.map((facility) => ({
    ...facility,
    ...(change.exclusions && { excluded: chosen.exclusions.includes(facility.tenantId) }),
    ...(change.authorized && { authorized: chosen.authorized.includes(facility.tenantId) }),
  }));
  // A facility that was only authorised has nothing more to do with the patient once that is withdrawn.
  return {
    ...chosen,
    facilities: facilities.filter((one) => one.enrolled || one.appointment || one.authorized || one.excluded),
  };
}

/** Facilities that the directory lists, and all that the user has decided on. */
export function visibleSharingFacilities(
  facilities: SharingFacility[],
  directory?: readonly Pick<Organization, "name">[] | null,
): SharingFacility[] {
  if (!directory) return facilities;
  const listed = new Set(directory.map(({ name }) => name));
  return facilities.filter(
    ({ name, authorized, excluded }) => authorized || excluded || (!!name && listed.has(name)),
  );
}

/** The change that withdraws one facility's authorisation. */
export function revokeInput(
  { active, authorized }: Pick<SharingState, "active"> & Partial<SharingState>,
  tenantId: string,
): SharingChange {
  return { active, authorized: (authorized ?? []).filter((id) => id !== tenantId) };
}

/** The change that lets one facility read the record or shuts it out. */
export function readingInput(
  { exclusions }: SharingState,
  tenantId: string,
  mayRead: boolean,
): SharingChange {
  const others = exclusions.filter((id) => id !== tenantId);
  return { exclusions: mayRead ? others : [...others, tenantId] };
}

/** So long a sign-in is held up for it. */
const PATIENCE = 8_000;

/**
 * Whether the user shares the own record, by the last choice on any page. It is asked with the token of a session that
 * isn't open yet; without an answer there is nothing to tell.
 */
export async function lastSharingChoice(
  client: Client,
  { accessToken, user }: { accessToken?: string; user: UserProfile },
): Promise<boolean | undefined> {
  if (!accessToken) return undefined;
  try {
    const stored = await withinTime(PATIENCE, async (signal) => {
      const headers = { Authorization: `Bearer ${accessToken}` };
      const response = await client.fetch(client.buildUrl(sharing.base), { headers, signal });
      return response.ok ? ((await response.json()) as SharingState) : undefined;
    });
    return stored && (await withWaitingChoices(stored, undefined, user.id)).active;
  } catch {
    return undefined;
  }
}

/** Carries the user's consent to sharing over to the sharing switch. Never rejects: it tells of a failure itself. */
export const applyConsentSwitch =
  (context: CanMutate) =>
  async (profile: Pick<UserProfile, "extension"> | undefined): Promise<void> => {
    const active = getExtension(profile, "consent-authorization-2")?.valueBoolean;
    if (typeof active !== "boolean") return;
    try {
      await sharingService.write(context)({ active }, { keepsTrying: true });
    } catch (error) {
      showFailed(i18n.t("refused_writes.sharing"), error);
    }
  };
