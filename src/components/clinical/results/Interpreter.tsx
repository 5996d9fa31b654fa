/*
 * Shows who interpreted a report, or lets the user choose, by a card select whose value is a
 * practitioner's id. The name is first sought in the report itself; the list of practitioners is
 * queried only for editing, or where the report can't name a stored interpreter. Both sources end
 * in one map of options keyed by id.
 */
import type { DiagnosticReport, Practitioner, PractitionerRole } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Doctor } from "#/components/cards/Doctor";
import { namedPractitioner } from "#/components/cards/namedParties";
import { embedded } from "#/components/cards/resolved";
import { CardSelect } from "#/components/inputs/CardSelect";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import type { RecordField } from "../block/useRecordCard";

interface Props extends RecordField<string> {
  report?: DiagnosticReport;
}

/** Who interpreted the results. */
export function Interpreter({ report, editable, stored, value, onChange }: Props) {
  const { t } = useTranslation();
  const named = namedInterpreter(report);
  // To read one name, nobody needs the list of all.
  const isListNeeded = editable || (stored !== "" && !named);
  // The flag is among the dependencies, so switching to editing runs the query again, this time
  // for the list.
  const { data: practitioners } = useQuery(
    async (fhirSync) =>
      isListNeeded ? fhirSync.searchResources<Practitioner>("Practitioner", { _count: 1000 }) : [],
    [isListNeeded],
  );
  // Has to stay below the hooks: React needs the same hooks in the same order at each draw.
  if (!editable && !value) return null;

  // In the options the name from the report comes first, so a listed practitioner under the same
  // id replaces it.
  return (
    <CardSelect
      bordered
      searchable
      editable={editable}
      id="featurerecord-testdispenselist-interpreter"
      label={t("feature_record.test_dispense_list.interpreter.label")}
      placeholder={t("feature_record.test_dispense_list.interpreter.placeholder")}
      error={value ? undefined : t("feature_record.test_dispense_list.interpreter.error")}
      options={{ ...(named && { [stored]: named }), ...makeOptionsById(practitioners) }}
      value={value}
      onChange={onChange}
      CardComponent={Doctor}
    />
  );
}

/** The stored interpreter as far as the report itself tells: a person, or else the facility. */
function namedInterpreter(report: DiagnosticReport | undefined): Practitioner | undefined {
  // Only the first interpreter counts. The organization is a second candidate, found only where a
  // role is embedded in the reference.
  const [reference] = report?.resultsInterpreter ?? [];
  return namedPractitioner([reference, embedded<PractitionerRole>(reference)?.organization]);
}
