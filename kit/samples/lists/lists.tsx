/*
 * Shows the list components on generated visits. `visits` makes the rows, while `VisitCard`,
 * `VisitDetail`, `FIELDS` and `toRow` say how a row looks as a card, in detail and in a table.
 * `useFilters` holds the filter choices and hands the lists predicates that read them, so a new
 * choice takes effect through a new render. The larger samples combine all of these; the smaller
 * ones pick a few rows or columns.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import type {
  DateRange,
  ListFilterOption,
  ListMoreFilter,
  ListSortOption,
} from "#/components/lists/filterRecords";
import { List } from "#/components/lists/List";
import { ListFilter, type ListFilterProps } from "#/components/lists/ListFilter";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { Pagination } from "#/components/lists/Pagination";
import { SelectableList } from "#/components/lists/SelectableList";
import { SelectableListMultiple } from "#/components/lists/SelectableListMultiple";
import { Table } from "#/components/lists/Table";
import type { TableField } from "#/components/lists/TableField";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { Sample } from "../../sample";

interface Visit {
  id: string;
  patient: string;
  reason: string;
  day: string;
  amount: number;
  status: keyof typeof STATUSES;
}

/**
 * The keys are the values a visit stores, the texts what the user reads. `STATUS_COLORS` must have
 * the same keys, as both are indexed by the status.
 */
const STATUSES = { planned: "Planned", done: "Done", cancelled: "Cancelled" };
const STATUS_COLORS = { planned: "secondary", done: "success", cancelled: "error" } as const;
const FIRST_NAMES = ["Aïcha", "Boris", "Chantal", "Didier", "Émilie", "Fabrice", "Grace", "Hervé"];
const LAST_NAMES = ["Ngono", "Mbarga", "Fotso", "Tchinda", "Essomba", "Kamga", "Abena"];
const REASONS = ["Fever", "Prenatal visit", "Blood pressure", "Vaccination", "Back pain"];

/**
 * Depends on the index alone, so the rows are the same on each load. Index 9 gives "Boris Fotso
 * 10", reason 27 % 5 = 2 "Blood pressure", day 2026-01-10, amount 2500 + 15750 = 18250 and status
 * 9 % 3 = 0 "planned". Name pairs repeat after 56 rows, so the number at the end keeps patients
 * apart. Building the day in UTC stops `toISOString` from shifting it in other time zones.
 */
const visits = (count: number): Visit[] =>
  Array.from({ length: count }, (_, index) => ({
    id: `visit-${index}`,
    patient: `${FIRST_NAMES[index % 8]} ${LAST_NAMES[index % 7]} ${index + 1}`,
    reason: REASONS[(index * 3) % 5],
    day: new Date(Date.UTC(2026, 0, 1 + (index % 365))).toISOString().slice(0, 10),
    amount: 2500 + ((index * 1750) % 40000),
    status: (["planned", "done", "cancelled"] as const)[index % 3],
  }));

/**
 * Gives the label of the status, not its key, so the search sees the word on the badge. The amount
 * is left out.
 */
const visitTexts = ({ patient, reason, day, status }: Visit) => [patient, reason, day, STATUSES[status]];

/**
 * The same rows as the first 12 of `MANY`. In the server sample they play one part of an answer
 * whose `total` is 340.
 */
const FEW = visits(12);
/**
 * Built once on import, so the lists get the same array on every render.
 */
const MANY = visits(5000);

/**
 * `item` may be missing. The badge is then left out, because looking up its colour would need a
 * status.
 */
function VisitCard({ item, ...rest }: ResourceCardProps<Visit>) {
  return (
    <ItemCard
      {...rest}
      date={item?.day}
      icon="appointment"
      title={item?.patient}
      subtitle={item?.reason}
      addon={item && <Badge type="bulk" status={STATUS_COLORS[item.status]} value={STATUSES[item.status]} />}
    />
  );
}

const VisitDetail = ({ item }: { item: Visit }) => (
  <View style={styles.detail}>
    <Typography size="xl" family="SEMIBOLD">
      {item.patient}
    </Typography>
    <Typography>{item.reason}</Typography>
    <Typography>{item.day}</Typography>
    <Typography>{item.amount} XAF</Typography>
  </View>
);

/**
 * The order counts: the Table samples take the first three columns and pass no `toRow`, so
 * "badge", which isn't a field of a visit, has to stay behind them.
 */
