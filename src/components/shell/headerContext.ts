import type { Communication } from "fhir/r4";
import { type ComponentType, createContext, useContext } from "react";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import type { ListFilterOption, ListMoreFilter } from "#/components/lists/filterRecords";
import type { SearchedTexts } from "#/components/lists/matchesSearch";
import type { FilterDefinition } from "#/fhir/filters";
import type { IconName } from "#/icons/Icon";

export interface ListHeader<Row = object> {
  type: "list";
  /** The name of the rows: a translation key or a translated text. */
  label: string;
  /** Every row of the page, before filtering. */
  data?: readonly Row[];
  filters?: ListFilterOption<Row>[];
  more?: ListMoreFilter<Row>[];
  options?: FilterDefinition[];
  /** What the search looks through. */
  searchedTexts: SearchedTexts<Row>;
}

export interface DashboardGroup<Item = object> {
  /** A translation key. */
  label: string;
  data: readonly Item[];
  CardComponent: ComponentType<ResourceCardProps<never>>;
  onDetail(item: Item): void;
}

export interface DetailMenuItem {
  /** A translation key. */
  label: string;
  icon?: IconName;
  action: () => void;
}

/** How the page on show describes itself to the header. */
export type HeaderDescriptor =
  ListHeader | { type: "dashboard"; groups: DashboardGroup[] } | { type: "detail"; more: DetailMenuItem[] };

export interface HeaderState {
  header?: HeaderDescriptor;
  setHeader: (header?: HeaderDescriptor) => void;
  /** The one search of the page. */
  search?: string;
  setSearch: (search?: string) => void;
  /** Takes the place of the title that the route gives. */
  title?: string;
  setTitle: (title?: string) => void;
  /** Notifications waiting to be shown. */
  toasts: Communication[];
  setToasts: (toasts: Communication[]) => void;
}

const withoutShell = () => console.info("There is no header to change.");

export const HeaderContext = createContext<HeaderState>({
  setHeader: withoutShell,
  setSearch: withoutShell,
  setTitle: withoutShell,
  toasts: [],
  setToasts: withoutShell,
});

export const useHeader = () => useContext(HeaderContext);
