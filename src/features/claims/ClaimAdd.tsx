/*
 * Asks for a patient, one of their invoices and one of their coverages, and makes a claim from
 * them. The form holds just keys; the chosen patient narrows the options, and on saving the keys
 * are turned back into the records that `newClaim` needs. The schema checks the entries on each
 * change, and `onSave` stores the result. Success closes and empties the form, while failure
 * leaves it open.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type * as Fhir from "fhir/r4";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { z } from "zod";
import { preauthRefValid } from "#/components/billing/claims/preauthorization";
import { Invoice } from "#/components/billing/Invoice";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { TextInput } from "#/components/foundation/TextInput";
import { CardSelect } from "#/components/inputs/CardSelect";
import { FormButtons } from "#/components/inputs/FormButtons";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { Modal } from "#/components/overlays/Modal";
import { PatientSelect } from "#/components/patients/PatientSelect";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import { showFailed } from "#/core/showOutcome";
import { CoverageSelect } from "./CoverageSelect";
import { newClaim, patientOptions } from "./newClaim";

/**
 * Keyed first by patient and then by the value the form holds for the chosen item, so one
 * patient's records can be taken out as a set of options.
 */
type ByPatient<Item> = Readonly<Record<string, Readonly<Record<string, Item>>>>;

interface ClaimAddProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Gives the stored claim, or nothing after a failure. */
  onSave: (claim: Fhir.Claim) => Promise<unknown>;
  patientInvoiceOptions?: ByPatient<Fhir.Invoice>;
  patientCoverageOptions?: ByPatient<Fhir.Coverage>;
  /**
   * Counts only while `allowPreauth` is off. With it on, the kind chosen in the form takes its
   * place.
   */
  use?: Fhir.Claim["use"];
  /** Lets the user also ask for cover of planned care. */
  allowPreauth?: boolean;
}

const ID = "featureclaim-claimadd";
/**
 * Both the starting values and what `close` resets to. Since `kind` starts as "claim", the number
 * field is there from the outset when `allowPreauth` is on.
 */
const NOTHING = { patient: "", invoice: "", coverage: "", kind: "claim", pec: "" };

/**
 * An empty string stands for "not chosen", so a length of at least 1 is enough to require a
 * choice.
 */
const chosen = z.string().min(1);
/**
 * Built from the message because the translation is available only inside the component. The
 * number matters for the kind "claim" alone: with "preauthorization" the check passes whatever
 * `pec` holds. The error is tied to `pec` so that it belongs to that field and not to the form as
 * a whole.
 */
const claimSchema = (invalidNumber: string) =>
  z
    .object({ patient: chosen, invoice: chosen, coverage: chosen, kind: z.string(), pec: z.string() })
    .refine(({ kind, pec }) => kind !== "claim" || preauthRefValid(pec), {
      path: ["pec"],
      message: invalidNumber,
      // The number is checked while the choices are still to be made.
      when: () => true,
    });

/** Claims one of a patient's invoices from one of their insurers. */
export function ClaimAdd({
  show,
  setShow,
  onSave,
  patientInvoiceOptions,
  patientCoverageOptions,
  use = "predetermination",
  allowPreauth = false,
}: ClaimAddProps) {
  const { t } = useTranslation();
  const { organization } = useConfig();
  const { control, handleSubmit, reset, setValue } = useForm({
    defaultValues: NOTHING,
    resolver: zodResolver(claimSchema(t("feature_claim.review.errors.invalid_pec"))),
    mode: "onChange",
  });
  // These two steer what is drawn: the patient selects the options below, and the kind shows or
  // hides the number field.
  const patient = useFormValue(control, "patient");
  const kind = useFormValue(control, "kind");
  const invoices = patientOptions(patientInvoiceOptions, patient);
  const coverages = patientOptions(patientCoverageOptions, patient);

  // Cancelling and a successful save both end here. The reset keeps the entries of one claim from
  // turning up in the next.
  function close() {
    reset(NOTHING);
    setShow(false);
  }

  /** They belong to the patient. */
  function clearChoices() {
    // Keys chosen for the former patient would not fit the new patient's options. `setValue` does
    // not validate unless told to, so without the flag the form could still count as valid after
    // being emptied. The kind stays, as it does not depend on the patient.
    setValue("invoice", "", { shouldValidate: true });
    setValue("coverage", "", { shouldValidate: true });
    setValue("pec", "", { shouldValidate: true });
  }

  // The callback runs only once the schema accepts the entries, so patient, invoice and coverage
  // are not empty here.
  const save = handleSubmit(async (entries) => {
    // The records are looked up in the options of the current patient. The cast is needed because
    // the form types `kind` as a plain string, though the select offers just "claim" and
    // "preauthorization".
    const claim = newClaim({
      patientId: entries.patient,
      invoice: invoices[entries.invoice],
      coverage: coverages[entries.coverage],
      use: allowPreauth ? (entries.kind as Fhir.Claim["use"]) : use,
      preAuthRef: allowPreauth ? entries.pec : undefined,
      provider: organization,
    });
    // After a failure the function returns before `close`, so the entries stay and the user can
    // try again without choosing everything anew.
    if (!(await succeeds(() => onSave(claim)))) {
      showFailed(t("feature_claim.claim_add.error"));
      return;
    }
    Toast.show({ type: "success", text1: t("feature_claim.claim_add.success") });
    close();
  });

  // Picking a patient runs `clearChoices`, so the patient field stands above the invoice and
  // coverage that depend on it. The kind and number fields appear only with `allowPreauth`, the
  // number for a "claim" alone.
  return (
    <Modal
      show={show}
      setShow={setShow}
      title={t("feature_claim.claim_add.title")}
      subtitle={t("feature_claim.claim_add.subtitle")}
    >
      <Form id={`${ID}-form`}>
        {allowPreauth && (
          <FormField
            control={control}
            name="kind"
            input={Select}
            bordered
            id={`${ID}-kind`}
            label={t("feature_claim.claim_add.kind.label")}
            placeholder={t("feature_claim.claim_add.kind.label")}
            options={{
              claim: t("feature_claim.claim_add.kind.claim"),
              preauthorization: t("feature_claim.claim_add.kind.preauthorization"),
            }}
          />
        )}
        <FormField control={control} name="patient" input={PatientSelect} onChange={clearChoices} />
        <FormField
          control={control}
          name="invoice"
          input={CardSelect<Fhir.Invoice>}
          borderless
          id={`${ID}-invoice`}
          label={t("feature_claim.claim_add.invoice.label")}
          placeholder={t("feature_claim.claim_add.invoice.placeholder")}
          options={invoices}
          CardComponent={Invoice}
        />
        <FormField
          control={control}
          name="coverage"
          input={CoverageSelect}
          id={`${ID}-coverage`}
          options={coverages}
        />
        {allowPreauth && kind === "claim" && (
          <FormField
            control={control}
            name="pec"
            input={TextInput}
            bordered
            id={`${ID}-pec`}
            label={t("feature_claim.claim_add.pec.label")}
            placeholder={t("feature_claim.claim_add.pec.placeholder")}
          />
        )}
        <FormButtons id={`${ID}-cancelsavedelete`} control={control} onCancel={close} onSave={save} />
      </Form>
    </Modal>
  );
}
