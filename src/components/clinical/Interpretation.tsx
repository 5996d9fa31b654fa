/*
 * Shows the meaning of a result either as a coloured badge with a sign or as plain text. The code
 * is looked up in FINDINGS: a code found there gives the badge its colour and sign, and anything
 * else is drawn as ordinary text. Other components can ask isNotable beforehand whether a code
 * would get a badge.
 */
import { View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Typography } from "#/components/foundation/Typography";
import { READ } from "#/components/foundation/typeScale";
import { spokenWith, UnseenLabel } from "#/components/foundation/unseenLabel";
import type { ThemeColorKey } from "#/core/tenant";
import { ownEntry } from "#/fhir/ownEntry";
import { Icon } from "#/icons/Icon";

interface Finding {
  /**
   * A colour of the theme. In the table, doubled letters such as HH and LL are errors, and their
   * single forms are warnings.
   */
  status: ThemeColorKey;
  /** A text, or where an arrow points. */
  sign: "up" | "down" | "+" | "!";
}

/** By the codes of interpretations and of results; what isn't here is as it should be. */
const FINDINGS: Record<string, Finding> = {
  LL: { status: "error", sign: "down" },
  L: { status: "warning", sign: "down" },
  H: { status: "warning", sign: "up" },
  HH: { status: "error", sign: "up" },
  A: { status: "warning", sign: "!" },
  AA: { status: "error", sign: "!" },
  R: { status: "warning", sign: "!" },
  DET: { status: "warning", sign: "+" },
  RR: { status: "warning", sign: "+" },
  POS: { status: "warning", sign: "+" },
  // Positive, reactive, detected and abnormal.
  "10828004": { status: "warning", sign: "+" },
  "11214006": { status: "warning", sign: "+" },
  "260373001": { status: "warning", sign: "+" },
  "263654008": { status: "warning", sign: "!" },
};

/**
 * Looks at own keys only, so a code such as "toString" isn't found on the prototype. "H" gives
 * true; "N" and an empty code give false.
 */
export const isNotable = (code: string) => Object.hasOwn(FINDINGS, code);

interface InterpretationProps {
  code: string;
  label: string;
  text: string;
}

/** What a result means. One that needs attention shows it by a sign as well as by its colour. */
export function Interpretation({ code, label, text }: InterpretationProps) {
  // Undefined for a code that isn't in the table, which leads to the plain text below.
  const finding = ownEntry(FINDINGS, code);
  return (
    <View>
      <UnseenLabel text={label} />
      {finding ? (
        <Badge
          type="bulk"
          status={finding.status}
          value={text}
          textStyle={SEMIBOLD}
          sign={(color) => <Sign sign={finding.sign} color={color} />}
          {...spokenWith(label, text)}
        />
      ) : (
        <Typography style={READ.plain} {...spokenWith(label, text)}>
          {text}
        </Typography>
      )}
    </View>
  );
}

/**
 * The badge passes in its colour, so that sign and text match.
 */
function Sign({ sign, color }: { sign: Finding["sign"]; color: string }) {
  if (sign === "up" || sign === "down") {
    // The icon points right and turns clockwise: 90 degrees make it point down, 270 degrees up.
    const rotate = sign === "up" ? "270deg" : "90deg";
    return <Icon name="arrow-right" size={14} color={color} style={{ transform: [{ rotate }] }} />;
  }
  // Hidden from screen readers, since the badge is already spoken with its label and text.
  return (
    <Typography aria-hidden family="SEMIBOLD" size="sm" style={{ color }}>
      {sign}
    </Typography>
  );
}

const SEMIBOLD = { fontFamily: "SEMIBOLD" };
