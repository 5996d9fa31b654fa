/*
 * Draws one calendar entry as a card: its time and appointment type on top, a status badge beside
 * them, then CalendarItemBody and, unless noAction is set, CalendarItemActions. An entry is either
 * a free slot or an appointment, and isSlot decides which way each derived value goes. The
 * callbacks for the buttons are not touched here: the rest parameter collects them and hands them
 * on to the actions unchanged.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { appointmentDisplayStatus, appointmentTypeText } from "#/fhir/appointments";
import { formatDate } from "#/fhir/dates";
import { CalendarItemActions, type CalendarItemCallbacks } from "./CalendarItemActions";
import { CalendarItemBody } from "./CalendarItemBody";
import { type CalendarEntry, entryTimeText, isLeftOut, isSlot, typeCodeOf, typeColor } from "./calendarEntry";

export type CalendarItemProps = CalendarItemCallbacks &
  Pick<ItemCardProps, "id" | "index" | "style"> & {
    item: CalendarEntry;
    onPress?: () => void;
    /** In a strip that scrolls sideways. */
    horizontalDisplay?: boolean;
    /** In an agenda: appointments of every status, of the free times only those that can still be booked. */
    seeAllType?: boolean;
    /**
     * Drops the row of buttons, whichever callbacks are given.
     */
    noAction?: boolean;
  };

/** An appointment or a free time in a facility's agenda, with what its staff can do about it. */
export function CalendarItem({
  item,
  onPress,
  horizontalDisplay = false,
  seeAllType = false,
  noAction = false,
  id,
  index,
  style,
  ...callbacks
}: CalendarItemProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const { isLarge, width } = useWindowSize();
  const timeText = useLocalized(entryTimeText);
  const dateText = useLocalized(formatDate);
  const typeText = useLocalized(appointmentTypeText);
  // Has to stay below the hooks: React needs the same hooks in the same order on each render, and
  // an entry can become left out when item or seeAllType changes.
  if (isLeftOut(item, seeAllType)) return null;

  // Stays undefined for a free slot, which keeps the type badge off its card.
  const type = isSlot(item) ? undefined : item.appointmentType;
  const code = isSlot(item) ? undefined : typeCodeOf(item);
  const status = isSlot(item) ? SLOT_BADGE : appointmentDisplayStatus(item.status);

  const time = timeText(item);
  // The start alone in the locale's short form. It is shown only where it differs from the time
  // text, so the card doesn't say the same thing twice.
  const clock = dateText(item.start, "LT");

  return (
    <ItemCard
      id={id}
      index={index}
      onPress={onPress}
      date={time}
      dateIcon="clock"
      prepend={
        <>
          {clock !== time && (
            <Typography size="sm" family="SEMIBOLD">
              {clock}
            </Typography>
          )}
          {type && (
            <Badge
              type="outline"
              status={typeColor(code)}
              value={code ? t(code, typeText(type, t)) : typeText(type, t)}
            />
          )}
        </>
      }
      addon={<Badge type="bulk" status={status.color} value={t(status.label)} />}
      style={[
        isSlot(item) && { backgroundColor: tint(getColor("secondary"), "20") },
        horizontalDisplay && [styles.inStrip, { width: isLarge ? 450 : Math.min(355, width - 4 * space.lg) }],
        style,
      ]}
    >
      <CalendarItemBody item={item} />
      {!noAction && <CalendarItemActions item={item} {...callbacks} />}
    </ItemCard>
  );
}

/**
 * Has the two fields that are read from an appointment's status, so the badge needs no case of its
 * own for slots.
 */
const SLOT_BADGE = { label: "slot", color: "secondary" } as const;

/**
 * Wins over the computed width in a narrow window: where width - 4 * space.lg gives 250, the card
 * is still 280 wide.
 */
const styles = StyleSheet.create({ inStrip: { minWidth: 280 } });
