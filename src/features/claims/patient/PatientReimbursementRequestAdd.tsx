/*
 * Draws a modal form that gathers what a patient paid for care and hands the finished request to
 * the caller's onSave. The choices arrive as records keyed by id: the chosen patient narrows the
 * coverages and the chosen provider narrows the physicians, so a change in the first of each pair
 * also sets the second. On saving, the entries pass the zod schema, reimbursementRequest turns
 * them into what is sent, and the answer decides whether the form stays open, closes quietly or
 * leads on to the stored claim. The fields share one react-hook-form instance through its control.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type * as Fhir from "fhir/r4";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { Organization } from "#/components/cards/catalogueCards";
import { Form } from "#/components/foundation/Form";
import { answerOf, type HostAnswer } from "#/components/foundation/succeeds";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { Typography } from "#/components/foundation/Typography";
import { CardSelect } from "#/components/inputs/CardSelect";
import { FormButtons } from "#/components/inputs/FormButtons";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { NumberInput } from "#/components/inputs/NumberInput";
import { useKeptForm } from "#/components/inputs/useKeptForm";
import { Coverage } from "#/components/insurance/Coverage";
import { Modal } from "#/components/overlays/Modal";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { showFailed } from "#/core/showOutcome";
import { ownEntry } from "#/fhir/ownEntry";
import { AttachmentsField } from "./AttachmentsField";
import { PhysicianSelect } from "./PhysicianSelect";
import {
  NO_REQUEST,
  type ReimbursementRequest,
  reimbursementRequest,
  reimbursementRequestSchema,
} from "./reimbursementRequest";

type ById<Record_> = Readonly<Record<string, Record_>>;

/**
 * Only the id is asked of a stored claim, so onSave may give back any fuller resource.
 */
type Stored = { id?: string };

interface PatientReimbursementRequestAddProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Gives the stored claim, or tells that the request waits on the device for a connection. */
  onSave: (request: ReimbursementRequest) => HostAnswer<Stored | "waits">;
  /**
   * Called once the claim is stored and the form closed, but not for a request that waits.
   */
  onDetail?: (claim: Stored) => void;
  /**
   * Keyed by the patient's id, which is also the outer key of the coverages.
   */
  patientOptions?: ById<Fhir.Patient>;
  /** By the beneficiary. */
  patientCoverageOptions?: ById<ById<Fhir.Coverage>>;
  /**
   * Keyed by the facility's id, which is also the outer key of the physicians' roles.
   */
  providerOptions?: ById<Fhir.Organization>;
  /** By the facility. */
  physicianOptionsByProvider?: ById<ById<Fhir.PractitionerRole>>;
  /**
   * Keyed by the whole reference, such as "Practitioner/d", not by the bare id.
   */
  physicianByReference?: ById<Fhir.Practitioner>;
}

const ID = "claim-patientreimbursementrequestadd";
/**
 * A second prefix for element ids: the amount, the comments and the buttons take this one, the
 * form and the other fields take ID.
 */
const FEATURE_ID = "featureclaim-patientreimbursementrequestadd";
/**
 * By itself setValue neither marks a field as changed nor validates it. With these options a
 * coverage or physician set by the form counts like one chosen by hand, and its error is brought
 * up to date.
 */
const CHANGED = { shouldDirty: true, shouldValidate: true };

/** Where there is nothing to choose, the choice is made. */
function onlyKey(options: object = {}): string {
  // A record with the one key "role" gives "role"; an empty one, an undefined one or one with two
  // keys gives an empty string, which leaves the choice to the user.
  const keys = Object.keys(options);
  return keys.length === 1 ? keys[0] : "";
}

