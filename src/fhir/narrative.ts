import type { FhirResource, Narrative } from "fhir/r4";
import { ownEntry } from "./ownEntry";

const ENTITIES: Record<string, string> = { amp: "&", lt: "<", gt: ">", quot: '"', apos: "'", nbsp: " " };

const character = (entity: string, name: string) => {
  if (!name.startsWith("#")) return ownEntry(ENTITIES, name) ?? entity;
  const point = name.startsWith("#x") ? Number.parseInt(name.slice(2), 16) : Number(name.slice(1));
  return point <= 0x10ffff ? String.fromCodePoint(point) : entity;
};

/** The words of a formatted text, a line for each of its blocks. */
const plainText = (html: string) =>
  html
    .replace(/<!--.*?-->/gs, "")
    .replace(/\s+/g, " ")
    .replace(/<\/?(?:p|div|br|li|tr|h\d|table|ul|ol)\b[^>]*>/gi, "\n")
    .replace(/<[^>]*>/g, " ")
    .replace(/&(#?\w+);/g, character)
    .split("\n")
    .map((line) => line.replace(/\s+/g, " ").trim())
    .filter(Boolean)
    .join("\n");

/** Some laboratories write the whole report as text. */
const isTextAlone = (record: FhirResource) =>
  record.resourceType === "DiagnosticReport" &&
  !(record.conclusion || record.conclusionCode || record.presentedForm || record.result);

/** What a record tells in its own text alone. A text made from the fields repeats them. */
export function narrativeOf(record: FhirResource): string {
  const { text } = record as { text?: Narrative };
  return text && (text.status === "additional" || isTextAlone(record)) ? plainText(text.div) : "";
}
