/*
 * A dialog that records a patient's insurance. The schema checks the entries, buildPatientCoverage
 * turns them into a Coverage, and `onSave` stores it. A failed save leaves the dialog open with
 * its entries; otherwise it reports success, clears and closes itself, and passes a stored
 * coverage with an id to `onDetail`. If `patient` is given, the patient field is left out and that
 * patient's id is used.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { Coverage, Organization as OrganizationRecord, Patient } from "fhir/r4";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { z } from "zod";
import { Organization } from "#/components/cards/catalogueCards";
import { Form } from "#/components/foundation/Form";
import { answerOf, type HostAnswer } from "#/components/foundation/succeeds";
import { TextInput } from "#/components/foundation/TextInput";
import { CardSelect } from "#/components/inputs/CardSelect";
import { FormButtons } from "#/components/inputs/FormButtons";
import { FormField } from "#/components/inputs/FormField";
import { useKeptForm } from "#/components/inputs/useKeptForm";
import { Modal } from "#/components/overlays/Modal";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { showDone, showFailed } from "#/core/showOutcome";
import { buildPatientCoverage } from "./buildPatientCoverage";

interface PatientCoverageAddProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Whom it is for; without it the user chooses among `patientOptions`. */
  patient?: Patient;
  /**
   * An answer of false means failure and keeps the dialog open.
   */
  onSave?: (coverage: Coverage) => HostAnswer<Coverage>;
  /** Gets the stored coverage. */
  onDetail?: (coverage: Coverage) => void;
  /**
   * Keyed by the insurer's id, since the chosen key ends up in the payor's reference.
   */
  insurerOptions?: Record<string, OrganizationRecord>;
  patientOptions?: Record<string, Patient>;
}

/**
 * Trimming comes before the length check, so an entry of nothing but spaces is refused.
 */
const entered = z.string().trim().min(1);
/**
 * Both the first values and what `reset` returns to; empty strings fail `entered`, so an untouched
 * form can't be saved.
 */
const NOTHING = { patientId: "", insurerId: "", insuranceNumber: "" };

export function PatientCoverageAdd({
  show,
  setShow,
  patient,
  onSave,
  onDetail,
  insurerOptions = {},
  patientOptions = {},
}: PatientCoverageAddProps) {
  const { t } = useTranslation();
  // With a given patient no patient field is drawn and `patientId` stays empty. The schema must
  // then accept the empty string, or the form could not be submitted at all.
  const form = useForm({
    defaultValues: NOTHING,
    resolver: zodResolver(
      z.object({ patientId: patient ? z.string() : entered, insurerId: entered, insuranceNumber: entered }),
    ),
    mode: "onChange",
  });
  const { control, handleSubmit, reset } = form;
  useKeptForm("coverage", form);

  // Serves both cancelling and a successful save, and clears the entries before hiding. The Modal
  // is given `setShow` itself, so hiding through that doesn't run this reset.
  function close() {
    reset();
    setShow(false);
  }

  const save = handleSubmit(async ({ patientId, ...entries }) => {
    // The given patient wins over the entry: with a patient "p1" and an empty entry the coverage
    // is for "p1", without a patient it is for the one chosen.
    const coverage = buildPatientCoverage({ ...entries, patientId: patient?.id ?? patientId });
    const stored = await answerOf(() => onSave?.(coverage));
    // Compared with false strictly, because an answer without a coverage, such as undefined, still
    // counts as success. Returning here skips `close`, which would throw the entries away.
    if (stored === false) {
      showFailed(t("feature_record.patient_coverage_add.error"));
      return;
    }
    showDone(stored, t("feature_record.patient_coverage_add.success"));
    close();
    // Comes after closing, so the dialog is already asked to hide when the caller navigates.
    // Without a stored id there is nothing to open.
    if (stored?.id) onDetail?.(stored);
  });

  return (
    <Modal show={show} setShow={setShow} size="sm" title={t("feature_record.patient_coverage_add.title")}>
      <Form>
        {!patient && (
          <FormField
            control={control}
            name="patientId"
            input={CardSelect<Patient>}
            CardComponent={PatientIdentity}
            options={patientOptions}
            id="record-patientcoverageadd-patient"
            label={t("ui.patient_select.dependent.label")}
            placeholder={t("ui.patient_select.dependent.placeholder")}
          />
        )}
        <FormField
          control={control}
          name="insurerId"
          input={CardSelect<OrganizationRecord>}
          CardComponent={Organization}
          options={insurerOptions}
          id="record-patientcoverageadd-insurer"
          label={t("feature_record.patient_coverage_add.insurer.label")}
          placeholder={t("feature_record.patient_coverage_add.insurer.placeholder")}
        />
        <FormField
          control={control}
          name="insuranceNumber"
          input={TextInput}
          id="record-patientcoverageadd-number"
          label={t("feature_record.patient_coverage_add.beneficiary_number.label")}
          placeholder={t("feature_record.patient_coverage_add.beneficiary_number.placeholder")}
        />
        <FormButtons control={control} id="record-patientcoverageadd" onCancel={close} onSave={save} />
      </Form>
    </Modal>
  );
}
