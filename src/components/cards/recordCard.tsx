import type { TFunction } from "i18next";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { CardSkeleton } from "#/components/foundation/Skeleton";
import { i18n } from "#/i18n/i18n";
import type { ResourceCardProps } from "./ResourceCardProps";
import { shownTexts } from "./shownTexts";

interface Circumstances {
  t: TFunction;
  /** The element id that the card's place gave it. */
  id?: string;
}

/** Whoever shows the card may add a control to it, and a subtitle where the record has none. */
type RecordCardProps<Item> = ResourceCardProps<Item> & Pick<ItemCardProps, "addon" | "subtitle">;

type RecordProps<Item> = RecordCardProps<Item> & {
  describe: (record: Partial<Item>, circumstances: Circumstances) => ItemCardProps;
  waits: boolean;
};

function RecordCard<Item extends object>({
  item,
  describe,
  waits,
  value: _value,
  ...card
}: RecordProps<Item>) {
  const { t } = useTranslation();
  if (waits && !item) return <CardSkeleton style={card.style} />;
  const id = item && "id" in item && typeof item.id === "string" ? item.id : undefined;
  return <ItemCard {...card} id={id} {...describe(item ?? {}, { t, id: card.id })} />;
}

interface Options {
  /** Shows the outline of a card until the record is there. */
  waits?: boolean;
}

type RecordCardOf<Item> = ((props: RecordCardProps<Item>) => ReactNode) & {
  /** What a search of such cards looks through. */
  texts: (record: Item) => string[];
};

/**
 * The card of one kind of record, from what it shows of it. A record that is absent shows as one without any
 * field. The card's element id is the record's own.
 */
export const recordCard = <Item extends object>(
  describe: RecordProps<Item>["describe"],
  { waits = false }: Options = {},
): RecordCardOf<Item> =>
  Object.assign(
    (props: RecordCardProps<Item>) => <RecordCard {...props} describe={describe} waits={waits} />,
    { texts: (record: Item) => shownTexts(describe(record, { t: i18n.t })) },
  );
