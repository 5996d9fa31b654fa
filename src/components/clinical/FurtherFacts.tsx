import type { Annotation } from "fhir/r4";
import { TextArea } from "#/components/inputs/TextArea";

interface Props {
  /** Label and text; those without a text aren't shown. */
  facts: Record<string, string | undefined>;
}

/** What other systems have recorded beyond the fields of a card. It can be read, not edited. */
export const FurtherFacts = ({ facts }: Props) =>
  Object.entries(facts).map(
    ([label, text]) => text && <TextArea key={label} bordered label={label} value={text} />,
  );

export const notesText = (notes: readonly Annotation[] = []) => notes.map(({ text }) => text).join("\n");
