/*
 * Draws one language as a card that acts as a radio button: flag, name and, on the chosen one, a
 * check mark. It holds no state; the parent says which card is selected and handles the press.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { Icon, type IconProps } from "#/icons/Icon";
import { useStartColors } from "./useStartColors";

interface Props {
  /** Absent for a language whose name isn't known; its flag then stands alone. */
  title?: string;
  flag: IconProps["name"];
  selected: boolean;
  onPress: () => void;
}

/** The flag leaves a margin above and below it, which the round clip mustn't show. */
const FLAG_SIZE = 72;

export function LanguageButton({ title, flag, selected, onPress }: Props) {
  const { ink, accent, onInk } = useStartColors();

  // The accent colour shows just while the card is held down. The lasting choice is told by the
  // check mark, and to screen readers by aria-checked.
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-label={title}
      onPress={onPress}
      style={({ pressed }) => [styles.card, { backgroundColor: pressed ? tint(accent, "20") : ink }]}
    >
      <View style={[styles.flag, { borderColor: tint(onInk, "30") }]}>
        <Icon name={flag} size={FLAG_SIZE} />
      </View>
      <Typography family="SEMIBOLD" style={{ color: onInk }}>
        {title}
      </Typography>
      {selected && <Icon name="check-circle" color={accent} style={styles.mark} />}
    </Pressable>
  );
}

/**
 * Inside its border the flag's circle is 38 wide, so a centred icon of 72 loses 17 on each side.
 * The automatic margin pushes the check mark to the card's far end.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.md,
    width: "100%",
    marginBottom: space.md,
    paddingHorizontal: space.xl,
    paddingVertical: space.lg,
    borderRadius: 20,
  },
  flag: {
    width: 40,
    height: 40,
    borderWidth: 1,
    borderRadius: 20,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
  mark: { marginLeft: "auto" },
});
