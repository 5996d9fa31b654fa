/*
 * Shows a facility's staff as a list or, once one is opened, that person's details. The users come
 * from the store that the facility's user page changes, so its edits appear here too.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { StaffDetail } from "#/features/users/staff/StaffDetail";
import { StaffList } from "#/features/users/staff/StaffList";
import { BackButton } from "../../page/BackButton";
import type { Screen } from "../../screen";
import { useUserHost } from "./useUserHost";

function StaffOfFacility() {
  const { users } = useUserHost("tenant-ehr");
  const [openId, setOpenId] = useState<string>();
  const open = users.find(({ id }) => id === openId);
  // Covers both no opened user and an id that no longer matches one.
  if (!open) return <StaffList data={users} onDetail={({ id }) => setOpenId(id)} />;
  return (
    <View style={styles.page}>
      <BackButton list="users" onPress={() => setOpenId(undefined)} />
      <StaffDetail user={open} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

export const screen: Screen = { title: "Staff", tenants: ["ehr"], Component: StaffOfFacility };
