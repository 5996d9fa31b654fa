/*
 * Draws the readings of one kind as a labelled curve, or as a small card if only one can be drawn.
 * `drawnReadings` makes them numbers in one unit, oldest first, `pointsOf` places them in the
 * frame and `pathThrough` joins them. The frame's size is known only after the layout, so the
 * labels are rendered first and the curve follows when `measure` has stored the size.
 */
import type { Observation } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { inkOn } from "#/components/foundation/readable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { READ } from "#/components/foundation/typeScale";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import { formatDecimal, formatMeasured } from "#/fhir/numbers";
import { Circle, Path, Svg } from "#/platform/svg";
import { axisOf, pathThrough, pointsOf, type Reading } from "./curve";
import { drawnReadings } from "./drawnReadings";

interface VitalSignChartProps {
  title: string;
  /** Of one kind, newest first. */
  readings: readonly Observation[];
}

/**
 * The radius of a dot and also the curve's inset, so that a dot at the highest value or the
 * earliest time isn't cut off at the edge.
 */
const DOT = 6;

/** How a vital sign has changed. */
export function VitalSignChart({ title, readings }: VitalSignChartProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const dateText = useLocalized(formatDate);
  const valueText = useLocalized(formatMeasured);
  const axisText = useLocalized(formatDecimal);
  const [size, setSize] = useState({ width: 0, height: 0 });
  // `drawn` can be shorter than `readings`, as those without a number, a date or a unit that
  // converts are left out. The cases below therefore go by `drawn`.
  const { drawn, unit } = useLocalized(drawnReadings)(readings);
  if (drawn.length === 0) return null;
  if (drawn.length === 1) {
    const [{ time, value }] = drawn;
    return (
      <SingleReading
        title={title}
        value={`${valueText(value)} ${unit}`}
        date={dateText(new Date(time).toISOString(), "L")}
      />
    );
  }

  const ground = getColor("secondary");
  const ink = inkOn(ground);
  // `pointsOf` uses the same axis, so labels and curve agree. `high` is above `low` even for equal
  // values, which keeps the three labels and their keys apart. A range below 1 asks for two
  // decimals: halfway between 36.5 and 36.8 lies 36.65.
  const { low, high } = axisOf(drawn);
  const dayOf = ({ time }: Reading) => dateText(new Date(time).toISOString(), "L");
  // There are at least two readings here. If the first and the last have the same time, the points
  // stand in the middle of the width, and a single date is centred below them.
  const [first, last] = [drawn[0], drawn[drawn.length - 1]];
  // Before the layout the size is 0 and these points mean nothing; the `Svg` waits for a width.
  const points = pointsOf(drawn, { ...size, inset: DOT });
  const label = { size: "sm", style: { color: ink, fontSize: 14 } } as const;

  // The `Svg` is positioned absolutely, so drawing it doesn't change the size measured here and
  // set off another round.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout);

  // A screen reader can't follow the curve, so the label gives the first and last value with their
  // dates. `trim` takes away the space that an empty unit leaves.
  return (
    <View
      role="img"
      aria-label={t("feature_record.record_vital_sign_list.chart", {
        title,
        first: `${valueText(first.value)} ${unit}`.trim(),
        firstDate: dayOf(first),
        last: `${valueText(last.value)} ${unit}`.trim(),
        lastDate: dayOf(last),
      })}
      style={[styles.chart, { backgroundColor: ground, height: isLarge ? 400 : 250 }]}
    >
      <Typography family="SEMIBOLD" {...label}>
        {[title, unit && `(${unit})`].filter(Boolean).join(" ")}
      </Typography>
      <View style={styles.plot}>
        <View style={styles.axis}>
          {[high, (low + high) / 2, low].map((value) => (
            <Typography key={value} align="right" {...label}>
              {axisText(value, high - low < 1 ? 2 : 1)}
            </Typography>
          ))}
        </View>
        <View style={styles.curve} onLayout={measure}>
          {size.width > 0 && (
            <Svg width={size.width} height={size.height} style={StyleSheet.absoluteFill}>
              <Path d={pathThrough(points)} stroke={ink} strokeWidth={2} fill="none" />
              {points.map(({ x, y }) => (
                <Circle key={`${x} ${y}`} cx={x} cy={y} r={DOT} fill={ink} />
              ))}
            </Svg>
          )}
        </View>
      </View>
      <View style={[styles.days, first.time === last.time && styles.singleDay]}>
        {(first.time === last.time ? [first] : [first, last]).map((reading) => (
          <Typography key={reading.time} {...label}>
            {dayOf(reading)}
          </Typography>
        ))}
      </View>
    </View>
  );
}

interface SingleReadingProps {
  title: string;
  value: string;
  date: string;
}

/** One value has no course to draw. */
function SingleReading({ title, value, date }: SingleReadingProps) {
  const config = useConfig();
  const quiet = [READ.label, { color: hintColor(config) }];
  return (
    <View style={[styles.single, { borderColor: config.theme.divider }]}>
      <Typography style={quiet}>{title}</Typography>
      <Typography style={styles.value}>{value.trim()}</Typography>
      <Typography style={quiet}>{date}</Typography>
    </View>
  );
}

/**
 * The chart has a fixed height. `plot` takes what the title and the dates leave of it, and `curve`
 * the width beside the axis; this is the frame that gets measured.
 */
const styles = StyleSheet.create({
  single: { borderWidth: 0.5, borderRadius: 12, padding: space.lg, gap: space.sm },
  value: { fontFamily: "SEMIBOLD", fontSize: 32, lineHeight: 40 },
  chart: { borderRadius: 12, padding: space.lg, gap: space.md },
  plot: { flex: 1, flexDirection: "row", gap: space.md },
  axis: { justifyContent: "space-between" },
  curve: { flex: 1 },
  days: { flexDirection: "row", justifyContent: "space-between" },
  singleDay: { justifyContent: "center" },
});
