/*
 * Shows one staff member under a header, with the profile in the first tab and the caller's tabs
 * after it. The user that is passed in only starts the editing: useUserEdits answers with the
 * current user and an update function, which header, personal data and credentials share, so a
 * change made in one is seen by the others. The password dialog lies outside the tabs and is
 * opened from the credentials.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Tabs } from "#/components/tabs/Tabs";
import { ChangePassword } from "./ChangePassword";
import type { PasswordChange } from "./PasswordDialog";
import type { PractitionerChange } from "./Profession";
import { UserCredentials } from "./UserCredentials";
import { UserDetailHeader } from "./UserDetailHeader";
import { UserInfo } from "./UserInfo";
import type { UserRecord } from "./userRecord";
import { useUserEdits } from "./useUserEdits";

interface FacilityUserDetailProps {
  user: UserRecord;
  /** Rejects or answers false if the changed user wasn't stored. */
  onUpdate?: (user: UserRecord) => unknown;
  /** Without it specialty and year of birth can only be read. */
  onUpdatePractitioner?: (change: PractitionerChange) => unknown;
  /**
   * Without it the password dialog isn't rendered at all; the same goes for a read-only view.
   */
  onChangePassword?: (change: PasswordChange) => Promise<boolean>;
  /**
   * Receives the user as edited here, not as first passed in.
   */
  onDelete?: (user: UserRecord) => unknown;
  /** Translation key of the title → content, after the profile. */
  extraTabs?: Record<string, ReactNode>;
  /**
   * Takes deletion from the header and is passed on to both parts of the profile.
   */
  readonly?: boolean;
}

/** A member of a facility's staff, for its administrators. */
export function FacilityUserDetail({
  user: first,
  onUpdate,
  onUpdatePractitioner,
  onChangePassword,
  onDelete,
  extraTabs,
  readonly = false,
}: FacilityUserDetailProps) {
  // Kept here because the credentials open the dialog, while the dialog itself sits beside the
  // tabs.
  const [isChangingPassword, setIsChangingPassword] = useState(false);
  const { user, update } = useUserEdits(first, onUpdate);

  // The extra tabs are spread last, so they follow the profile; one with the profile's own key
  // would replace it.
  return (
    <Container detail id="featureuser-facilityuserdetail-container" style={styles.page}>
      <UserDetailHeader user={user} onDelete={readonly ? undefined : () => onDelete?.(user)} />
      {!readonly && onChangePassword && (
        <ChangePassword show={isChangingPassword} setShow={setIsChangingPassword} onSave={onChangePassword} />
      )}
      <Tabs
        keepsPages
        id="featureuser-facilityuserdetail-tabs"
        items={{
          "feature_user.facility_user_detail.user_profile.title": (
            <View style={styles.page}>
              <UserInfo
                user={user}
                update={update}
                onUpdatePractitioner={onUpdatePractitioner}
                readonly={readonly}
              />
              <UserCredentials
                user={user}
                update={update}
                onChangePassword={() => setIsChangingPassword(true)}
                readonly={readonly}
              />
            </View>
          ),
          ...extraTabs,
        }}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ page: { gap: space.xl } });
