/*
 * Draws the editable card of one dispensed medicine: a switch that selects it, its coded medicine,
 * the quantity and the price. The card keeps no state of its own. It reads the entries out of the
 * item it is given, and an edit goes back through withDispenseEntries to the parent as a new value
 * for the item, which then returns as a prop. Formatted remarks below the fields follow the same
 * entries.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { Codes } from "#/components/clinical/block/ClinicalKind";
import { CodedField } from "#/components/clinical/block/CodedField";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Switch } from "#/components/inputs/Switch";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatNumber } from "#/fhir/numbers";
import { conceptLabel } from "#/fhir/pickedCodings";
import { useMoneyText } from "../useMoneyText";
import { type DispenseItem, dispenseEntries, withDispenseEntries } from "./dispenseItems";

interface DispenseItemCardProps {
  id: string;
  item: DispenseItem;
  /** As it was before it was edited. */
  stored?: DispenseItem;
  /**
   * Receives the whole item with the edit worked in, not just the changed entry, so the parent can
   * put it in place of the old one.
   */
  onChange: (item: DispenseItem) => void;
  codes: Codes;
  /** What may still be handed out; unknown where the prescription isn't stored. */
  remaining?: number;
}

/** One medicine that a pharmacy hands out. */
export function DispenseItemCard({
  id,
  item,
  stored = item,
  onChange,
  codes,
  remaining,
}: DispenseItemCardProps) {
  const { t } = useTranslation();
  // The fallback applies only where the configuration leaves the currency undefined.
  const { getColor, defaultCurrency: currency = "XAF" } = useConfig();
  const moneyText = useMoneyText();
  const numberText = useLocalized(formatNumber);
  const { quantity, code, price, selected } = dispenseEntries(item);
  // Each field passes just the entry it edits, and the rest is taken from the current item. The
  // type is read off withDispenseEntries, so the entries that can be changed here follow its
  // signature.
  const change = (changes: Parameters<typeof withDispenseEntries>[1]) =>
    onChange(withDispenseEntries(item, changes));

  // The remaining quantity is compared with undefined rather than tested for truth, because 0 is a
  // real answer: with 0 left, the remark says so and the input's maximum is 0. When it is unknown,
  // the input has no maximum and the remark shows the entered quantity as formatted text. The
  // medicine field also gets the code from before the edit; for an item without a stored form, the
  // current one stands in for it.
  return (
    <Card
      id={`${id}-card`}
      addon={
        <Switch
          id={`${id}-selected`}
          aria-label={t("dispense")}
          checked={selected}
          onChange={(isSelected) => change({ selected: isSelected })}
        />
      }
      style={!selected && { backgroundColor: getColor("grey0", "background") }}
      bodyStyle={styles.fields}
    >
      <Noted note={code && conceptLabel(codes.options, code)}>
        <CodedField
          editable
          id={`${id}-code`}
          name="code"
          label={t("ui.medication_dispense_add.code.label")}
          placeholder={t("ui.medication_dispense_add.code.placeholder")}
          codes={codes}
          stored={dispenseEntries(stored).code}
          value={code}
          onChange={(concept) => change({ code: concept })}
        />
      </Noted>
      <FieldRow shares={[1, 2]}>
        <Noted
          note={
            remaining === undefined
              ? numberText(quantity)
              : t("ui.medication_dispense_add.remaining", { remaining: numberText(remaining) })
          }
        >
          <NumberInput
            bordered
            controls={false}
            whole
            min={0}
            max={remaining}
            id={`${id}-quantity`}
            name="quantity"
            label={t("ui.medication_dispense_add.quantity.label")}
            placeholder={t("ui.medication_dispense_add.quantity.placeholder")}
            value={quantity}
            onChange={(units) => change({ quantity: units })}
          />
        </Noted>
        <Noted note={moneyText({ value: price })}>
          <NumberInput
            bordered
            controls={false}
            currency={currency}
            id={`${id}-price`}
            name="price"
            label={t("ui.medication_dispense_add.price.label")}
            placeholder={t("ui.medication_dispense_add.price.placeholder")}
            value={price}
            onChange={(amount) => change({ price: amount })}
          />
        </Noted>
      </FieldRow>
    </Card>
  );
}

/** A field with a remark below it. */
function Noted({ note, children }: { note?: string; children: ReactNode }) {
  // Without a remark no second child is rendered, so the gap between field and remark doesn't open
  // up either.
  return (
    <View style={styles.noted}>
      {children}
      {note ? (
        <Typography size="sm" family="ITALIC" align="right" color="grey5">
          {note}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: space.md }, noted: { gap: space.xs } });
