/*
 * Shows opening hours as a table with one row for each of DAYS, and makes it editable when onSave
 * is given. The hours come as one flat list, from which each row picks the entries of its day. A
 * switch opens or closes the day and TimeSlotInputs works on its slots; both get the whole list
 * and onSave. No hours are held here, so the table changes once the caller passes a new list down.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Switch } from "#/components/inputs/Switch";
import { Table } from "#/components/lists/Table";
import { useLocalized } from "#/core/hooks/useLocalized";
import { fhirContext } from "#/fhir/context";
import { formatDate, readDate } from "#/fhir/dates";
import { DAYS, isOpenOn, type OperatingHoursEntry, withDayOf } from "./openingDays";
import { TimeSlotInputs } from "./TimeSlotInputs";

type OperatingHoursProps = SectionProps & {
  operatingHours?: OperatingHoursEntry[];
  /** Makes the table editable; gets the whole list after each change. */
  onSave?: (operatingHours: OperatingHoursEntry[]) => unknown;
};

/** When an organization is open, day by day. */
export function OperatingHours({ operatingHours = [], onSave, id, ...rest }: OperatingHoursProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);

  // DAYS has to begin with Sunday, because the index also makes the date whose weekday is shown: 0
  // gives 2023-01-01, a Sunday, and 6 gives 2023-01-07, a Saturday.
  const rows = DAYS.map((day, index) => {
    const entries = operatingHours.filter((entry) => isOpenOn(entry, day));
    const isOpen = entries.length > 0;
    const rowId = `${id}${index}-state`;
    // Closing passes withDayOf a callback that returns undefined for this day. Opening appends an
    // entry for this day alone, without times, which counts as open at once and can be filled in
    // afterwards.
    const toggle = () =>
      onSave?.(
        isOpen ? withDayOf(operatingHours, day, () => undefined) : [...operatingHours, { daysOfWeek: [day] }],
      );

    // The 1st of that month was a Sunday.
    const name = dateText(`2023-01-0${index + 1}`, "dddd");
    // The slot inputs appear only for an open day in an editable table; a closed day shows the
    // same text in both kinds of table.
    return {
      days: (
        <View style={styles.day}>
          {onSave && <Switch id={rowId} aria-label={name} checked={isOpen} onChange={toggle} />}
          <Typography size={onSave && "sm"} style={styles.name}>
            {name}
          </Typography>
        </View>
      ),
      slots:
        onSave && isOpen ? (
          <TimeSlotInputs id={rowId} operatingHours={operatingHours} day={day} onSave={onSave} />
        ) : (
          <TimeSlots entries={entries} />
        ),
    };
  });

  // The caller's props come after size, icon and title and can replace them, but the id is set
  // last.
  return (
    <Section size="sm" icon="clock" titleText={t("ui.operating_hours.title")} {...rest} id={id}>
      <Table
        data={rows}
        fields={[
          { key: "days", label: t("ui.operating_hours.days"), width: onSave ? 160 : 120 },
          { key: "slots", label: t("ui.operating_hours.time_slots") },
        ]}
        scrollEnabled={false}
      />
    </Section>
  );
}

function TimeSlots({ entries }: { entries: OperatingHoursEntry[] }) {
  const { t } = useTranslation();
  const timeText = useLocalized(timeOfDay);
  // Both hooks stand above the early returns, since React needs the same hooks in the same order
  // on each render.
  if (entries.length === 0) return <Typography>{t("ui.operating_hours.closed")}</Typography>;
  // One all-day entry outweighs the slots beside it, whose times are then not shown.
  if (entries.some(({ allDay }) => allDay)) return <Typography>{t("ui.operating_hours.all_day")}</Typography>;
  return (
    <View style={styles.slots}>
      {entries.map(({ openingTime, closingTime }, position) => (
        <Badge
          // biome-ignore lint/suspicious/noArrayIndexKey: time slots have no id, only a place
          key={position}
          id={`operating-hours-${openingTime}-${closingTime}`}
          value={`${timeText(openingTime)}\u00a0- ${timeText(closingTime)}`}
        />
      ))}
    </View>
  );
}

/**
 * The fixed date only completes the time to something readDate can take. "13:30:00" becomes "01:30
 * PM" in English and "13:30" in other languages; a time that is missing or can't be read becomes a
 * dash, so a slot just opened reads as two dashes.
 */
const timeOfDay = (time?: string) => {
  // On a narrow phone the line breaks between the two times, not within one.
  const pattern = fhirContext.language === "en" ? "hh:mm\u00a0A" : "HH:mm";
  return (time && readDate(`2023-01-01T${time}`)?.format(pattern)) || "—";
};

const styles = StyleSheet.create({
  day: { flexDirection: "row", alignItems: "center", gap: space.md },
  name: { flexShrink: 1, textTransform: "capitalize" },
  slots: { flexShrink: 1, flexDirection: "row", flexWrap: "wrap", gap: space.sm },
});
