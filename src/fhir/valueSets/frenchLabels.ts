import {
  CATEGORY_LABELS,
  ORGANIZATION_LABELS,
  REQUEST_CATEGORY_LABELS,
  STATUS_LABELS,
  VISION_PRODUCT_LABELS,
} from "./french/records";
import { CONTACT_LABELS, FAMILY_MEMBER_LABELS } from "./french/relationships";
import { SERVICE_LABELS } from "./french/services";
import { SPECIALTY_LABELS } from "./french/specialties";
import { VACCINE_LABELS } from "./french/vaccines";

/** "PRN" without a system may as well be a prescription's "as needed". */
const { PRN: _ambiguous, ...ownFamilyMemberLabels } = FAMILY_MEMBER_LABELS;

const SNOMED_CT_LABELS = { ...SPECIALTY_LABELS, ...REQUEST_CATEGORY_LABELS };

/** Last segment of the code system's URI → code → label. */
export const FRENCH_LABELS: Record<string, Record<string, string>> = {
  // Many codings are stored without their system; these codes mean only one thing.
  "": {
    ...ownFamilyMemberLabels,
    ...CONTACT_LABELS,
    ...SNOMED_CT_LABELS,
    ...CATEGORY_LABELS,
    ...STATUS_LABELS,
    ...ORGANIZATION_LABELS,
  },
  "v3-RoleCode": FAMILY_MEMBER_LABELS,
  "v2-0063": CONTACT_LABELS,
  sct: SNOMED_CT_LABELS,
  cvx: VACCINE_LABELS,
  "service-type": SERVICE_LABELS,
  "observation-category": CATEGORY_LABELS,
  "condition-category": CATEGORY_LABELS,
  "event-status": STATUS_LABELS,
  "ex-visionprescriptionproduct": VISION_PRODUCT_LABELS,
};
