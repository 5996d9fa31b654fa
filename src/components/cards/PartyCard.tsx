import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { IconTile } from "#/components/foundation/IconTile";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import type { IconName } from "#/icons/Icon";

interface BadgeText {
  id: string;
  /** Without it there is no badge. */
  text?: string;
}

type PartyCardProps = Omit<ItemCardProps, "icon" | "title" | "subtitle" | "date" | "addon" | "children"> & {
  /** The number that the party is known by. */
  code?: BadgeText;
  kind?: BadgeText;
  /** A badge at the far end. */
  status?: ReactNode;
  picture?: IconName;
  name?: string;
  /** Further lines, below the name. */
  children?: ReactNode;
};

/** Somebody with a part in a policy or contract: badges above, the name and what else is known below. */
export const PartyCard = ({ code, kind, status, picture, name, children, ...card }: PartyCardProps) => (
  <ItemCard {...card}>
    <View style={styles.top}>
      <View style={styles.badges}>
        {code?.text ? <Badge id={code.id} type="outline" value={code.text} /> : null}
        {kind?.text ? <Badge id={kind.id} type="bulk" status="secondary" value={kind.text} /> : null}
      </View>
      {status && <View>{status}</View>}
    </View>
    <View style={styles.party}>
      {picture && <IconTile icon={picture} />}
      <View style={styles.texts}>
        {name ? <Typography family="SEMIBOLD">{name}</Typography> : null}
        {children}
      </View>
    </View>
  </ItemCard>
);

const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "flex-start", gap: space.sm },
  badges: { flex: 1, flexDirection: "row", flexWrap: "wrap", gap: space.sm },
  party: { flexDirection: "row", gap: space.md },
  texts: { flex: 1, alignSelf: "center" },
});
