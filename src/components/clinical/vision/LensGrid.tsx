/*
 * Lays out a lens prescription as a table with one column per eye, first the optical values and
 * then one row per prism base. Each cell reads its number from `lenses`, and a change builds a new
 * list from the current one and hands it to `onChange`. The grid holds no copy, so a change shows
 * once the caller passes the new list back. Without `onChange` the same table is drawn for
 * reading, with quieter labels and tighter lines.
 */
import type { VisionPrescriptionLensSpecification as Lens } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { READ } from "#/components/foundation/typeScale";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { LensCell } from "./LensCell";
import {
  BASES,
  EYES,
  type Eye,
  lensValue,
  type OpticalValue,
  prismAmount,
  withLensValue,
  withPrismAmount,
} from "./lenses";

interface Props {
  /**
   * Receives the whole list for both eyes, not just the lens that changed.
   */
  lenses: readonly Lens[];
  /** Without it the values can only be read. */
  onChange?: (lenses: Lens[]) => void;
  /**
   * A wish: the step controls appear in a large window only.
   */
  controls: boolean;
}

/**
 * These get a plus when positive in the reading view. Axis and back curve are not among them, so
 * they are shown without one.
 */
const POWERS: readonly OpticalValue[] = ["sphere", "cylinder", "add", "power"];

/** The values of both eyes side by side, the prisms below them. */
export function LensGrid({ lenses, onChange, controls }: Props) {
  const { t } = useTranslation();
  const config = useConfig();
  // A small window has no room for them beside the numbers of two eyes.
  const hasControls = useWindowSize().isLarge && controls;
  // The names serve as column heads and as part of what screen readers hear, such as "Sphere, Left
  // eye". The order of the columns comes from `EYES`, not from here.
  const eyes: Record<Eye, string> = { left: t("left_eye"), right: t("right_eye") };
  // The order of these keys is the order of the rows. The Record type demands a label for each
  // optical value, so a new one can't be left out of the table unnoticed.
  const values: Record<OpticalValue, string> = {
    sphere: t("sphere"),
    cylinder: t("cylinder"),
    axis: t("axis"),
    add: t("ui.vision_prescription_block.add"),
    power: t("power"),
    backCurve: t("back_curve"),
  };
  // Looked up by the entries of `BASES`, which also sets the order of the prism rows.
  const bases = { up: t("up"), down: t("down"), in: t("in"), out: t("out") };
  const prism = t("prism");
  // Undefined while editing, which makes `Row` fall back to its own medium weight; when reading,
  // labels step back behind the values.
  const labelStyle = onChange ? undefined : [READ.label, { color: hintColor(config) }];

  // Axis moves in whole steps of 1, the other optical values in steps of 0.05 with two decimals.
  // Prisms step by 1 but aren't bound to whole numbers, as they pass no `decimals`. A prism that
  // is missing shows 0 while editing and a dash when reading, so a reader can tell it from an
  // entered zero. "Prism" labels the first of its rows alone; the rows below name just their base.
  return (
    <View style={styles.rows}>
      <Row label="">
        {EYES.map((eye) => (
          <Typography
            key={eye}
            family="SEMIBOLD"
            align="center"
            style={[styles.title, !onChange && READ.label]}
          >
            {eyes[eye]}
          </Typography>
        ))}
      </Row>
      {(Object.keys(values) as OpticalValue[]).map((name) => (
        <View key={name} style={styles.rows}>
          <Row label={values[name]} labelStyle={labelStyle}>
            {EYES.map((eye) => (
              <LensCell
                key={eye}
                id={`ui-visionprescriptionblock-${eye}`}
                name={`${eye}[${name}]`}
                title={`${values[name]}, ${eyes[eye]}`}
                controls={hasControls}
                step={name === "axis" ? 1 : 0.05}
                decimals={name === "axis" ? 0 : 2}
                isPower={POWERS.includes(name)}
                value={lensValue(lenses, eye, name)}
                onChange={onChange && ((value) => onChange(withLensValue(lenses, eye, name, value)))}
              />
            ))}
          </Row>
          <Divider style={[styles.line, !onChange && styles.close]} />
        </View>
      ))}
      {BASES.map((base, place) => (
        <Row key={base} label={place === 0 ? prism : ""} detail={bases[base]} labelStyle={labelStyle}>
          {EYES.map((eye) => (
            <LensCell
              key={eye}
              id={`ui-visionprescriptionblock-prism-value-${eye}`}
              name="value"
              title={`${prism}, ${bases[base]}, ${eyes[eye]}`}
              controls={hasControls}
              step={1}
              value={prismAmount(lenses, eye, base) ?? (onChange ? 0 : undefined)}
              onChange={onChange && ((amount) => onChange(withPrismAmount(lenses, eye, base, amount)))}
            />
          ))}
        </Row>
      ))}
    </View>
  );
}

interface RowProps {
  label: string;
  /**
   * Stands at the far end of the label column, or wraps below the label when there is no room.
   */
  detail?: string;
  labelStyle?: StyleProp<TextStyle>;
  children: ReactNode;
}

/**
 * The label column takes 1.3 shares of the width and each cell one. The heading row uses the same
 * layout with an empty label, which keeps the eye names above their columns.
 */
const Row = ({ label, detail, labelStyle, children }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.labels}>
      <Typography family={labelStyle ? undefined : "MEDIUM"} style={labelStyle}>
        {label}
      </Typography>
      {detail && <Typography style={labelStyle}>{detail}</Typography>}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  rows: { width: "100%", gap: space.sm },
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  labels: {
    // "Puissance" is longer than any value.
    flex: 1.3,
    minWidth: 0,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: space.sm,
  },
  line: { width: "100%" },
  close: { marginVertical: 0 },
  title: { flex: 1, minWidth: 0 },
});