/** Asks an insurer to pay back what a patient has paid for care. */
export function PatientReimbursementRequestAdd({
  show,
  setShow,
  onSave,
  onDetail,
  patientOptions = {},
  patientCoverageOptions,
  providerOptions = {},
  physicianOptionsByProvider = {},
  physicianByReference = {},
}: PatientReimbursementRequestAddProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // The two messages go into the schema already translated. Mode "onChange" validates while the
  // user types, so an amount of 0 is answered before anything is saved.
  const form = useForm({
    defaultValues: NO_REQUEST,
    resolver: zodResolver(
      reimbursementRequestSchema(
        t("feature_claim.patient_reimbursement_request_add.attachments.required"),
        t("feature_claim.clearing.errors.invalid_amount"),
      ),
    ),
    mode: "onChange",
  });
  const { control, handleSubmit, reset, setValue } = form;
  useKeptForm("reimbursement", form);
  const patient = useFormValue(control, "patient");
  // With { child: { "1": coverage } } the patient "child" gives { "1": coverage }; a patient
  // without an entry has no coverages to offer.
  const coverages = ownEntry(patientCoverageOptions ?? {}, patient);
  // The middle condition keeps the warning back until the coverages have arrived. Without it every
  // chosen patient would look uninsured while they are still loading.
  const isUninsured = patient && patientCoverageOptions && !coverages;
  // The inner keys are ids of roles, so the form holds a role and not the practitioner.
  const physicians = ownEntry(physicianOptionsByProvider, useFormValue(control, "provider"));

  function close() {
    // The component can stay mounted while hidden, so entries left here would be seen again at the
    // next opening. Cancelling and a successful save come through this function; a bare setShow
    // from the modal does not, and leaves the entries as they are.
    reset(NO_REQUEST);
    setShow(false);
  }

  // handleSubmit runs this only with entries that passed the schema; otherwise the errors go to
  // the fields and onSave is not called.
  const save = handleSubmit(async (entries) => {
    // The form holds only the coverage's id. The request needs the resource too, because its
    // insurer is taken from the coverage's payor.
    const insurance = ownEntry(coverages ?? {}, entries.coverage);
    // The label also becomes the text of the claim's single item, next to the amount.
    const label = t("feature_claim.patient_reimbursement_request_add.amount.label");
    const answer = await answerOf(() => onSave(reimbursementRequest(entries, insurance, label)));
    // Compared strictly with false: an undefined answer still counts as success. Returning before
    // close keeps the entries, so the user can try again.
    if (answer === false) {
      showFailed(t("feature_claim.patient_reimbursement_request_add.error"));
      return;
    }
    // Runs for a waiting request as well, since it too has left the form.
    close();
    // Of one that waits the user was told already.
    if (answer === "waits") return;
    Toast.show({ type: "success", text1: t("feature_claim.patient_reimbursement_request_add.success") });
    // Without a stored claim there is nothing to open, and the toast is the last step.
    if (answer) onDetail?.(answer);
  });

  return (
    <Modal
      show={show}
      setShow={setShow}
      fullScreen={!isLarge}
      title={t("feature_claim.patient_reimbursement_request_add.title")}
      subtitle={t("feature_claim.patient_reimbursement_request_add.subtitle")}
    >
      <Form id={`${ID}-form`}>
        <FormField
          control={control}
          name="patient"
          input={CardSelect<Fhir.Patient>}
          borderless
          required
          id={`${ID}-patient`}
          label={t("feature_claim.patient_reimbursement_request_add.patient.label")}
          placeholder={t("feature_claim.patient_reimbursement_request_add.patient.placeholder")}
          options={patientOptions}
          CardComponent={PatientIdentity}
          onChange={(id) =>
            setValue("coverage", onlyKey(ownEntry(patientCoverageOptions ?? {}, id)), CHANGED)
          }
        />
        <FormField
          control={control}
          name="coverage"
          input={CardSelect<Fhir.Coverage>}
          borderless
          required
          id={`${ID}-coverage`}
          label={t("feature_claim.patient_reimbursement_request_add.coverage.label")}
          placeholder={t("feature_claim.patient_reimbursement_request_add.coverage.placeholder")}
          options={coverages ?? {}}
          CardComponent={Coverage}
        />
        {isUninsured && (
          <Typography aria-live="polite" color="warning">
            {t("feature_claim.patient_reimbursement_request_add.coverage.none")}
          </Typography>
        )}
        <FormField
          control={control}
          name="provider"
          input={CardSelect<Fhir.Organization>}
          borderless
          required
          id={`${ID}-provider`}
          label={t("feature_claim.patient_reimbursement_request_add.provider.label")}
          placeholder={t("feature_claim.patient_reimbursement_request_add.provider.placeholder")}
          options={providerOptions}
          CardComponent={Organization}
          onChange={(id) => setValue("physician", onlyKey(ownEntry(physicianOptionsByProvider, id)), CHANGED)}
        />
        <FormField
          control={control}
          name="physician"
          input={PhysicianSelect}
          required
          id={`${ID}-physician`}
          options={physicians ?? {}}
          physicianByReference={physicianByReference}
        />
        <AttachmentsField control={control} id={`${ID}-attachments`} />
        <FormField
          control={control}
          name="amount"
          input={NumberInput}
          currency="XAF"
          bordered
          required
          controls={false}
          id={`${FEATURE_ID}-amount`}
          label={t("feature_claim.patient_reimbursement_request_add.amount.label")}
          placeholder={t("feature_claim.patient_reimbursement_request_add.amount.placeholder")}
        />
        <FormField
          control={control}
          name="comments"
          input={TextAreaInput}
          bordered
          id={`${FEATURE_ID}-comments`}
          label={t("feature_claim.patient_reimbursement_request_add.comments.label")}
          placeholder={t("feature_claim.patient_reimbursement_request_add.comments.placeholder")}
        />
        <FormButtons id={`${FEATURE_ID}-cancelsavedelete`} control={control} onCancel={close} onSave={save} />
      </Form>
    </Modal>
  );
}
