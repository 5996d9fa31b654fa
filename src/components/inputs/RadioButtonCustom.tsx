/*
 * Puts a button group into a bordered box with its label above. Apart from id, which goes to the
 * box, the props pass unchanged to ButtonGroup, so selection and presses are handled as they are
 * there.
 */
import { StyleSheet, View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { ButtonGroup, type ButtonGroupProps } from "./ButtonGroup";

type RadioButtonCustomProps = ButtonGroupProps & { id?: string };

/** A labelled group of buttons in a box of its own. */
export function RadioButtonCustom({ id, ...group }: RadioButtonCustomProps) {
  const { theme, getColor } = useConfig();
  // The label is read from group and not taken out of it, so the group below still receives it
  // too.
  return (
    <View
      {...elementId(id)}
      style={[styles.box, { borderColor: theme.divider, backgroundColor: getColor("white", "black") }]}
    >
      {group.label ? (
        <Typography family="SEMIBOLD" color="primary" style={styles.label}>
          {group.label}
        </Typography>
      ) : null}
      <ButtonGroup {...group} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: "100%",
    alignItems: "center",
    gap: space.md,
    padding: space.md,
    borderWidth: 0.5,
    borderRadius: 8,
  },
  label: { alignSelf: "flex-start" },
});
