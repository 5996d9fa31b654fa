/*
 * Gathers the entries for a new consultation, checks them against a schema and gives the resulting
 * record to the caller to store. The patient entry governs much of the rest: it decides which
 * coverages are offered and under which reference the chief complaint is dictated. Once the record
 * is stored, the dictation is pointed to it, a message appears and the form closes. Closing
 * restores the opening entries and draws a new provisional id, so the next consultation starts
 * apart from the last.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { Coverage as CoverageRecord, Patient, PractitionerRole } from "fhir/r4";
import { useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { NewRecordScope } from "#/components/dictation/DictationScope";
import { AddButton } from "#/components/foundation/AddButton";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { AS_HIGH, FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { answerOf } from "#/components/foundation/succeeds";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { CardSelect } from "#/components/inputs/CardSelect";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { Coverage } from "#/components/insurance/Coverage";
import { DoctorOfRole } from "#/components/organization/doctor/DoctorOfRole";
import { useDoctorChoice } from "#/components/organization/doctor/useDoctorChoice";
import { Modal } from "#/components/overlays/Modal";
import { PatientAdd } from "#/components/patients/PatientAdd";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { Select } from "#/components/pickers/Select";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { followRecord } from "#/core/dictationQueue";
import { generalActions } from "#/core/stores";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { CONSULTATION_PRIORITIES, CONSULTATION_REASONS } from "#/fhir/consultationStatus";
import { generateId } from "#/fhir/identifiers";
import { codeOptions } from "./codeOptions";
import type { ConsultationFieldName } from "./consultationFields";
import { consultationSchema } from "./consultationSchema";
import { type ConsultationEntries, plannedConsultation } from "./plannedConsultation";
import { useConsultationServiceOptions } from "./serviceOptions";
import { type PatientChoice, usePatientChoice } from "./usePatientChoice";

/**
 * A given `patient` is chosen from the start and locks the field. Without one, the user picks from
 * the options or adds a new patient.
 */
export interface ConsultationFormProps extends PatientChoice {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Stores the new consultation; fails or answers false when it couldn't. */
  onSave: (consultation: ConsultationEncounter) => unknown;
  /** Role id → role; by default the facility's. */
  practitionerOptions?: Record<string, PractitionerRole>;
  /** Patient id → coverage id → coverage. */
  patientCoverageOptions?: Record<string, Record<string, CoverageRecord>>;
}

/**
 * The stored record's name for the field, which differs from the form's own `chiefComplaint`. Both
 * are needed when the dictation moves from one to the other.
 */
const CHIEF_COMPLAINT: ConsultationFieldName = "chief-complaint";

/** One that was cancelled pays for nothing any more. */
const usableCoverages = (coverages: Record<string, CoverageRecord> = {}) =>
  Object.fromEntries(
    Object.entries(coverages).filter(([, { status }]) => !["cancelled", "entered-in-error"].includes(status)),
  );

