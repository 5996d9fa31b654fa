/*
 * Shows the name of the requested exam in the user's language and, if there are any, the
 * instructions for the patient.
 */
import type { ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";

/** What was asked for, and how to prepare for it. */
export function RequestedExam({ test }: { test: ServiceRequest }) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  // An empty instruction counts as none, so no blank field appears. No onChange is passed to
  // either area; they only display.
  return (
    <>
      <TextArea bordered label={t("feature_record.record_test_detail.exam")} value={labelOf(test.code)} />
      {test.patientInstruction ? (
        <TextArea bordered label={t("instructions")} value={test.patientInstruction} />
      ) : null}
    </>
  );
}
