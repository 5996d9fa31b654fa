/*
 * Draws one editable row of a price table: a picker for what is priced, inputs for factor and
 * price, and the row's buttons. The stored item becomes a flat draft through priceEntries, the
 * inputs change that draft alone, and saving merges it back with withPriceEntries before onSave
 * gets the result.
 */
import { useContext, useRef } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { SubmissionContext } from "#/components/foundation/submission";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { NumberInput } from "#/components/inputs/NumberInput";
import { EditedRow } from "#/components/lists/EditedRow";
import { StackedContext } from "#/components/lists/StackedContext";
import type { TableRowProps } from "#/components/lists/Table";
import { Select } from "#/components/pickers/Select";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { type PricedBy, priceEntries, type ValuedItem, withPriceEntries } from "./valuedItem";

export interface PriceRowItem {
  key: string;
  id: string;
  item: ValuedItem;
  by: PricedBy;
  onSave: (item: ValuedItem) => unknown;
  onDelete: () => unknown;
}

export function PriceRow({ item: row, fields }: TableRowProps<PriceRowItem>) {
  const { id, item, by, onSave, onDelete } = row;
  const { t } = useTranslation();
  const isStacked = useContext(StackedContext);
  // Reads the item on the side, reference or code, that withPriceEntries writes below, so both
  // must get the same `by`.
  const { draft, isEdited, change, reset } = useEntryDraft(item, (stored) => priceEntries(stored, by));
  // One ref joins inputs and buttons: the number inputs get it through the context,
  // CancelSaveDelete as a prop.
  const submission = useRef<() => void>(undefined);

  // There is no save handler without an edit or while the draft holds an unclear number. The merge
  // starts from the stored item, so parts that the row doesn't show are kept.
  const save = isEdited && !holdsUnclear(draft) ? () => onSave(withPriceEntries(item, draft, by)) : undefined;

  // A visible label is given in stacked layout alone; otherwise the text remains as placeholder
  // and accessible name.
  const number = (name: "price" | "factor", text: string) => (
    <SubmissionContext value={submission}>
      <NumberInput
        normal
        id={`${id}-${name}`}
        name={name}
        label={isStacked ? text : undefined}
        inputProps={{ "aria-label": text }}
        placeholder={text}
        value={draft[name]}
        currency={name === "price" ? (item.unitPrice?.currency ?? "XAF") : undefined}
        onChange={(value) => change({ [name]: value })}
      />
    </SubmissionContext>
  );

  return (
    <EditedRow
      fields={fields}
      cells={{
        entity: (
          <Select
            normal
            id={`${id}-entity`}
            name="entity"
            placeholder={t("feature_organization.healthcare_provider_price.entity")}
            options={by.options}
            value={draft.entity}
            onChange={(entity) => change({ entity })}
          />
        ),
        factor: number("factor", t("feature_organization.healthcare_provider_price.factor")),
        price: number("price", t("feature_organization.healthcare_provider_price.price")),
        action: (
          <CancelSaveDelete
            icons
            submission={submission}
            id={`${id}-cancelsavedelete`}
            onCancel={isEdited ? reset : undefined}
            onSave={save}
            onDelete={onDelete}
          />
        ),
      }}
    />
  );
}
