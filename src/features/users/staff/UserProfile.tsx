/*
 * Draws the page on which a signed-in member of staff sees and edits their own data: a header over
 * tabs, of which the doctor's profile and the assistants appear for clinical staff alone. The
 * practitioner and role come from useOwnPost, and a skeleton stands in for the whole page until
 * that hook stops loading. A save goes out through onSave and, unless it is refused, into the
 * hook's state through keep, from where the doctor's tab is drawn again.
 */
import type { Practitioner } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { DoctorProfile } from "#/components/organization/doctor/DoctorProfile";
import type { SaveDoctor } from "#/components/organization/doctor/useProfileSave";
import { Tabs } from "#/components/tabs/Tabs";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { UserNotification } from "#/features/account/UserNotification";
import { DoctorAssistantForm } from "../assistants/DoctorAssistantForm";
import { UserDetailHeader } from "../UserDetailHeader";
import type { UserRecord } from "../userRecord";
import { Credential } from "./Credential";
import { useOwnPost } from "./useOwnPost";

interface UserProfileProps {
  /** The signed-in user. */
  user: UserRecord;
  /** Stores the changed practitioner. */
  onSave: SaveDoctor;
  /** Whom a doctor can choose from. */
  assistants?: readonly UserRecord[];
  /** Stores an assistant whose rights have changed. */
  onAssistantUpdate?: (assistant: UserRecord) => unknown;
  /** Off for staff who treat nobody. */
  clinical?: boolean;
}

/** The own page of a member of staff. */
export function UserProfile({
  user,
  onSave,
  assistants = [],
  onAssistantUpdate,
  clinical = true,
}: UserProfileProps) {
  const { t } = useTranslation();
  const { isDarkMode } = useConfig();
  const { setTheme } = useClient();
  // This one goes on following the window: it moves the columns and the theme button, while the
  // choice of who scrolls stays as it was at the first render.
  const { isLarge } = useWindowSize();
  // Settled once: a turned device must keep what is typed in the page.
  const [isOneScroll] = useState(isLarge);
  // With clinical off the hook starts as loaded and reads nothing. It also stops loading when its
  // patience runs out, so practitioner or role can still be missing below, and the doctor's tab
  // has a skeleton of its own for that.
  const { practitioner, role, isLoading, keep } = useOwnPost(clinical);
  // Stays below the last hook, because a return before one would change the number of hooks
  // between two renders.
  if (isLoading) return <SkeletonDetail />;

  // Only an answer of exactly false counts as a refusal; undefined is taken as saved. If onSave
  // rejects, keep isn't reached and the error goes on to the caller, as does the answer otherwise.
  async function save(changed: Practitioner) {
    const answer = await onSave(changed);
    if (answer !== false) keep(changed);
    return answer;
  }

  // Where clinical is false, the spread in items adds no keys, so those two tabs don't exist at
  // all.
  return (
    <Container detail={isOneScroll} id="user-userprofile-container" style={styles.page}>
      <UserDetailHeader user={user} />
      {!isLarge && (
        <Button
          id="featureuser-patientprofile-theme"
          type="clear"
          color="secondary"
          title={t("feature_user.user_profile.switch_theme")}
          icon={isDarkMode ? "light" : "dark"}
          iconRight
          onPress={() => setTheme(isDarkMode ? "light" : "dark")}
        />
      )}
      <Tabs
        keepsPages
        id="featureuser-userprofile-tabs"
        scrollEnabled={!isOneScroll}
        items={{
          profile: (
            <View style={[styles.page, isLarge && styles.sideBySide]}>
              <View style={isLarge && styles.half}>
                <Credential user={user} />
              </View>
              <View style={isLarge && styles.half}>
                <UserNotification />
              </View>
            </View>
          ),
          ...(clinical && {
            doctor_profile:
              practitioner && role ? (
                <DoctorProfile doctor={practitioner} roles={[role]} onSave={save} />
              ) : (
                <SkeletonDetail />
              ),
            assistant: (
              <View style={isLarge && styles.centred}>
                <DoctorAssistantForm
                  user={user}
                  assistants={assistants}
                  onAssistantUpdate={onAssistantUpdate}
                />
              </View>
            ),
          }),
        }}
      />
    </Container>
  );
}

/**
 * A minWidth of 0 lets a half shrink below the width of its content, so that long text can't push
 * the other column aside.
 */
const styles = StyleSheet.create({
  page: { gap: space.xl },
  sideBySide: { flexDirection: "row", alignItems: "flex-start" },
  half: { flex: 1, minWidth: 0 },
  centred: { width: "100%", maxWidth: 800, alignSelf: "center" },
});
