/*
 * Draws the controls for a list's filters: buttons for choice filters, then, below a divider,
 * fields for tags and date ranges. The component holds no state of its own. Values come in with
 * each filter and changes go out through the filter's own `onChange`, while the functions that
 * test records aren't called here.
 */
import type { ComponentType, PropsWithChildren, ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button, type ButtonProps } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { DateInput } from "#/components/pickers/DateInput";
import { FilterButton } from "#/components/pickers/FilterButton";
import { type OptionItemProps, SelectMultiple } from "#/components/pickers/SelectMultiple";
import type {
  DateRange,
  ListDateFilter,
  ListFilterOption,
  ListMoreFilter,
  ListTagFilter,
} from "./filterRecords";

export interface FilterControlsProps {
  /**
   * The record type is `never` because no record is handled here: a filter's `fn` is dropped
   * before its settings reach a control.
   */
  filters?: readonly ListFilterOption<never>[];
  more?: readonly ListMoreFilter<never>[];
  /** Offers to choose all tags of a filter at once. */
  selectAll?: boolean;
  /** Of the tag and date fields, a translation key. */
  placeholder?: string;
  /** What the range of a date filter becomes when it is cleared. */
  noDates?: DateRange;
}

/** The controls of a list's filters, in its own panel and in the header's. */
export function FilterControls({
  filters = [],
  more = [],
  selectAll = true,
  placeholder = "ui.app_layout.tag_input",
  noDates = { start: "", end: "" },
}: FilterControlsProps) {
  // The divider appears only when there is something on both sides of it.
  return (
    <>
      {filters.map((filter, position) => (
        <ChoiceFilter key={filter.key ?? filter.label} filter={filter} position={position} />
      ))}
      {filters.length > 0 && more.length > 0 && <Divider />}
      {more.map((filter, position) => {
        // The label stands in for a missing key, so filters without keys need labels that differ
        // within their list.
        const key = filter.key ?? filter.label;
        const shared = { position, placeholder };
        if (filter.type === "tag") {
          return <TagFilter key={key} {...shared} filter={filter} selectAll={selectAll} />;
        }
        // A filter of another type draws nothing but still takes up a position, so the ids of
        // those after it don't move up.
        return filter.type === "date" ? (
          <DateFilter key={key} {...shared} filter={filter} noDates={noDates} />
        ) : null;
      })}
    </>
  );
}

function ChoiceFilter({ filter, position }: { filter: ListFilterOption<never>; position: number }) {
  // What remains after this is spread over the button last, so a filter can override the defaults,
  // such as `multiple` or `limit`. Without a limit of its own, a filter with four options gets a
  // limit of 4.
  const { key: _key, label, fn: _fn, ...settings } = filter;
  return (
    <FilterBlock label={label}>
      <FilterButton
        id={`ui-applayout-header-filterbutton-${position}`}
        all
        multiple
        activeColor="secondary"
        limit={Object.keys(filter.options).length}
        {...settings}
      />
    </FilterBlock>
  );
}

interface MoreFilterProps<Filter> {
  filter: Filter;
  position: number;
  placeholder: string;
}

/**
 * The position is the filter's place in `more`: `partId("clear", 1)` gives
 * "ui-applayout-header-tagblock-clear-1" for the second one.
 */
const partId = (part: string, position: number) => `ui-applayout-header-tagblock-${part}-${position}`;

function TagFilter({
  filter,
  position,
  placeholder,
  selectAll,
}: MoreFilterProps<ListTagFilter<never>> & { selectAll: boolean }) {
  const { t } = useTranslation();
  // Here the settings are spread first, so the id, name and placeholder set below win over the
  // filter's own. `OptionComponent` is kept apart because its type has to be cast.
  const { key: _key, type: _type, label, fn: _fn, OptionComponent, ...settings } = filter;
  // Choosing all passes on the keys of the options, not their labels, and clearing passes an empty
  // list.
  return (
    <FilterBlock
      label={label}
      actions={
        <>
          {selectAll && (
            <HeadingButton
              id={partId("selectall", position)}
              color="secondary"
              title={t("select_all")}
              onPress={() => filter.onChange(Object.keys(filter.options))}
            />
          )}
          <HeadingButton
            id={partId("clear", position)}
            color="error"
            title={t("clear")}
            onPress={() => filter.onChange([])}
          />
        </>
      }
    >
      <SelectMultiple<string | object>
        {...settings}
        // Whoever describes the filter gives the records together with the component that draws them.
        OptionComponent={OptionComponent as ComponentType<OptionItemProps<object>> | undefined}
        hidePlaceholder
        normal
        id={partId("taginput", position)}
        name="tag"
        placeholder={t(placeholder)}
      />
    </FilterBlock>
  );
}

function DateFilter({
  filter,
  position,
  placeholder,
  noDates,
}: MoreFilterProps<ListDateFilter<never>> & { noDates: DateRange }) {
  const { t } = useTranslation();
  // `as const` keeps "start" and "end" as literal types, so that they can index the range.
  const ends = [
    { end: "start", label: t("ui.date_filter.start"), id: partId("taginput", position) },
    { end: "end", label: t("ui.date_filter.end"), id: partId("taginput-end", position) },
  ] as const;

  // A date is set through an updater that gets the current range, so choosing the end keeps the
  // start. Clearing replaces both ends at once with `noDates`, which the caller can choose.
  return (
    <FilterBlock
      label={filter.label}
      actions={
        <HeadingButton
          id={partId("clear", position)}
          color="error"
          title={t("clear")}
          onPress={() => filter.onChange(noDates)}
        />
      }
    >
      <View style={styles.range}>
        {ends.map(({ end, label, id }) => (
          <DateInput
            key={end}
            id={id}
            name="tag"
            normal
            label={label}
            placeholder={t(placeholder)}
            value={filter.value?.[end]}
            onChange={(day) => filter.onChange((range) => ({ ...range, [end]: day }))}
            style={styles.end}
          />
        ))}
      </View>
    </FilterBlock>
  );
}

function FilterBlock({
  label,
  actions,
  children,
}: PropsWithChildren<{ label: string; actions?: ReactNode }>) {
  // The group carries the label for assistive technology too, so inputs with the same placeholder
  // can be told apart by their filter.
  return (
    <View role="group" aria-label={label} style={styles.block}>
      <View style={styles.heading}>
        <Typography color="primary" style={styles.label}>
          {label}
        </Typography>
        {actions}
      </View>
      {children}
    </View>
  );
}

/**
 * The props come last, so a caller can still change the size or type.
 */
const HeadingButton = (props: ButtonProps) => <Button size="sm" type="clear" {...props} />;

/**
 * Two date fields stand side by side from a width of 320 plus one gap, as each starts from 160;
 * wider panels stretch them.
 */
const styles = StyleSheet.create({
  block: { gap: space.sm },
  heading: { flexDirection: "row", alignItems: "center", gap: space.sm },
  label: { flex: 1 },
  range: { flexDirection: "row", flexWrap: "wrap", gap: space.md },
  // A panel too narrow to show two whole dates side by side puts one below the other.
  end: { flexGrow: 1, flexBasis: 160 },
});
