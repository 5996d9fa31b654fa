/*
 * Draws a circle with the user's initials, or a question mark where there are none, in the theme's
 * colours. Radius and text scale with size: 28 gives a radius of 14 and a font size of 11.2. It is
 * hidden from screen readers, which get the name beside it.
 */
import { View } from "react-native";
import { Typography } from "#/components/foundation/Typography";
import { userInitials } from "#/components/organization/staffRecord";
import { useConfig } from "#/core/hooks/useConfig";
import type { UserRecord } from "../userRecord";

interface InitialsProps {
  user: UserRecord;
  size?: number;
}

/** A small stand-in for the user's picture, beside their name. */
export function Initials({ user, size = 28 }: InitialsProps) {
  const { theme } = useConfig();
  return (
    <View
      aria-hidden
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        borderWidth: 0.5,
        borderColor: theme.divider,
        backgroundColor: theme.grey0,
        alignItems: "center",
        justifyContent: "center",
      }}
    >
      <Typography family="SEMIBOLD" style={{ fontSize: 0.4 * size }}>
        {userInitials(user) || "?"}
      </Typography>
    </View>
  );
}
