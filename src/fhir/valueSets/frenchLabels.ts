import { CONTACT_LABELS, FAMILY_MEMBER_LABELS } from "./french/relationships";
import { SERVICE_LABELS } from "./french/services";
import { SPECIALTY_LABELS } from "./french/specialties";
import { VACCINE_LABELS } from "./french/vaccines";

/** "PRN" without a system may as well be a prescription's "as needed". */
const { PRN: _ambiguous, ...ownFamilyMemberLabels } = FAMILY_MEMBER_LABELS;

/** Last segment of the code system's URI → code → label. Relationships are mostly stored without their system. */
export const FRENCH_LABELS: Record<string, Record<string, string>> = {
  "": { ...ownFamilyMemberLabels, ...CONTACT_LABELS },
  "v3-RoleCode": FAMILY_MEMBER_LABELS,
  "v2-0063": CONTACT_LABELS,
  sct: SPECIALTY_LABELS,
  cvx: VACCINE_LABELS,
  "service-type": SERVICE_LABELS,
};
