import { StyleSheet } from "react-native";
import { Icon, type IconName } from "#/icons/Icon";
import { iconSize } from "./iconSizes";

/** An icon at an end of a field: one size and one ink for all. */
export const FieldIcon = ({ name }: { name: IconName }) => (
  <Icon name={name} size={iconSize.inField} style={styles.ink} />
);

/** Says that the field opens a list. */
export const ListArrow = () => (
  <Icon name="arrow-right" size={iconSize.inField} style={[styles.ink, styles.downwards]} />
);

const styles = StyleSheet.create({
  ink: { opacity: 0.6 },
  downwards: { transform: [{ rotate: "90deg" }] },
});