const FIELDS: TableField[] = [
  { key: "patient", label: "Patient", orderBy: "patient" },
  {
    key: "reason",
    label: "Reason",
    filter: REASONS.map((reason) => ({ value: reason, label: reason })),
  },
  { key: "day", label: "Day", orderBy: "day", width: 130 },
  { key: "amount", label: "Amount", format: "XAF", orderBy: "amount", right: true, width: 130 },
  { key: "badge", label: "Status", centered: true, width: 130 },
];

/**
 * Supplies just the cell for the "badge" column; the other columns are named after fields of the
 * visit.
 */
const toRow = ({ status }: Visit) => ({
  badge: <Badge type="bulk" status={STATUS_COLORS[status]} value={STATUSES[status]} />,
});

/**
 * All compare upwards. Days are year-month-day text, so text order is date order. Names compare as
 * text too, which puts "Aïcha Ngono 113" before "Aïcha Ngono 57".
 */
const SORT_OPTIONS: ListSortOption<Visit>[] = [
  { key: "name", label: "name", compare: (a, b) => a.patient.localeCompare(b.patient) },
  { key: "date", label: "date", compare: (a, b) => a.day.localeCompare(b.day) },
  { key: "amount", label: "amount", compare: (a, b) => a.amount - b.amount },
];

/**
 * Each component that calls this has its own choices. All statuses are chosen at first and no
 * reason is, yet both let every visit through, since the two predicates treat an empty choice
 * differently.
 */
function useFilters() {
  const [statuses, setStatuses] = useState(Object.keys(STATUSES));
  const [reasons, setReasons] = useState<string[]>([]);
  const [range, setRange] = useState<DateRange>({});
  const filters: ListFilterOption<Visit>[] = [
    {
      label: "Status",
      options: STATUSES,
      value: statuses,
      onChange: setStatuses,
      // With no status left chosen, this matches no visit.
      fn: ({ status }) => statuses.includes(status),
    },
  ];
  const more: ListMoreFilter<Visit>[] = [
    {
      type: "tag",
      label: "Reason",
      options: Object.fromEntries(REASONS.map((reason) => [reason, reason])),
      value: reasons,
      onChange: setReasons,
      // An empty choice means no restriction here.
      fn: ({ reason }) => reasons.length === 0 || reasons.includes(reason),
    },
    {
      type: "date",
      label: "Day",
      value: range,
      onChange: setRange,
      // Compares text, which works as long as the bounds are written year-month-day like `day`.
      // Both ends are included and a missing one is open: a start of 2026-01-05 with no end drops
      // visit-3 and keeps visit-4 onwards within the year.
      fn: ({ day }) => (!range.start || day >= range.start) && (!range.end || day <= range.end),
    },
  ];
  return { filters, more };
}

function Screen({ data = MANY }: { data?: Visit[] }) {
  // Keeps the last visit opened, so that the line under the list shows that `onDetail` fired.
  const [pressed, setPressed] = useState<Visit>();
  return (
    <>
      <ListWrapper
        {...useFilters()}
        id="visits"
        data={data}
        CardComponent={VisitCard}
        searchedTexts={visitTexts}
        fields={FIELDS}
        tableMapFn={toRow}
        rowPress
        onDetail={setPressed}
        sortOptions={SORT_OPTIONS}
        searchable
        contextualSearch
        itemLabel="visits"
        onAdd={() => undefined}
      />
      {pressed && <Typography size="sm">Opened: {pressed.patient}</Typography>}
    </>
  );
}

/**
 * `split` is passed on even when left out: `undefined` leaves the choice to the wrapper, which
 * isn't the same as `false`.
 */
function MasterDetail({ split }: { split?: boolean }) {
  return (
    <View style={styles.window}>
      <MasterDetailWrapper
        {...useFilters()}
        data={MANY}
        CardComponent={VisitCard}
        searchedTexts={visitTexts}
        DetailComponent={VisitDetail}
        sortOptions={SORT_OPTIONS}
        onAdd={() => undefined}
        split={split}
      />
    </View>
  );
}

function Pages({ count }: { count: number }) {
  const [page, setPage] = useState(0);
  return <Pagination page={page} pageCount={count} onChange={setPage} />;
}

