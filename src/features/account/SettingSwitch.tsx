import { StyleSheet } from "react-native";
import { Switch, type SwitchProps } from "#/components/inputs/Switch";

/** Takes the same room on and off, so that the switches of cards below each other stay in line. */
export const SettingSwitch = (props: SwitchProps) => <Switch {...props} style={styles.room} />;

const styles = StyleSheet.create({ room: { minWidth: 140 } });
