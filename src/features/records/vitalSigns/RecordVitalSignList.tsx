/*
 * Lets the user pick a kind of vital sign and shows its readings as a chart and a table, side by
 * side on a large window. The kinds come from the code system, the tenant's settings and the data
 * itself. The user's choice is kept together with the data it was made among, which decides how
 * long it holds.
 */
import type { Observation } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Placeholder } from "#/components/foundation/Placeholder";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Table, type TableRowProps } from "#/components/lists/Table";
import { FilterButton } from "#/components/pickers/FilterButton";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { formatObservationValue } from "#/fhir/observationReading";
import { byObserved, observedAt } from "#/fhir/observationTime";
import { VitalSignChart } from "./VitalSignChart";
import {
  orderedKinds,
  readingsOf,
  readingsWithCourse,
  vitalSignOptions,
  vitalSignWithData,
} from "./vitalSignKinds";

/** The readings of one kind of vital sign at a time, as a curve and as a table. */
export function RecordVitalSignList({ data = [] }: { data?: readonly Observation[] }) {
  const { isLarge } = useWindowSize();
  const { extraSettings } = useConfig();
  const { options } = useCodeSystem("observation-vitalsignresult");
  const optionsOf = useLocalized(vitalSignOptions);
  // The data takes part, so that a kind the code system lacks can be chosen too; it comes after
  // the others.
  const kinds = optionsOf(orderedKinds(options, extraSettings?.vitalSigns), data);
  // A kind without readings can be looked at, until there are others.
  const [choice, setChoice] = useState<{ among: readonly Observation[]; code: string }>();
  // The arrays are compared by identity. With the same data the choice stands, even without
  // readings. With new data it stands only if that has a reading of the kind, else the first kind
  // with one is taken. Before any choice, kinds read more than once go first: one pulse and two
  // weights open on the weight.
  const chosen =
    choice?.among === data
      ? choice.code
      : vitalSignWithData(kinds, choice ? data : readingsWithCourse(data), choice?.code);
  // Stands below the hooks, as React needs the same ones in each render.
  if (data.length === 0) return <NoReadings />;

  // `sort` works in place, so the caller's array is copied first; `readingsOf` already returns a
  // new one. With no kind found, all readings are shown.
  const readings = (chosen ? readingsOf(chosen, data) : [...data]).sort(byObserved);
  return (
    <View style={styles.view}>
      <FilterButton
        id="record-vitalsignlist-kinds"
        options={kinds}
        value={chosen}
        onChange={(code) => setChoice({ among: data, code })}
      />
      {readings.length === 0 ? (
        <NoReadings />
      ) : (
        <View style={isLarge ? styles.sideBySide : styles.view}>
          <View style={isLarge && styles.half}>
            <VitalSignChart title={kinds[chosen] ?? ""} readings={readings} />
          </View>
          <View style={isLarge && styles.half}>
            <Readings readings={readings} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * Stands for a record without vital signs as well as for a chosen kind without readings. In the
 * second case the filter button stays above it, so that another kind can be picked.
 */
const NoReadings = () => (
  <Placeholder size="lg" bordered icons={["vital-sign"]} text="no_vital_signs" style={styles.filling} />
);

/**
 * Dates and values are made into text here, so a row gets nothing but strings.
 */
function Readings({ readings }: { readings: readonly Observation[] }) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const valueText = useLocalized(formatObservationValue);
  return (
    <Table
      scrollEnabled={false}
      data={readings.map((reading) => ({
        date: dateText(observedAt(reading), "L"),
        value: valueText(reading),
      }))}
      RowComponent={Reading}
      fields={[
        { key: "date", label: t("feature_record.record_vital_sign_list.date"), centered: true, minWidth: 0 },
        {
          key: "value",
          label: t("feature_record.record_vital_sign_list.value"),
          centered: true,
          minWidth: 0,
        },
      ]}
    />
  );
}

/** On a zoomed phone the value stands below its date, as a number must not be cut. */
const Reading = ({ item: { date, value } }: TableRowProps<Record<"date" | "value", string>>) => (
  <View style={styles.reading}>
    {Object.entries({ date, value }).map(([name, text]) => (
      <View key={name} role="cell" style={styles.cell}>
        <Typography align="center">{text}</Typography>
      </View>
    ))}
  </View>
);

/**
 * A row puts its two cells side by side from 220 plus the gap upwards; in less width the second
 * one wraps below the first.
 */
const styles = StyleSheet.create({
  filling: { flexGrow: 1 },
  view: { gap: space.xl },
  sideBySide: { flexDirection: "row", alignItems: "flex-start", gap: space.xl },
  half: { flex: 1 },
  reading: { flex: 1, flexDirection: "row", flexWrap: "wrap", columnGap: space.md },
  cell: { flexGrow: 1, flexBasis: 110 },
});
