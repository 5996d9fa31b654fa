/*
 * Shows a member of staff as a tile: a square avatar, the name, up to three lines of details and
 * the roles. Everything is derived from item on each render, by the helpers of staffRecord and by
 * RoleBadges. The only state is the width that Avatar measures for itself, from which it sizes its
 * letters or icon.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { UserProfile } from "#/fhir/userProfile";
import { Icon } from "#/icons/Icon";
import { RoleBadges } from "./RoleBadges";
import { staffRecord, userInitials, userName } from "./staffRecord";

interface StaffProps {
  id: string;
  /**
   * While it is missing the tile still renders, but it can't be pressed, so onDetail is never
   * called without a user.
   */
  item?: UserProfile;
  onDetail: (user: UserProfile) => void;
}

/** A member of staff as a tile. */
export function Staff({ id, item, onDetail }: StaffProps) {
  const recordOf = useLocalized(staffRecord);
  const { department, specialty, orderNumber } = recordOf(item);

  // The details fall back to null instead of being joined with &&, because an empty string would
  // then become a child of the card, and React Native takes strings only inside a text element.
  return (
    <Card id={id} onPress={item && (() => onDetail(item))} style={styles.tile}>
      <Avatar user={item} />
      <Typography size="lg" family="SEMIBOLD" align="center" numberOfLines={2} style={styles.name}>
        {userName(item)}
      </Typography>
      {department ? <Line text={department} /> : null}
      {specialty ? <Line text={specialty} /> : null}
      {orderNumber ? (
        <Typography color="grey5" align="center" numberOfLines={2}>
          {orderNumber}
        </Typography>
      ) : null}
      <View style={styles.roles}>
        <RoleBadges id={`${id}-role`} user={item} align="center" />
      </View>
    </Card>
  );
}

const Line = ({ text }: { text: string }) => (
  <Typography align="center" numberOfLines={2}>
    {text}
  </Typography>
);

/**
 * Shows initials, or a user icon when userInitials finds none. The name stands below as text, so a
 * screen reader misses nothing by skipping the avatar.
 */
function Avatar({ user }: { user?: UserProfile }) {
  const { getColor } = useConfig();
  // Zero until the first layout, after which onLayout brings the real width and the content is
  // drawn again. At the full 200 the letters get a font size of 0.32 * 200 = 64, and they shrink
  // along with a narrower tile.
  const [width, setWidth] = useState(0);
  const letters = userInitials(user);
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.avatar, { backgroundColor: tint(getColor("primary"), "20") }]}
    >
      {letters ? (
        <Typography family="SEMIBOLD" color="primary" style={{ fontSize: 0.32 * width }}>
          {letters}
        </Typography>
      ) : (
        <Icon name="user-circle" size={width} color={getColor("primary")} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as its neighbours in a row.
  tile: { flexGrow: 1 },
  avatar: {
    width: "100%",
    maxWidth: 200,
    alignSelf: "center",
    aspectRatio: 1,
    borderRadius: 8,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
  name: { marginTop: space.md },
  roles: { marginTop: space.sm },
});