/**
 * Eight first names meet seven surnames, so the last doctor wraps round to the first surname. Odd
 * positions get Cardiology, even ones Paediatrics. `as const` keeps the icon's type as "user"
 * instead of any string.
 */
const DOCTORS = FIRST_NAMES.map((name, index) => ({
  id: name,
  title: `Dr ${name} ${LAST_NAMES[index % 7]}`,
  subtitle: index % 2 ? "Cardiology" : "Paediatrics",
  icon: "user" as const,
}));

function Selectable() {
  // The hook runs on every render, before the early return, so the order of hooks stays the same
  // when the window changes size.
  if (!useWindowSize().isLarge) return <Typography>For wide windows alone</Typography>;
  return (
    <View style={styles.window}>
      <SelectableList
        data={MANY.slice(0, 30)}
        CardComponent={VisitCard}
        searchedTexts={visitTexts}
        DetailComponent={VisitDetail}
      />
    </View>
  );
}

/**
 * Holds only the search text; the filters come from outside and may be absent.
 */
function Search(filters: Pick<ListFilterProps, "filters" | "more">) {
  const [search, setSearch] = useState("");
  return <ListFilter {...filters} search={search} setSearch={setSearch} />;
}

/**
 * The state "with filters" calls `useFilters` in its own arrow function, so it has to run inside a
 * React render and can't be called ahead of one.
 */
export const samples: Sample[] = [
  {
    name: "ListWrapper",
    about: "The body of a list screen: a table on a wide window, cards on a narrow one.",
    wide: true,
    states: {
      "5,000 rows": () => <Screen />,
      empty: () => (
        <ListWrapper
          id="none"
          data={[]}
          CardComponent={VisitCard}
          searchedTexts={visitTexts}
          fields={FIELDS}
          onAdd={() => undefined}
          contextualSearch
        />
      ),
      "from the server": () => (
        <ListWrapper
          id="answer"
          data={FEW}
          CardComponent={VisitCard}
          searchedTexts={visitTexts}
          fields={FIELDS}
          tableMapFn={toRow}
          contextualSearch
          serverMode
          loading
          overflow
          total={340}
          itemLabel="visits"
        />
      ),
    },
  },
  {
    name: "MasterDetailWrapper",
    about: "Opens a record beside its list or, without the room, in a dialog.",
    wide: true,
    states: {
      "by the window": () => <MasterDetail />,
      "never split": () => <MasterDetail split={false} />,
    },
  },
  {
    name: "List",
    wide: true,
    states: {
      "with choices": () => (
        <List
          data={FEW.slice(0, 3)}
          CardComponent={VisitCard}
          searchedTexts={visitTexts}
          filterButton={{ options: STATUSES, value: "planned", onChange: () => undefined }}
        />
      ),
      empty: () => (
        <List data={[]} CardComponent={VisitCard} searchedTexts={visitTexts} onAdd={() => undefined} />
      ),
    },
  },
  {
    name: "Table",
    wide: true,
    states: {
      "sorts and filters": () => <Table data={FEW} fields={FIELDS.slice(0, 3)} scrollEnabled={false} />,
      headerless: () => (
        <Table headerless data={FEW.slice(0, 3)} fields={FIELDS.slice(0, 3)} scrollEnabled={false} />
      ),
    },
  },
  {
    name: "ListFilter",
    about: "The search field of a list and the way to its filters.",
    states: { search: () => <Search />, "with filters": () => <Search {...useFilters()} /> },
  },
  {
    name: "SelectableList",
    about: "Cards beside the detail of the selected one.",
    wide: true,
    states: {
      visits: () => <Selectable />,
    },
  },
  {
    name: "SelectableListMultiple",
    states: {
      "to tick": () => (
        <View style={styles.window}>
          <SelectableListMultiple
            id="doctors"
            data={DOCTORS}
            onChange={() => undefined}
            searchable
            style={styles.filling}
          />
        </View>
      ),
    },
  },
  { name: "Pagination", states: { few: () => <Pages count={3} />, many: () => <Pages count={40} /> } },
];

/**
 * Stands below the functions that use it, which works because they read it only when rendering,
 * after the module has loaded; a use at the top level above would throw. `window` gives a list a
 * bounded height, which `filling` then takes up.
 */
const styles = StyleSheet.create({
  detail: { gap: 8 },
  window: { height: 560 },
  filling: { flex: 1 },
});
