/*
 * Shows a consultation's referrals by handing them to the generic ClinicalBlock together with
 * REFERRALS, which says how a referral is created, drawn and named in failures. The specialties on
 * offer are derived from the roles in practitionerOptions, so a specialty without a doctor isn't
 * listed. The roles, the booking callback and the category system travel in options, where the
 * card and newRequest pick them up.
 */
import type { ServiceRequest } from "fhir/r4";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { listedConcept } from "#/fhir/pickedCodings";
import { ClinicalBlock, type ClinicalBlockProps } from "../block/ClinicalBlock";
import type { ClinicalKind } from "../block/ClinicalKind";
import { newRequest, type RequestOptions } from "../requests/newRequest";
import type { AddAppointment } from "./ReferralAppointment";
import { type ReferralOptions, SpecialistReferralCard } from "./SpecialistReferralCard";
import { specialtyOptions } from "./specialists";

const CATEGORY = { code: SERVICE_REQUEST.SPECIALIST_REFERRAL, label: "specialist_referral" };

const REFERRALS: ClinicalKind<ServiceRequest, ReferralOptions & RequestOptions> = {
  stem: "ui-specialistreferralblock",
  title: "ui.specialist_referral_block.title",
  Card: SpecialistReferralCard,
  adding: {
    id: () => "ui-specialistreferralblock-temp",
    placeholder: "ui.specialist_referral_block.temp",
  },
  // Each new referral gets the same code, and the picked specialty goes into the extension
  // instead. Picking c1 with the label Cardiology, for example, stores a concept made of these two
  // under the url "specialty", where SpecialistReferralCard looks for it.
  create: (added) => ({
    ...newRequest(added, CATEGORY, listedConcept([], "3457005", "Referral procedure")),
    extension: [{ url: "specialty", valueCodeableConcept: listedConcept([], added.code, added.label) }],
  }),
  failures: { add: "specialist_referral_creation_failed", delete: "specialist_referral_delete_failed" },
};

type SpecialistReferralBlockProps = Omit<
  ClinicalBlockProps<ServiceRequest>,
  "compact" | "unaddable" | "subject"
> & {
  specialistReferrals?: ServiceRequest[];
  /** Role id → role of those whom patients can be referred to. */
  practitionerOptions?: RoleOptions;
  onAddAppointment?: AddAppointment;
};

/**
 * One shared object keeps the default identical from render to render; a literal in the parameter
 * list would be a new one each time.
 */
const NOBODY: RoleOptions = {};

/** The specialists that a consultation sends the patient to. */
export function SpecialistReferralBlock({
  specialistReferrals,
  practitionerOptions = NOBODY,
  onAddAppointment,
  ...block
}: SpecialistReferralBlockProps) {
  const { url: categorySystem } = useCodeSystem("servicerequest-category");
  const specialties = useLocalized(specialtyOptions)(practitionerOptions);
  return (
    <ClinicalBlock
      {...block}
      kind={REFERRALS}
      codes={{ options: specialties, contains: [] }}
      options={{ roles: practitionerOptions, onAddAppointment, categorySystem }}
      items={specialistReferrals}
    />
  );
}
