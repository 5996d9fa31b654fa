/*
 * Edits one list of priced items in a table, with a picker that adds further ones. The list
 * belongs to the caller: useEditedList turns adding, replacing and removing into a new list, which
 * goes back through setData. Each item is wrapped in a row that carries its own save and delete
 * handlers, bound to its position.
 */
import { useTranslation } from "react-i18next";
import type { SectionProps } from "#/components/foundation/Section";
import { useEditedList } from "#/components/foundation/useEditedList";
import { EditedTable } from "#/components/lists/EditedTable";
import { isWideLayout } from "#/components/lists/wideLayout";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { PriceRow, type PriceRowItem } from "./PriceRow";
import { type PricedBy, pricedEntity, type ValuedItem } from "./valuedItem";

type HealthcareProviderPriceProps = Pick<SectionProps, "id" | "titleText"> &
  Partial<PricedBy> & {
    data: ValuedItem[];
    /**
     * Takes an updater, so that the caller can apply it to its latest state.
     */
    setData: (update: (items: ValuedItem[]) => ValuedItem[]) => void;
    /** Prices can get a factor that they are multiplied by. One that is there always shows. */
    factor?: boolean;
  };

/** Edits one of the price lists of an agreement. */
export function HealthcareProviderPrice({
  id,
  titleText,
  data,
  setData,
  factor = false,
  reference = false,
  options = {},
}: HealthcareProviderPriceProps) {
  const { t } = useTranslation();
  const { width } = useWindowSize();
  // Shared by the rows and the picker, so that added and existing items are treated by the same
  // rules.
  const by = { reference, options };
  const { list, keys, add, replace, remove } = useEditedList({
    list: data,
    // The hook hands over a finished list, so the updater ignores the list it is given and
    // replaces it whole.
    setList: (items: ValuedItem[]) => setData(() => items),
  });
  // The keys run parallel to the list; the ids follow the position, so they shift when an earlier
  // row is deleted.
  const rows = list.map(
    (item, index): PriceRowItem => ({
      key: keys[index],
      id: `${id}-${index}`,
      item,
      by,
      onSave: (saved) => replace(index, saved),
      onDelete: () => remove(index),
    }),
  );

  return (
    <EditedTable
      id={id}
      titleText={titleText}
      rows={rows}
      // Four columns of inputs need more room than others.
      stacked={!isWideLayout(width)}
      keyOf={({ key }) => key}
      fields={[
        { key: "entity", label: t("feature_organization.healthcare_provider_price.entity") },
        (factor || list.some((item) => item.factor !== undefined)) && {
          key: "factor",
          label: t("feature_organization.healthcare_provider_price.factor"),
          width: 160,
        },
        { key: "price", label: t("feature_organization.healthcare_provider_price.price"), width: 210 },
        { key: "action", label: "", width: 120, centered: true },
      ]}
      RowComponent={PriceRow}
      picker={{
        id: `${id}-add`,
        options,
        placeholder: t("feature_organization.healthcare_provider_price.temp"),
        onChange: (entity) => add(pricedEntity(entity, by)),
      }}
    />
  );
}
