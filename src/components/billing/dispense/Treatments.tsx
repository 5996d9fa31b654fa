/*
 * Lists the extra work on the lenses as invoice lines, each with a description and a price. The
 * parent owns the list: adding, changing and deleting each build a new array and pass it to
 * onChange, and nothing is altered in place. Whether onChange is there decides between editing and
 * reading, for the section and for each line in it.
 */
import type { InvoiceLineItem, Money } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { AddButton } from "#/components/foundation/AddButton";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { Price } from "./VisionParts";
import { linePrice, withLinePrice } from "./visionDispenses";

interface TreatmentsProps {
  value: InvoiceLineItem[];
  currency: Money["currency"];
  /** Without it they can only be read. */
  onChange?: (treatments: InvoiceLineItem[]) => void;
}

const ID = "ui-visiondispenseadd-treatments";

/** What was done to the lenses besides. */
export function Treatments({ value, currency, onChange }: TreatmentsProps) {
  const { t } = useTranslation();
  // An empty list is left out only for reading; when editing, the section must appear because it
  // holds the add button.
  if (!onChange && value.length === 0) return null;
  // The id is the time plus the current number of lines, so the third line gets one ending in
  // "-2". It also serves as the React key, which lets the remaining cards keep their identity when
  // a line before them is deleted.
  const add = () => onChange?.([...value, { id: `${new Date().toISOString()}-${value.length}` }]);

  // Lines are changed and deleted by place, so a line without an id works too. A change is spread
  // over its line, which keeps the fields it doesn't mention. Without onChange each line gets none
  // either and turns read-only.
  return (
    <Section
      borderless
      size="sm"
      id={ID}
      titleText={t("ui.vision_dispense_add.treatments.title")}
      addon={onChange && <AddButton id={`${ID}-add`} onPress={add} />}
      bodyStyle={{ gap: space.md }}
    >
      {value.map((line, index) => (
        <Treatment
          key={line.id ?? index}
          line={line}
          currency={currency}
          index={index}
          onChange={
            onChange &&
            ((changes) =>
              onChange(value.map((other, place) => (place === index ? { ...other, ...changes } : other))))
          }
          onDelete={() => onChange?.(value.filter((_, place) => place !== index))}
        />
      ))}
    </Section>
  );
}

interface TreatmentProps {
  line: InvoiceLineItem;
  currency: Money["currency"];
  index: number;
  /**
   * Takes just the fields that change; the list merges them into the line.
   */
  onChange?: (changes: InvoiceLineItem) => void;
  onDelete: () => void;
}

function Treatment({ line, currency, index, onChange, onDelete }: TreatmentProps) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  // Counted from 0, while the badge counts from 1: the first line is "treatment-0" and shows "#1".
  const id = `treatment-${index}`;
  // Shared by the editable and the read-only field, so both show the same text under the same id.
  const description = {
    id: `${id}-description`,
    label: t("ui.vision_dispense_add.treatments.description.label"),
    value: labelOf(line.chargeItemCodeableConcept),
  };

  // Typing a description replaces the whole concept with a single coding that has only a display
  // text, so a code that was there before is not carried over. The price goes through
  // withLinePrice, which needs the current line and the currency as well as the new amount.
  return (
    <Card
      size="sm"
      id={id}
      title={<Badge id={`${id}-title`} type="outline" value={`#${index + 1}`} containerStyle={START} />}
      addon={
        onChange && (
          <Button id={`${id}-delete`} type="clear" color="warning" icon="delete" onPress={onDelete} />
        )
      }
      bodyStyle={{ gap: space.md }}
    >
      {onChange ? (
        <TextAreaInput
          bordered
          transcript
          {...description}
          name={`description-${line.id ?? index}`}
          placeholder={t("ui.vision_dispense_add.treatments.description.placeholder")}
          inputProps={ONE_LINE}
          onChange={(display) => onChange({ chargeItemCodeableConcept: { coding: [{ display }] } })}
        />
      ) : (
        <TextArea bordered {...description} />
      )}
      <Price
        id={`${id}-price`}
        name="price"
        label={t("ui.vision_dispense_add.treatments.price.label")}
        placeholder={t("ui.vision_dispense_add.treatments.price.placeholder")}
        value={linePrice(line)}
        currency={currency}
        onChange={onChange && ((value) => onChange(withLinePrice(line, value, currency)))}
      />
    </Card>
  );
}

/**
 * Keeps the badge at its own width instead of stretching it across the title.
 */
const START = { alignSelf: "flex-start" } as const;
const ONE_LINE = { numberOfLines: 1 };
