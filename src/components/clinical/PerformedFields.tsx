/*
 * Shows when something began and ended, as two date pickers while editable and as a single line of
 * text otherwise. Both ends travel in one value, so an edit to either picker hands back the whole
 * pair. Pickers see only the day, while an end that isn't touched keeps its full stored moment.
 */
import { useTranslation } from "react-i18next";
import { FieldRow } from "#/components/foundation/FieldRow";
import { TextArea } from "#/components/inputs/TextArea";
import { DateInput } from "#/components/pickers/DateInput";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate, readDate } from "#/fhir/dates";
import { endsBeforeStart } from "#/fhir/performedTime";
import type { RecordField } from "./block/useRecordCard";

/** Dates or moments; the empty text stands for none. */
export interface Performed {
  start: string;
  end: string;
}

interface Props extends RecordField<Performed> {
  /** What the record tells instead of dates. */
  undated: string;
  idOf: (part: string) => string;
}

/**
 * Cuts the text without converting time zones, so the day stays the one that was written:
 * "2024-05-03T08:15:00Z" gives "2024-05-03". Empty text stays empty.
 */
const dayOf = (moment: string) => moment.slice(0, 10);

/** From when until when something was done. */
export function PerformedFields({ editable, value, onChange, undated, idOf }: Props) {
  const { t } = useTranslation();
  const dateText = useLocalized(shortDate);
  const { start, end } = value;
  const startLabel = t("ui.procedure_block.performed.label");
  const endLabel = t("ui.procedure_block.performed_end.label");

  if (!editable) {
    // Empty texts are dropped, so a single date stands without an arrow, and with no date at all
    // the join is empty and `undated` takes over.
    const days = [start, end].map((moment) => dateText(moment)).filter(Boolean);
    return (
      <TextArea
        bordered
        id={idOf("performed")}
        label={`${startLabel} → ${endLabel}`}
        value={days.join(" → ") || undated}
      />
    );
  }
  // With both ends on 3 May, picking 1 May as the start moves both; an end on 5 May would stay. A
  // start picked after such an end leaves it in place too, and the error on the second picker then
  // tells of it.
  return (
    <FieldRow>
      <DateInput
        bordered
        id={idOf("performed")}
        name="performed"
        label={startLabel}
        placeholder={t("ui.procedure_block.performed.placeholder")}
        stated={undated}
        value={dayOf(start)}
        // What ended on the day it began still does: a new procedure has today for both.
        onChange={(day) => onChange({ start: day, end: end && dayOf(end) === dayOf(start) ? day : end })}
      />
      <DateInput
        bordered
        id={idOf("performedend")}
        name="performed_end"
        label={endLabel}
        placeholder={t("ui.procedure_block.performed_end.placeholder")}
        minDate={readDate(dayOf(start))?.toDate()}
        value={dayOf(end)}
        onChange={(day) => onChange({ start, end: day })}
        error={endsBeforeStart(start, end) ? t("ui.procedure_block.performed_end.before_start") : undefined}
      />
    </FieldRow>
  );
}

const shortDate = (moment: string) => formatDate(dayOf(moment), "L");
