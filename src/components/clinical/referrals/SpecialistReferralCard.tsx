/*
 * Draws one referral as a card whose fields depend on each other: the specialty narrows the
 * specialists, and the chosen specialist goes on to the appointment. useRecordCard supplies the
 * draft and the change handlers, and the dependent fields read the draft so that they follow edits
 * at once. Texts, diagnoses and performer are ordinary fields, while the specialty sits in an
 * extension and a booked appointment is stored through storeOnly.
 */
import type { CodeableConcept, ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Ranked } from "#/components/foundation/Facts";
import type { RoleOptions } from "#/components/organization/doctor/doctorOptions";
import { useLocalized } from "#/core/hooks/useLocalized";
import { relatedDiagnosisOptions } from "#/fhir/consultation";
import { getExtension } from "#/fhir/extensions";
import { conceptKey, listedConcept } from "#/fhir/pickedCodings";
import { CodedField } from "../block/CodedField";
import { codedExtension } from "../block/codedExtension";
import { EntryField } from "../block/EntryField";
import { RecordCard } from "../block/RecordCard";
import { ReferencesField } from "../block/ReferencesField";
import { type RecordCardProps, useRecordCard } from "../block/useRecordCard";
import { FurtherFacts } from "../FurtherFacts";
import { type AddAppointment, ReferralAppointment } from "./ReferralAppointment";
import { referredRole, SpecialistField } from "./SpecialistField";
import { specialistsOf, specialtyOptions } from "./specialists";

export interface ReferralOptions {
  roles: RoleOptions;
  /**
   * Without it a booking yields no id, so ReferralAppointment keeps nothing in the referral.
   */
  onAddAppointment?: AddAppointment;
}

const NOBODY: RoleOptions = {};

/**
 * Undefined when the referral has no such extension; callers then fall back to its code.
 */
const specialtyOf = (referral: ServiceRequest) => getExtension(referral, "specialty")?.valueCodeableConcept;

/** Asks a specialist to see the patient. */
export function SpecialistReferralCard(props: RecordCardProps<ServiceRequest, ReferralOptions>) {
  const { editable = false, diagnosis = false, consultation, options } = props;
  const { roles = NOBODY, onAddAppointment } = options ?? {};
  const { t } = useTranslation();
  const specialties = useLocalized(specialtyOptions)(roles);
  const diagnoses = useLocalized(relatedDiagnosisOptions)(consultation);
  const card = useRecordCard(props, {
    stem: "ui-specialistreferralblock",
    fields: ["extension", "performer", "reasonReference", "patientInstruction", "contained"],
    // A referral counts as complete once its specialty has a key. The code is looked at only when
    // the specialty is absent, so a referral without the extension can be complete too.
    isComplete: (draft) => conceptKey(specialtyOf(draft) ?? draft.code) !== "",
    failure: "specialist_referral_update_failed",
  });
  const { item, draft, field, part } = card;
  const specialty = specialtyOf(draft);
  // Gives the extension the same shape as a plain field, so that CodedField can edit it.
  const specialtyField = codedExtension(card, "specialty");
  // Other systems write what is asked for as of any request.
  const named = specialty ?? item.code;

  // Drops the performer when the new specialty doesn't cover them. If role a has c1 and the user
  // picks Surgery, specialistsOf returns no entry for a and the performer is cleared; picking c1
  // again keeps them. An empty key matches nobody, and a specialist who isn't in roles is never
  // found, so both cases clear the performer as well.
  function changeSpecialty(chosen?: CodeableConcept) {
    specialtyField.onChange(chosen);
    const { id } = referredRole(draft.performer, roles);
    if (id && !specialistsOf(roles, conceptKey(chosen))[id]) card.change({ performer: undefined });
  }

  // The specialty field is left out of a read-only card only if it has nothing to name and the
  // specialist is known. The appointment gets the draft, and the list that it returns already
  // includes the other contained resources, because storeOnly receives it as the whole of
  // contained.
  return (
    <RecordCard card={card}>
      {(editable || named || !referredRole(item.performer, roles).role) && (
        <Ranked as="title">
          <CodedField
            {...specialtyField}
            value={named}
            onChange={changeSpecialty}
            codes={{ options: specialties, contains: [] }}
            make={listedConcept}
            id={part("specialty")}
            name="specialty"
            label={t("ui.specialist_referral_block.specialty.label")}
            placeholder={t("ui.specialist_referral_block.specialty.placeholder")}
          />
        </Ranked>
      )}
      <SpecialistField
        {...field("performer")}
        id={part("specialist")}
        specialty={conceptKey(specialty)}
        roles={roles}
      />
      {diagnosis && (
        <ReferencesField
          {...field("reasonReference")}
          options={diagnoses}
          id={part("relateddiagnostics")}
          name="relatedDiagnostics"
          label={t("ui.specialist_referral_block.related_diagnostics.label")}
          placeholder={t("ui.specialist_referral_block.related_diagnostics.placeholder")}
        />
      )}
      <EntryField
        {...field("patientInstruction")}
        transcript
        lines={4}
        id={part("additionalinstructions")}
        name="additional_instructions"
        label={t("ui.specialist_referral_block.additional_instructions.label")}
        placeholder={t("ui.specialist_referral_block.additional_instructions.placeholder")}
      />
      <ReferralAppointment
        {...{ editable, consultation, roles, onAddAppointment }}
        id={part("appointment")}
        item={draft}
        performer={draft.performer}
        onKeep={(contained) => card.storeOnly({ contained })}
      />
      <FurtherFacts record={item} isReasonShown={diagnosis} />
    </RecordCard>
  );
}