/** Opens a consultation for a patient. */
export function ConsultationForm(props: ConsultationFormProps) {
  const { show, setShow, onSave, patient, practitionerOptions } = props;
  // The fallback keeps the lookup by patient id from failing when no coverages are passed. A
  // patient without an entry gives undefined there, which usableCoverages turns into an empty set
  // of options.
  const { patientCoverageOptions = {} } = props;
  const { t } = useTranslation();
  const doctors = useDoctorChoice(practitionerOptions);
  const patients = usePatientChoice(props);
  const [isAddingPatient, setIsAddingPatient] = useState(false);
  const services = useConsultationServiceOptions();
  const reasons = codeOptions(CONSULTATION_REASONS, t);
  const priorities = codeOptions(CONSULTATION_PRIORITIES, t);
  // Decides both whether the field is shown and what the schema is told, so the two can't disagree
  // about whether services are on offer.
  const hasServices = Object.keys(services).length > 0;

  // Rebuilt on each render, since the patient and the doctor's own role come from outside. It
  // serves as the start of the form and as the state that `close` returns to.
  const opening: ConsultationEntries = {
    patient: patient?.id ?? "",
    doctor: doctors.ownId ?? "",
    coverage: "",
    reason: "walk-in",
    priority: "routine",
    healthcareServices: [],
    chiefComplaint: "",
  };
  // When `values` changes, the form resets itself but keeps the fields the user has touched. If a
  // patient was picked before `ownId` arrives, the pick stays and the untouched doctor field takes
  // the new id. Without `keepDirtyValues` the late role would wipe the entries made so far.
  const { control, handleSubmit, reset, setValue, trigger, formState } = useForm({
    defaultValues: opening,
    // A doctor's role may be found late, when others are chosen already.
    values: opening,
    resetOptions: { keepDirtyValues: true },
    resolver: zodResolver(consultationSchema(t, hasServices)),
    mode: "onChange",
  });
  const patientId = useFormValue(control, "patient");
  // A provisional id for the time before the consultation is stored. It isn't passed to
  // plannedConsultation and serves only to build the reference for dictation.
  const [firstId, setFirstId] = useState(generateId);
  // With patient p1 and provisional id e1 this is `Patient/p1/Encounter/e1`. Another patient
  // changes the reference though the id stays, and as long as no patient is chosen there is no
  // reference to dictate under.
  const firstReference = patientId && `Patient/${patientId}/Encounter/${firstId}`;
  // Both are read up front because formState tracks only what is read from it. Written as
  // `formState.isValid && formState.isDirty`, the second would go unread while the first is false.
  const { isValid, isDirty } = formState;
  // An untouched form can't be saved even if its opening entries are valid.
  const isReady = isValid && isDirty;

  // Serves cancelling, the modal's own closing and a successful save alike. `keepDirtyValues` is
  // turned off explicitly, as here the touched fields have to go too. The new provisional id keeps
  // later dictation from sharing a reference with the consultation just left.
  function close() {
    reset(opening, { keepDirtyValues: false });
    setFirstId(generateId());
    setShow(false);
  }

  // handleSubmit validates first, so the function inside runs only with entries that satisfy the
  // schema.
  const save = handleSubmit(async (entries) => {
    const chosen = entries.doctor && `PractitionerRole/${entries.doctor}`;
    // A doctor's reference comes from the user's role in the store and not from the entry,
    // matching the locked field. For anyone else a chosen role r1 becomes `PractitionerRole/r1`.
    const doctor = doctors.isDoctor ? generalActions.getUserRole()?.reference : chosen;
    const consultation = plannedConsultation(entries, doctor, { reasons, priorities, services });
    const stored = await answerOf(() => onSave(consultation));
    // Only an exact false stops here, leaving the form open with its entries. A caller that
    // answers nothing counts as having stored the consultation.
    if (stored === false) return;
    const { id } = (stored ?? {}) as Partial<ConsultationEncounter>;
    // If the record was stored as e9, dictation under `Patient/p1/Encounter/e1/chiefComplaint` now
    // follows to `Encounter/e9/chief-complaint`. Without an id in the answer there is no target,
    // so this step is passed over while the message and the closing still take place.
    if (id) followRecord(`${firstReference}/chiefComplaint`, `Encounter/${id}/${CHIEF_COMPLAINT}`);
    Toast.show({ type: "success", text1: t("feature_consultation.consultation_form.success") });
    close();
  });

  /** It pays for one patient only. */
  const clearCoverage = () => setValue("coverage", "");

  // Setting a value from code neither marks the field as touched nor validates it by default, so
  // both are asked for; otherwise saving could stay blocked and a later reset could drop the
  // patient. It also bypasses the field's `onChange`, which is why the coverage is cleared by
  // hand. Without an id the form stays as it was, and the result goes back to the caller either
  // way.
  async function addPatient(entered: Patient) {
    const added = await patients.add(entered);
    const { id } = added || {};
    if (id) {
      setValue("patient", id, { shouldDirty: true, shouldValidate: true });
      clearCoverage();
    }
    return added;
  }

  // The coverage field waits for a patient, as its options are found by patient id. The save
  // action is passed only once the form is ready. PatientAdd stands beside the form, not inside
  // it, and reaches the entries only through `addPatient`.
  return (
    <Modal
      fullScreen
      cancelConfirmation
      show={show}
      setShow={close}
      icon="folder-favorite"
      title={t("feature_consultation.consultation_form.title")}
      subtitle={t("feature_consultation.consultation_form.subtitle")}
    >
      <Form id="consultationform-form">
        <FieldRow>
          <FormField
            control={control}
            name="doctor"
            input={CardSelect<PractitionerRole>}
            CardComponent={DoctorOfRole}
            style={AS_HIGH}
            searchable
            editable={!doctors.isDoctor}
            loading={doctors.isLoading}
            options={doctors.options}
            label={t("feature_consultation.consultation_form.doctor.label")}
            placeholder={t("feature_consultation.consultation_form.doctor.placeholder")}
          />
          <FormField
            control={control}
            name="patient"
            input={CardSelect<Patient>}
            CardComponent={PatientIdentity}
            style={AS_HIGH}
            searchable
            editable={!patient}
            options={patients.options}
            addon={
              <AddButton
                id="featureconsultation-consultationform-patient-add"
                onPress={() => setIsAddingPatient(true)}
              />
            }
            onChange={clearCoverage}
            label={t("feature_consultation.consultation_form.patient.label")}
            placeholder={t("feature_consultation.consultation_form.patient.placeholder")}
          />
        </FieldRow>
        {patientId && (
          <FormField
            control={control}
            name="coverage"
            input={CardSelect<CoverageRecord>}
            CardComponent={Coverage}
            options={usableCoverages(patientCoverageOptions[patientId])}
            label={t("feature_consultation.consultation_form.coverage.label")}
            placeholder={t("feature_consultation.consultation_form.coverage.placeholder")}
          />
        )}
        <FieldRow>
          <FormField
            control={control}
            name="reason"
            input={Select}
            id="featureconsultation-consultationform-reason"
            options={reasons}
            label={t("feature_consultation.consultation_form.type.label")}
            placeholder={t("feature_consultation.consultation_form.type.placeholder")}
          />
          <FormField
            control={control}
            name="priority"
            input={Select}
            id="featureconsultation-consultationform-priority"
            options={priorities}
            label={t("feature_consultation.consultation_form.priority.label")}
            placeholder={t("feature_consultation.consultation_form.priority.placeholder")}
          />
        </FieldRow>
        {hasServices && (
          <FormField
            control={control}
            name="healthcareServices"
            input={SelectMultiple}
            id="featureconsultation-consultationform-healthcareservices"
            options={services}
            label={t("feature_consultation.consultation_form.healthcare_services.label")}
            placeholder={t("feature_consultation.consultation_form.healthcare_services.placeholder")}
          />
        )}
        <NewRecordScope of={firstReference}>
          <FormField
            control={control}
            name="chiefComplaint"
            input={TextAreaInput}
            transcript
            // Tells what was left out above, for which the form can't be saved.
            onChange={() => trigger()}
            id="consultation-consultationform-chiefcomplaint"
            label={t("feature_consultation.consultation_form.chief_complaint.label")}
            placeholder={t("feature_consultation.consultation_form.chief_complaint.placeholder")}
          />
        </NewRecordScope>
        <CancelSaveDelete
          id="featureconsultation-consultationform-cancelsavedelete"
          onCancel={close}
          onSave={isReady ? save : undefined}
        />
      </Form>
      <PatientAdd
        show={isAddingPatient}
        setShow={setIsAddingPatient}
        existing={patients.existing}
        onSearch={patients.search}
        onSave={addPatient}
      />
    </Modal>
  );
}
