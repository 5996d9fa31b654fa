/*
 * Draws the frame and product parts of an optician's dispense, each with a switch, one descriptive
 * field and a price. Frame and Product hold no state: they show what the entries tell and hand
 * each edit upwards as an object with just the changed key, for the owner of the entries to merge.
 * Both lay out their fields in Part, which hides them while the part is off, and in Price, which
 * is exported for use elsewhere too.
 */
import type { Money } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Section } from "#/components/foundation/Section";
import { TextInput } from "#/components/foundation/TextInput";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Switch } from "#/components/inputs/Switch";
import { TextArea } from "#/components/inputs/TextArea";
import { Select } from "#/components/pickers/Select";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";
import type { VisionEntries } from "./visionDispenses";

interface VisionPartProps {
  entries: VisionEntries;
  /** Without it the part can only be read. */
  onChange?: (changes: Partial<VisionEntries>) => void;
}

/**
 * Start of the ids below. Part adds "-active" for its switch, so the product's becomes
 * "ui-visiondispenseadd-product-active", which the tests press.
 */
const ID = "ui-visiondispenseadd";

export function Frame({ entries, onChange }: VisionPartProps) {
  const { t } = useTranslation();
  // Shared by the input and the read-only text, so that id, label and value are the same in both
  // modes.
  const reference = {
    id: `${ID}-frame-reference`,
    label: t("ui.vision_dispense_add.frame.reference.label"),
    value: entries.frameReference,
  };
  // Without onChange each `onChange && …` passes undefined on, and that is how Part knows to leave
  // out its switch and Price to show text.
  return (
    <Part
      id={`${ID}-frame`}
      title={t("ui.vision_dispense_add.frame.title")}
      isActive={entries.frameActive}
      onToggle={onChange && ((frameActive) => onChange({ frameActive }))}
    >
      {onChange ? (
        <TextInput
          bordered
          {...reference}
          name="frame_reference"
          placeholder={t("ui.vision_dispense_add.frame.reference.placeholder")}
          onChange={(frameReference) => onChange({ frameReference })}
        />
      ) : (
        <TextArea bordered {...reference} />
      )}
      <Price
        id={`${ID}-frame-price`}
        name="frame_price"
        label={t("ui.vision_dispense_add.frame.price.label")}
        placeholder={t("ui.vision_dispense_add.frame.price.placeholder")}
        value={entries.framePrice}
        currency={entries.currency}
        onChange={onChange && ((framePrice) => onChange({ framePrice }))}
      />
    </Part>
  );
}

export function Product({ entries, onChange }: VisionPartProps) {
  const { t } = useTranslation();
  // The value is the stored code, "lens" or "contact". The options translate it for the picker,
  // while the read-only text shows the code itself.
  const type = {
    id: `${ID}-product-type`,
    label: t("ui.vision_dispense_add.product.type.label"),
    value: entries.productType,
  };
  return (
    <Part
      id={`${ID}-product`}
      title={t("ui.vision_dispense_add.product.title")}
      isActive={entries.productActive}
      onToggle={onChange && ((productActive) => onChange({ productActive }))}
    >
      {onChange ? (
        <Select
          bordered
          {...type}
          name="product_type"
          placeholder={t("ui.vision_dispense_add.product.type.placeholder")}
          options={{
            lens: t("ui.vision_dispense_add.product_type.lens"),
            contact: t("ui.vision_dispense_add.product_type.contact"),
          }}
          onChange={(productType) => onChange({ productType })}
        />
      ) : (
        <TextArea bordered {...type} />
      )}
      <Price
        id={`${ID}-product-price`}
        name="product_price"
        label={t("ui.vision_dispense_add.product.price.label")}
        placeholder={t("ui.vision_dispense_add.product.price.placeholder")}
        value={entries.productPrice}
        currency={entries.currency}
        onChange={onChange && ((productPrice) => onChange({ productPrice }))}
      />
    </Part>
  );
}

interface PartProps {
  id: string;
  title: string;
  isActive: boolean;
  onToggle?: (isActive: boolean) => void;
  children: ReactNode;
}

/** What was delivered or not. Its entries are kept while it is off. */
function Part({ id, title, isActive, onToggle, children }: PartProps) {
  // Switching off only takes the fields off the screen. The values live in the caller's entries,
  // so they are back when the part is switched on again.
  return (
    <Section
      borderless
      size="sm"
      id={id}
      titleText={title}
      addon={
        onToggle && <Switch id={`${id}-active`} aria-label={title} checked={isActive} onChange={onToggle} />
      }
    >
      {isActive && <FieldRow>{children}</FieldRow>}
    </Section>
  );
}

interface PriceProps {
  id: string;
  name: string;
  label: string;
  placeholder: string;
  /**
   * Undefined while the field is empty, which onChange can report as well.
   */
  value?: number;
  currency: Money["currency"];
  onChange?: (price?: number) => void;
}

/** An amount in the currency of its dispense. */
export function Price({ id, name, label, placeholder, value, currency, onChange }: PriceProps) {
  // Called before the early return because React needs the same hooks in the same order on each
  // render, whether or not onChange is given.
  const moneyText = useLocalized(formatMoney);
  if (!onChange) {
    return <TextArea bordered id={id} label={label} value={moneyText({ value, currency })} />;
  }
  return (
    <NumberInput bordered controls={false} {...{ id, name, label, placeholder, value, currency, onChange }} />
  );
}
