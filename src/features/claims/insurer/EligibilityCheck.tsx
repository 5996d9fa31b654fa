/*
 * Asks an insurer about a patient's cover from within a dialog and shows the answer below the
 * form. The chosen patient narrows the coverages, and the chosen coverage gives the insurer that
 * the question goes to. The button sends these with the service to the host, and the answer is
 * kept together with the coverage it was asked for. It is shown only while that coverage is still
 * the chosen one.
 */
import type * as Fhir from "fhir/r4";
import { useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import type { EligibilityQuery, EligibilityResult } from "#/components/billing/claims/eligibility";
import { written } from "#/components/billing/claims/ruleResult";
import { Button } from "#/components/foundation/Button";
import { Form } from "#/components/foundation/Form";
import { answerOf, type HostAnswer } from "#/components/foundation/succeeds";
import { TextInput } from "#/components/foundation/TextInput";
import { useRunning } from "#/components/foundation/useRunning";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { Modal } from "#/components/overlays/Modal";
import { PatientSelect } from "#/components/patients/PatientSelect";
import { ownEntry } from "#/fhir/ownEntry";
import { CoverageSelect } from "../CoverageSelect";
import { patientOptions } from "../newClaim";
import { EligibilityAnswer } from "./EligibilityAnswer";

interface EligibilityCheckProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Coverages by patient, then by their own id. */
  patientCoverageOptions?: Readonly<Record<string, Readonly<Record<string, Fhir.Coverage>>>>;
  /** Gives nothing when the check could not be made. */
  onCheck: (query: EligibilityQuery) => HostAnswer<EligibilityResult>;
}

const ID = "featureclaim-eligibility";
/**
 * Empty strings stand for nothing chosen, and an empty patient keeps the button disabled.
 */
const EMPTY = { patient: "", coverage: "", service: "" };

/** Lets a facility ask before the care whether the insurer will pay for it. */
export function EligibilityCheck({ show, setShow, ...question }: EligibilityCheckProps) {
  const { t } = useTranslation();
  return (
    <Modal
      show={show}
      setShow={setShow}
      title={t("feature_claim.eligibility.title")}
      subtitle={t("feature_claim.eligibility.subtitle")}
    >
      <Question {...question} />
    </Modal>
  );
}

/** Begins anew whenever the dialog opens, so that no late answer is taken for that of the next patient. */
function Question({
  patientCoverageOptions,
  onCheck,
}: Pick<EligibilityCheckProps, "patientCoverageOptions" | "onCheck">) {
  const { t } = useTranslation();
  const { control, getValues, setValue } = useForm({ defaultValues: EMPTY });
  // The coverage is kept to tell whether the answer still fits the choice. The two are compared by
  // identity, so the host has to hand over the same coverage objects from render to render, or a
  // shown answer disappears. A result left undefined means the check gave nothing.
  const [answer, setAnswer] = useState<{ coverage?: Fhir.Coverage; result?: EligibilityResult }>();
  const { isRunning, run } = useRunning();
  const patient = useFormValue(control, "patient");
  const coverages = patientOptions(patientCoverageOptions, patient);
  const coverage = ownEntry(coverages, useFormValue(control, "coverage"));
  // Only the first payor is asked. A coverage without a payor reference leaves this undefined,
  // which disables the button.
  const insurer = coverage?.payor?.[0]?.reference;

  // A coverage belongs to one patient, so the old choice can't stay when the patient changes, and
  // neither can the answer to it.
  function changePatient() {
    setValue("coverage", "");
    setAnswer(undefined);
  }

  // The function holds the patient, insurer and coverage of the render in which the button was
  // pressed. If the user asks about coverage A and picks B during the wait, the answer is still
  // stored with A and so stays hidden.
  const check = () =>
    run(async () => {
      // The service is read at the press, as nothing on screen depends on it while it is typed.
      const service = written("serviceCategory", getValues("service"));
      const result = await answerOf(() => onCheck({ patient: `Patient/${patient}`, insurer, ...service }));
      // This also runs after a failed check, so an earlier answer doesn't stay on screen as if it
      // were the new one.
      setAnswer({ coverage, result: result || undefined });
    });

  return (
    <Form id={`${ID}-form`}>
      <FormField control={control} name="patient" input={PatientSelect} onChange={changePatient} />
      <FormField
        control={control}
        name="coverage"
        input={CoverageSelect}
        id={`${ID}-coverage`}
        options={coverages}
        onChange={() => setAnswer(undefined)}
      />
      <FormField
        control={control}
        name="service"
        input={TextInput}
        bordered
        id={`${ID}-service`}
        label={t("feature_claim.eligibility.service_label")}
        placeholder={t("feature_claim.eligibility.service_placeholder")}
      />
      <Button
        id={`${ID}-check`}
        title={t("feature_claim.eligibility.check")}
        disabled={!patient || !insurer}
        loading={isRunning}
        onPress={check}
      />
      {/* An answer may arrive when another coverage is already chosen. */}
      {answer?.result && answer.coverage === coverage && <EligibilityAnswer result={answer.result} />}
    </Form>
  );
}
