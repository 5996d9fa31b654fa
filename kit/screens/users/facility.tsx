/*
 * Manages a facility's users with a list, a page for the opened user and a form for a new one.
 * Users and operations come from useUserHost, and the whole is rendered under the facility's own
 * layout. The opened user is held by id, so an update shows at once and a removal leads back to
 * the list.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { AppLayoutContext } from "#/components/shell/layoutContext";
import { FacilityUserAdd } from "#/features/users/FacilityUserAdd";
import { FacilityUserDetail } from "#/features/users/FacilityUserDetail";
import { FacilityUserList } from "#/features/users/FacilityUserList";
import type { NewUser } from "#/features/users/newUser";
import { BackButton } from "../../page/BackButton";
import type { Screen } from "../../screen";
import { useFacilityLayout } from "./useFacilityLayout";
import { useUserHost } from "./useUserHost";

function FacilityUsers() {
  const { users, add, update, remove, accept } = useUserHost("tenant-ehr");
  const [openId, setOpenId] = useState<string>();
  const [isAdding, setIsAdding] = useState(false);
  const open = users.find(({ id }) => id === openId);

  async function create({ firstName, lastName, email, phoneNumber, roles, features, active }: NewUser) {
    // Gives one extension per code, repeating the url: two roles give two entries with the url
    // "roles", and an empty list gives none.
    const codes = (url: string, list: string[]) => list.map((valueCode) => ({ url, valueCode }));
    const extension = [
      { url: "active", valueBoolean: active },
      { url: "phone-number", valueString: phoneNumber },
      ...codes("roles", roles),
      ...codes("features", features),
    ];
    const isAdded = await add({ resourceType: "User", firstName, lastName, email, extension });
    // The form closes only after a successful add; otherwise it stays open, and the result is
    // returned to it either way.
    if (isAdded) setIsAdding(false);
    return isAdded;
  }

  // The key on the detail makes React mount it anew for another user, so no state carries over.
  return (
    <AppLayoutContext value={useFacilityLayout()}>
      {open ? (
        <View style={styles.page}>
          <BackButton list="users" onPress={() => setOpenId(undefined)} />
          <FacilityUserDetail
            key={open.id}
            user={open}
            onUpdate={update}
            onUpdatePractitioner={accept}
            onChangePassword={accept}
            onDelete={remove}
          />
        </View>
      ) : (
        <FacilityUserList data={users} onAdd={() => setIsAdding(true)} onDetail={({ id }) => setOpenId(id)} />
      )}
      <FacilityUserAdd show={isAdding} setShow={setIsAdding} onSave={create} />
    </AppLayoutContext>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

export const screen: Screen = { title: "A facility's users", tenants: ["ehr"], Component: FacilityUsers };
