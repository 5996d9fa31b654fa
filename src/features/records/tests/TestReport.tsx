/*
 * Lays out the outcome of a test in two sections: its single results, and the conclusion of the
 * report. Both come from the one report that `reportOf` finds for the test, and nothing is fetched
 * here.
 */
import type { DiagnosticReport, Observation, ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { labelsOf } from "#/components/cards/recordTexts";
import { embedded } from "#/components/cards/resolved";
import { space } from "#/components/foundation/spacing";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { formatObservationValue } from "#/fhir/observationValues";
import { DetailSection } from "../DetailSection";
import { reportOf } from "./testResults";

/** What a test has found. */
export function TestReport({ test }: { test: ServiceRequest }) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  const findingsText = useLocalized(labelsOf);
  // A test may have no report yet; the optional chaining below lets the rest render without one.
  const report: DiagnosticReport | undefined = reportOf(test);
  // A result reference that yields no embedded observation is dropped: of three references with
  // one unresolved, two fields are shown. Without a report the list is empty.
  const results = (report?.result ?? []).flatMap((result) => embedded<Observation>(result) ?? []);
  // Both sections keep their titles when there is nothing to show, and the conclusion then gets an
  // undefined value.
  return (
    <>
      <DetailSection title={t("feature_record.test_dispense_list.result")}>
        <View style={styles.fields}>
          {results.map((result) => (
            <TextArea
              key={result.id}
              bordered
              label={labelOf(result.code)}
              value={formatObservationValue(result)}
            />
          ))}
        </View>
      </DetailSection>
      <DetailSection title={t("feature_record.test_dispense_list.final_report")}>
        <View style={styles.fields}>
          <TextArea
            bordered
            label={t("feature_record.test_dispense_list.conclusion_codes.label")}
            value={findingsText(report?.conclusionCode)}
          />
          <TextArea
            bordered
            label={t("feature_record.test_dispense_list.conclusion.label")}
            value={report?.conclusion}
          />
        </View>
      </DetailSection>
    </>
  );
}

const styles = StyleSheet.create({ fields: { gap: space.md } });
