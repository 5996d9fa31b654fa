import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";

interface SettingCardProps {
  id: string;
  title: string;
  text: string;
  /** Switches the setting or leads on. */
  control: ReactNode;
  children?: ReactNode;
}

/** What a setting does on the left, its control on the right, and below what it needs while it is on. */
export const SettingCard = ({ id, title, text, control, children }: SettingCardProps) => (
  <Card id={id} bodyStyle={styles.body}>
    <View style={styles.row}>
      <View style={styles.texts}>
        <Typography family="MEDIUM">{title}</Typography>
        <Typography size="sm">{text}</Typography>
      </View>
      {control}
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  body: { gap: space.md },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.md },
  texts: { flex: 1, flexBasis: 180, gap: space.xs },
});
