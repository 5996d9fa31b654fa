/*
 * Draws a card for each code found in a list and opens the records in a full-screen dialog, either
 * one group or the whole list. Opening a group sets a filter on its key; the visible records are
 * then worked out from the current list at each render and handed to `drawBlock`, which draws
 * them. A record added in a group's dialog widens the filter by its own keys, so that it stays in
 * sight.
 */
import type { FhirResource } from "fhir/r4";
import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { timeFromNow } from "#/components/cards/recordTexts";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { Modal } from "#/components/overlays/Modal";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { conceptLabel } from "#/fhir/pickedCodings";
import type { ClinicalKind, Codes, Grouping, ItemGroup } from "./ClinicalKind";
import { GroupFilter } from "./GroupFilter";
import { groupRecords, keysOf, newestFirst } from "./groupRecords";

interface NestedBlock<Item> {
  id: string;
  titleText: undefined;
  list: Item[];
  /**
   * Left out when the whole list is open, since no filter could then hide a new record.
   */
  onCreated?: (item: Item) => void;
}

interface Props<Item extends FhirResource> {
  kind: Pick<ClinicalKind<Item, never>, "stem" | "title">;
  grouping: Grouping<Item>;
  list: Item[];
  codes: Codes;
  section: SectionProps;
  drawBlock: (nested: NestedBlock<Item>) => ReactNode;
}

/** The compact mode: a card for each code, and the records themselves in a dialog. */
export function GroupedRecords<Item extends FhirResource>(props: Props<Item>) {
  const { kind, grouping, list, codes, section, drawBlock } = props;
  const { t } = useTranslation();
  const tools = { t, timeFromNow: useLocalized(timeFromNow), shortDate: useLocalized(shortDate) };
  // A record with two concepts counts in two groups, and one whose `conceptsOf` is empty in none,
  // so the group sizes needn't add up to the length of the list.
  const groups = groupRecords(list, grouping, codes.options, useLocalized(conceptLabel));
  const [isOpen, setIsOpen] = useState(false);
  /** Nothing while the whole list is looked at. */
  const [opened, setOpened] = useState<ItemGroup<Item>>();
  const [filter, setFilter] = useState<string[]>([]);
  // In milliseconds. `newestFirst` puts records dated after this moment at the end, so each
  // opening sorts the earlier additions in by date again.
  const [openedAt, setOpenedAt] = useState(0);

  // Without a group the filter is emptied as well, or the one from the last dialog would still
  // narrow the whole list. `opened` keeps the group as it was at this moment; later only its key,
  // position and label are read, never its items.
  function open(group?: ItemGroup<Item>) {
    setOpened(group);
    setFilter(group ? [group.key] : []);
    setOpenedAt(Date.now());
    setIsOpen(true);
  }

  /** A record that the filter would hide looks as if it hadn't been added. */
  function show(created: Item) {
    // With the filter at A, a new record with the keys A and B makes it A, B. A record without
    // keys matches no filter, so the filter is dropped altogether.
    const keys = keysOf(grouping, created);
    setFilter(keys.length > 0 ? [...new Set([...filter, ...keys])] : []);
  }

  // One matching key is enough, and a record that matches by two keys still appears once.
  const visible =
    filter.length > 0
      ? list.filter((item) => keysOf(grouping, item).some((key) => filter.includes(key)))
      : list;
  // The host's title may be any node, but the dialog and the button's label need a string, so
  // anything else gives way to the kind's own title.
  const blockTitle = typeof section.titleText === "string" ? section.titleText : t(kind.title);
  // A host title equal to the kind's tells nothing new, and leaves the group's dialog to be named
  // by the group's label.
  const hostTitle = blockTitle === t(kind.title) ? undefined : blockTitle;
  const groupTitle = grouping.hasOwnTitle ? t(kind.title) : hostTitle || opened?.label;

  // `section` is spread after `addon`, so an addon from the host takes the place of the view
  // button.
  return (
    <Section
      addon={
        <Button
          id={section.id && `${section.id}-view`}
          type="clear"
          color="secondary"
          icon="export-square"
          aria-label={blockTitle}
          onPress={() => open()}
        />
      }
      {...section}
    >
      {list.length === 0 && (
        <Placeholder
          bordered
          icons={[grouping.icon]}
          text="N/A"
          id={`${grouping.isRepeated ? section.id : kind.stem}-placeholder`}
        />
      )}
      {groups.map((group) => {
        // Undefined and the number 1 draw no badge. A number such as 4 gets the status "disabled",
        // a text the colour from `badgeColor`, or "warning" without one.
        const badge = grouping.badge?.(group, tools);
        return (
          <ItemCard
            key={group.key}
            title={group.label || "N/A"}
            subtitle={grouping.subtitle(group, tools)}
            addon={
              badge !== undefined &&
              badge !== ONE && (
                <Badge
                  id={`${kind.stem}-badge-${group.position}`}
                  type="bulk"
                  status={
                    typeof badge === "number" ? "disabled" : (grouping.badgeColor?.(group) ?? "warning")
                  }
                  textStyle={BOLD}
                  value={badge}
                />
              )
            }
            onPress={() => open(group)}
          />
        );
      })}
      <Modal fullScreen show={isOpen} setShow={setIsOpen} title={opened ? groupTitle : blockTitle}>
        {opened && (
          <GroupFilter
            stem={kind.stem}
            position={opened.position}
            texts={grouping.filter}
            options={Object.fromEntries(groups.map(({ key, label }) => [key, label || "N/A"]))}
            filter={filter}
            setFilter={setFilter}
            onReset={() => setFilter([opened.key])}
            count={visible.length}
            total={list.length}
          />
        )}
        {drawBlock({
          id: opened ? `${kind.stem}-modal-${opened.position}` : `${kind.stem}-add-modal`,
          titleText: undefined,
          list: newestFirst(visible, openedAt, grouping.dateOf),
          onCreated: opened && show,
        })}
      </Modal>
    </Section>
  );
}

const shortDate = (date?: string) => formatDate(date, "L");

/** A count that tells nothing. */
const ONE = 1;

const BOLD = { fontFamily: "BOLD" };
