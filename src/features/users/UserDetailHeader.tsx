/*
 * Draws the card that names a user, with portrait, department and roles, and offers deletion if
 * the parent passes `onDelete`. Pressing the delete button only sets `isAsking`, which opens the
 * confirmation; `onDelete` itself is handed to that dialog and runs from there. The department
 * name comes from a small hook that prefers the organization in the local store over the one
 * embedded in the user's role.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { RoleBadges } from "#/components/organization/RoleBadges";
import { staffRole, userName } from "#/components/organization/staffRecord";
import { User } from "#/components/organization/User";
import { UserPortrait } from "#/components/organization/UserPortrait";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";
import { useValue } from "#/core/hooks/useValue";
import { resource$ } from "#/core/stores";
import { parseReference } from "#/fhir/references";
import type { UserRecord } from "./userRecord";

interface UserDetailHeaderProps {
  user: UserRecord;
  /** Without it the user can't be deleted here. */
  onDelete?: () => unknown;
}

/** Who a user is, on top of everything that can be read or changed about them. */
export function UserDetailHeader({ user, onDelete }: UserDetailHeaderProps) {
  const { t } = useTranslation();
  // Shared with the dialog, which gets the setter as `setShow` and so can close itself.
  const [isAsking, setIsAsking] = useState(false);
  const department = useDepartmentName(user);
  // Prefix for the ids inside the card: for a user with id 7 the button becomes
  // `user-userdetailheader-7-delete`.
  const id = `user-userdetailheader-${user.id}`;

  // The department is tested with a ternary because an empty name joined by `&&` would put a bare
  // string inside a `View`, which React Native doesn't accept outside a text element.
  return (
    <Card id={id}>
      <View style={styles.row}>
        <UserPortrait size={64} />
        <View style={styles.texts}>
          <Typography role="heading" aria-level={2} size="lg" family="SEMIBOLD">
            {userName(user)}
          </Typography>
          {department ? <Typography>{department}</Typography> : null}
          <RoleBadges id={`${id}-role`} user={user} />
        </View>
        {onDelete && (
          <Button
            id={`${id}-delete`}
            type="clear"
            icon="delete"
            removes={false}
            color="warning"
            onPress={() => setIsAsking(true)}
          />
        )}
      </View>
      {onDelete && (
        <CancelConfirmation
          show={isAsking}
          setShow={setIsAsking}
          title={t("confirm_user_delete_desc")}
          confirmTitle={t("feature_user.patient_management.delete.title")}
          onConfirm={onDelete}
        >
          <User item={user} />
        </CancelConfirmation>
      )}
    </Card>
  );
}

/** As this device knows the department, else as it came with the user. */
function useDepartmentName(user: UserRecord) {
  // A user without a staff role yields undefined here, and the lines below still run, since
  // `useValue` is a hook and must be called on every render.
  const department = staffRole(user)?.organization;
  const [, id] = parseReference(department);
  // Subscribed by id, so the header can follow the stored organization instead of the copy in the
  // user.
  const known = useValue(resource$.Organization.resource[id]);
  // The fallback applies to a missing name only. An empty stored name is kept, and the header then
  // leaves the line out.
  return known?.name ?? department?.resource?.name;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.lg },
  texts: { flex: 1, gap: space.sm },
});
