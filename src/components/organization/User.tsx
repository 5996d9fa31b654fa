/*
 * Draws a user as an item card titled with their name, adding role badges and an active badge
 * unless `staff` is set.
 */
import { StyleSheet, View } from "react-native";
import { ActiveBadge } from "#/components/cards/ActiveBadge";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { getExtension } from "#/fhir/extensions";
import type { UserProfile } from "#/fhir/userProfile";
import { RoleBadges } from "./RoleBadges";
import { userName } from "./staffRecord";

type UserProps = ResourceCardProps<UserProfile> & {
  /** Leaves out roles and status. */
  staff?: boolean;
};

/**
 * `value` is taken out here so that it isn't passed on to ItemCard with the other card props.
 */
export function User({ item, staff = false, value: _value, ...card }: UserProps) {
  // With `staff` this is false, and spreading false adds no props at all.
  const account = !staff && {
    subtitle: (
      <View style={styles.roles}>
        <RoleBadges id={`user-${item?.id}-badge`} user={item} />
      </View>
    ),
    addon: (
      <ActiveBadge id={`user-${item?.id}-status`} isActive={getExtension(item, "active")?.valueBoolean} />
    ),
  };
  // Order matters: the item's id and the account parts come after the card props and win over the
  // same props from a caller.
  return <ItemCard {...card} id={item?.id} icon="user-circle" title={userName(item)} {...account} />;
}

const styles = StyleSheet.create({
  roles: { alignSelf: "stretch", marginTop: space.sm },
});
