/*
 * Renders the pages under records and names three of its folders to Pages as layouts; coverage,
 * demographics and summary lie beside them but aren't in that list.
 */
import { Pages } from "#/features/PageGate";

export default function RecordsLayout() {
  return <Pages layouts={["consultations", "tests", "treatments"]} />;
}
