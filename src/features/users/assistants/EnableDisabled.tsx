/*
 * Pairs a switch with a short text beside it, which is left out on small windows. It holds no
 * state: a press goes to `setEnabled`, and the parent has to pass the new `enabled` back.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Switch } from "#/components/inputs/Switch";
import { useWindowSize } from "#/core/hooks/useWindowSize";

interface EnableDisabledProps {
  /**
   * An explicit false counts as a value, so `defaultChecked` set to true doesn't override it.
   */
  enabled?: boolean;
  /** Holds while `enabled` is absent. */
  defaultChecked?: boolean;
  setEnabled: (enabled: boolean) => void;
  /** What a press would do, as translation keys. */
  text?: { falseText: string; trueText: string };
  /** What is switched. */
  "aria-label": string;
}

export function EnableDisabled({
  enabled,
  defaultChecked = false,
  setEnabled,
  text = { falseText: "enabled", trueText: "disabled" },
  "aria-label": label,
}: EnableDisabledProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // `falseText` belongs to the switched-on state. Given "deactivate all" as `falseText`, a switch
  // that is on therefore offers to turn everything off. The label is needed in any case, as small
  // windows show no text.
  return (
    <View style={styles.row}>
      <Switch
        id="doctorassistant-enabled"
        aria-label={label}
        checked={enabled ?? defaultChecked}
        onChange={setEnabled}
      />
      {isLarge && (
        <Typography color="primary" family="MEDIUM" style={styles.text}>
          {t((enabled ?? defaultChecked) ? text.falseText : text.trueText)}
        </Typography>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  /** Whatever it says, the switches below each other stay in line. */
  text: { minWidth: 84 },
});
