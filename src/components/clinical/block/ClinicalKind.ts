import type { CodeableConcept, Coding, Encounter, FhirResource, Reference } from "fhir/r4";
import type { TFunction } from "i18next";
import type { ComponentType, ReactNode } from "react";
import type { ThemeColorKey } from "#/core/tenant";
import type { OptionsMap } from "#/fhir/display";
import type { IconName } from "#/icons/Icon";
import type { RecordCardProps } from "./useRecordCard";

/** The codes of a picker, as `useCodeSystem` gives them. */
export interface Codes {
  options: OptionsMap;
  contains: readonly Coding[];
  groups?: Record<string, string>;
  /** Takes a term that the user typed. */
  onAdd?: (coding: Coding) => unknown;
}

/** What a new record is made from. */
export interface NewRecord<Item, Options> {
  code: string;
  label: string;
  /** The picked code as a coded field holds it. */
  concept: CodeableConcept;
  codes: Codes;
  now: string;
  subject: Reference;
  encounter?: Reference;
  /** The consultation's doctors. */
  doctors?: Reference[];
  /** The records that stand there already. */
  list: readonly Item[];
  diagnosis: boolean;
  consultation?: Encounter;
  options?: Options;
  t: TFunction;
}

export interface ItemGroup<Item> {
  key: string;
  /** Among the groups. */
  position: number;
  label: string;
  items: Item[];
  latest: Item;
}

interface GroupTools {
  t: TFunction;
  timeFromNow: (date?: string) => string | undefined;
  shortDate: (date?: string) => string;
}

/** How the compact mode gathers the records of a list under one card for each code. */
export interface Grouping<Item> {
  /** Gives no key for a record that stands in the whole list only. */
  conceptsOf: (item: Item) => readonly (CodeableConcept | undefined)[];
  keyOf?: (concept?: CodeableConcept) => string;
  /** Tells which record of a group is the latest. */
  dateOf?: (item: Item) => string | undefined;
  subtitle: (group: ItemGroup<Item>, tools: GroupTools) => ReactNode;
  badge?: (group: ItemGroup<Item>, tools: GroupTools) => string | number | undefined;
  /** Where the badge tells of nothing to look out for. */
  badgeColor?: (group: ItemGroup<Item>) => ThemeColorKey;
  /** Names the dialog of a group as the block, whatever the host calls it. */
  hasOwnTitle?: boolean;
  /** The records also tell in the dialogs whether they count as diagnoses. */
  hasDiagnosis?: boolean;
  /** Of the sign for an empty list. */
  icon: IconName;
  /** Several blocks of this kind stand on one screen. */
  isRepeated?: boolean;
  /** Text keys. */
  filter: { label: string; placeholder: string };
}

/** All that one kind of clinical block has for itself. The rest is in `ClinicalBlock`. */
export interface ClinicalKind<Item extends FhirResource, Options = unknown> {
  /** Root of the element ids. */
  stem: string;
  /** Text key. */
  title: string;
  Card: ComponentType<RecordCardProps<Item, Options>>;
  /** The picker that adds a record; `placeholder` is a text key. */
  adding: { id: (count: number) => string; placeholder: string };
  create: (added: NewRecord<Item, Options>) => Item;
  /** Without it the block has no compact mode. */
  grouping?: Grouping<Item>;
  /** New records go to the host without an id. */
  hostGivesId?: boolean;
  /** Draws nothing while there is nothing to read. */
  hidesWhenEmpty?: boolean;
  /** Text keys; without them a failure shows no message. */
  failures?: { add?: string; delete?: string };
}
