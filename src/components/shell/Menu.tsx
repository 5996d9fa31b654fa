/*
 * Shows the account menu as a modal: a greeting, the people whose records a patient follows, the
 * sign-out button and a credit. Whether it is open is kept in the app layout, so other parts of
 * the shell can open it, and the parts in here close it through the same setter. The user profile
 * is read from the store and handed down to the greeting and the dependents. Actions that lead
 * elsewhere, to the account page or to unlocking a record, close the menu first.
 */
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { elementId } from "#/components/foundation/elementId";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { Backdrop } from "#/components/overlays/Backdrop";
import { ModalWindow } from "#/components/overlays/ModalWindow";
import { useConfig } from "#/core/hooks/useConfig";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { getExtension } from "#/fhir/extensions";
import { patientDependents } from "#/fhir/profileExtensions";
import type { UserProfile } from "#/fhir/userProfile";
import { Icon } from "#/icons/Icon";
import { Dependent } from "./Dependent";
import { useAppLayout } from "./layoutContext";
import { PoweredBy } from "./PoweredBy";
import { useSignOut } from "./useSignOut";

/**
 * Maps a gender code to the translation key of a salutation. Any other code has no entry and leads
 * to a greeting without one.
 */
const SALUTATIONS = new Map([
  ["male", "ui.app_layout.mr"],
  ["female", "ui.app_layout.mrs"],
]);

/** The user's own menu, with the people whose records they follow. */
export function Menu() {
  const { t } = useTranslation();
  const { isMenuOpen, setIsMenuOpen, isLocked } = useAppLayout();
  const signOut = useSignOut();
  const { type, getColor } = useConfig();
  // May be missing. The greeting is then left out, while the dependents section still appears for
  // a patient, with the button to add someone.
  const user = useValue(general$.userProfile);
  const close = () => setIsMenuOpen(false);

  // A lock hides the menu without resetting isMenuOpen, so a menu that was open shows again after
  // unlocking unless something closed it meanwhile.
  return (
    <ModalWindow show={isMenuOpen && !isLocked} onRequestClose={close} label={t("account")}>
      <View style={styles.layer}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          <Backdrop onPress={close} />
          <View
            {...elementId("ui-applayout-menu")}
            style={[styles.panel, { backgroundColor: getColor("white", "black") }]}
          >
            <View style={styles.column}>
              {user && <Greeting user={user} />}
              {type === "patient" && <Dependents user={user} />}
              <Button
                id="ui-applayout-logout"
                type="clear"
                color="secondary"
                icon="logout"
                title={t("logout")}
                onPress={signOut}
              />
            </View>
            <PoweredBy id="ui-applayout-poweredby" style={styles.credit} />
          </View>
        </ScrollView>
      </View>
    </ModalWindow>
  );
}

function Greeting({ user }: { user: UserProfile }) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const { navigate, setIsMenuOpen } = useAppLayout();
  // A profile without the gender extension looks up the empty string, which isn't in the map, so
  // the salutation is undefined.
  const salutation = SALUTATIONS.get(getExtension(user, "gender")?.valueCode ?? "");
  // Dropping the empty parts before joining avoids stray spaces: with neither salutation nor last
  // name, the first name stands alone.
  const name = [salutation && t(salutation), user.firstName, user.lastName].filter(Boolean).join(" ");
  return (
    <>
      <View style={[styles.avatar, { backgroundColor: tint(theme.primary ?? "", "20") }]}>
        <Icon name="user-circle" size={80} color={theme.primary} />
      </View>
      <Typography size="2xl" family="BOLD" color="primary" align="center">
        {name}
      </Typography>
      <Button
        id="ui-applayout-userprofile"
        type="clear"
        color="secondary"
        icon="export-square"
        iconRight
        title={t("ui.app_layout.user_profile.title")}
        containerStyle={styles.raised}
        onPress={() => {
          // The menu is a modal over the whole app, so it has to go for the account page to be
          // seen.
          setIsMenuOpen(false);
          navigate("/account");
        }}
      />
    </>
  );
}

function Dependents({ user }: { user?: UserProfile }) {
  const { t } = useTranslation();
  const { setIsMenuOpen, onDependentAdd, onDependentUnlock } = useAppLayout();
  // The list is derived from the profile's extensions on every render and not kept in state, so a
  // changed profile shows up without further steps.
  const dependents = patientDependents(user?.extension);

  return (
    <Section
      id="ui-applayout-section"
      size="sm"
      titleText={t("ui.app_layout.dependents")}
      style={styles.section}
      bodyStyle={styles.dependents}
    >
      {dependents.map((dependent, index) => {
        // Holds the callback itself, not a boolean, so the press handler below can call it without
        // checking again. It is falsy unless access is pending and the layout provides a way to
        // unlock.
        const canUnlock = dependent.accessStatus === "pending" && onDependentUnlock;
        return (
          <Dependent
            key={dependent.patientId}
            id={`ui-applayout-dependent-${dependent.patientId}`}
            index={index}
            item={dependent}
            {...(canUnlock
              ? {
                  // Exactly one of two sets of props is spread: a handler for a record that can be
                  // unlocked, or isPressable false for the rest, so those cards don't pretend to
                  // react.
                  onPress: () => {
                    setIsMenuOpen(false);
                    canUnlock(dependent.patientId);
                  },
                }
              : { isPressable: false })}
          />
        );
      })}
      <Button
        id="ui-applayout-dependentadd"
        color="secondary"
        icon="add-circle"
        title={t("ui.app_layout.dependent_add")}
        onPress={() => onDependentAdd?.()}
      />
    </Section>
  );
}

/**
 * The page grows to at least the full height, so a short menu still leaves the backdrop the whole
 * screen to catch presses. The negative margin of "raised" cancels the column's gap, which puts
 * the profile button directly under the name.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.75)" },
  page: { flexGrow: 1, paddingHorizontal: space.xl, paddingVertical: 60 },
  panel: {
    width: "100%",
    maxWidth: 500,
    alignSelf: "center",
    borderRadius: 8,
    padding: space.xl,
    gap: space.xxl,
  },
  column: { alignItems: "center", gap: space.md },
  avatar: { borderRadius: 40 },
  raised: { marginTop: -space.md },
  section: { alignSelf: "stretch" },
  dependents: { gap: space.md },
  credit: { alignSelf: "stretch" },
});
