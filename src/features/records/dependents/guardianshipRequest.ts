import type { Attachment } from "fhir/r4";
import type { OptionsMap } from "#/fhir/display";
import type { GuardianshipRequest } from "#/services/recordsService";
import type { SharingFacility } from "#/services/sharingService";

type DeclaredRequest = Extract<GuardianshipRequest, { type: string }>;

/** What the user has entered to get access to an adult's record. */
export interface GuardianshipFormState {
  /** The adult allows access with a code, or the user declares a guardianship. */
  way: "code" | "guardianship";
  phoneNumber?: string;
  relationship?: string;
  type: DeclaredRequest["type"] | "";
  /** The user's word that they are entitled to the record. */
  attested: boolean;
  documents?: Attachment[];
  /** Tenant id of the facility that validates the guardianship. */
  facility: string;
}

export const NO_GUARDIANSHIP: GuardianshipFormState = {
  way: "code",
  type: "",
  attested: false,
  facility: "",
};

/** The request that the entries make; nothing while they are incomplete. */
export function resolveGuardianshipRequest({
  way,
  phoneNumber,
  relationship,
  type,
  attested,
  documents,
  facility,
}: GuardianshipFormState): GuardianshipRequest | undefined {
  const kinship = relationship !== undefined && { relationship };
  if (way === "code") return phoneNumber ? { phoneNumber, ...kinship } : undefined;
  if (!type || !attested || !facility) return undefined;
  const [document] = documents ?? [];
  return { type, facility, ...kinship, ...(document && { document }) };
}

/** A phone number as the user knows it; one of Cameroon gets its plus. */
export function formatPhone(phone: string): string {
  const digits = phone.replace(/[^\d+]/g, "");
  return digits.startsWith("237") && digits.length > 9 ? `+237 ${digits.slice(3)}` : digits;
}

/** Where a guardianship can be declared: the facilities that know the user or the dependent. */
export const relatedFacilities = (facilities?: readonly SharingFacility[]): SharingFacility[] | undefined =>
  facilities?.filter(({ appointment, authorized }) => appointment || authorized);

export const facilityOptions = (facilities: readonly SharingFacility[] = []): OptionsMap =>
  Object.fromEntries(facilities.map(({ tenantId, name }) => [tenantId, name || tenantId]));
