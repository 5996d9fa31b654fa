import type { FhirResource } from "fhir/r4";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import { recordFacts } from "#/fhir/recordFacts";

interface Props {
  record?: FhirResource;
  /** Label and text of what else there is to tell, before the record's own facts. */
  facts?: Record<string, string | undefined>;
  /** The card has a field for the records that give the reason. */
  isReasonShown?: boolean;
}

/** What other systems have recorded beyond the fields of a card. It can be read, not edited. */
export function FurtherFacts({ record, facts = {}, isReasonShown = false }: Props) {
  const known = useLocalized(recordFacts);
  const others = Object.entries(facts).map(([label, text]) => ({ label, text }));
  const untold = record && isReasonShown ? { ...record, reasonReference: undefined } : record;
  return [...others, ...(untold ? known(untold) : [])].map(({ label, text }) =>
    text ? <TextArea key={label} bordered label={label} value={text} /> : null,
  );
}
