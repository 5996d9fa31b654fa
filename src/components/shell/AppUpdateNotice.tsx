/*
 * Looks for a newer build on mounting and again when the user returns to the app, and offers it in
 * a dialog. useAppUpdate does the checking and holds what it found; without an update nothing is
 * drawn. Putting it off starts a snooze, which later checks read, and drops the update from the
 * state, which closes the dialog.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { AppState, Linking, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { ModalWindow } from "#/components/overlays/ModalWindow";
import { useConfig } from "#/core/hooks/useConfig";
import {
  type AppUpdate,
  CHECK_INTERVAL_MS,
  checkForUpdate,
  formatApkSize,
  isSnoozed,
} from "#/core/updateCheck";
import { installedBuild } from "#/platform/installedBuild";
import { readSnooze, startSnooze } from "./updateSnooze";

/** Offers a newer build of the application. */
export function AppUpdateNotice() {
  const { t } = useTranslation();
  const { isDarkMode, getColor } = useConfig();
  const { update, dismiss } = useAppUpdate();
  if (!update) return null;

  const later = () => {
    startSnooze();
    dismiss();
  };
  const install = () => {
    // A failure to open the address is swallowed. The dialog isn't dismissed here, so the user can
    // press again.
    Linking.openURL(update.url).catch(() => {});
  };

  // A mandatory update gets neither a close handler nor the button for later, so no path leads to
  // a snooze.
  return (
    <ModalWindow show label={t("app_update.title")} onRequestClose={update.mandatory ? undefined : later}>
      <View style={styles.backdrop}>
        <View
          style={[
            styles.card,
            { backgroundColor: (isDarkMode && getColor("background")) || getColor("white") || "#fff" },
          ]}
        >
          <Typography role="heading" family="SEMIBOLD" size="lg">
            {t("app_update.title")}
          </Typography>
          <Typography size="sm">
            {t(update.mandatory ? "app_update.mandatory" : "app_update.body", {
              size: formatApkSize(update.size),
            })}
          </Typography>
          <Button id="ui-appupdate-install" title={t("app_update.install")} onPress={install} />
          {!update.mandatory && (
            <Button id="ui-appupdate-later" type="clear" title={t("app_update.later")} onPress={later} />
          )}
        </View>
      </View>
    </ModalWindow>
  );
}

function useAppUpdate() {
  const [update, setUpdate] = useState<AppUpdate>();

  useEffect(() => {
    // Set on cleanup, because check waits twice and an answer that comes after unmounting must not
    // set the state.
    let isGone = false;
    let checkedAt = 0;

    async function check() {
      // Noted before the first wait, so a return to the app while a check is under way doesn't
      // start another.
      checkedAt = Date.now();
      const found = await checkForUpdate(installedBuild);
      if (!found) return;
      // Read after the check has answered, so a snooze begun in the meantime still counts.
      const snoozedUntil = await readSnooze();
      if (!isGone && !isSnoozed(snoozedUntil, Date.now(), found.mandatory)) setUpdate(found);
    }

    check();
    const subscription = AppState.addEventListener("change", (state) => {
      // The state turns active at each return to the app; the interval keeps short absences from
      // causing a check.
      if (state === "active" && Date.now() - checkedAt > CHECK_INTERVAL_MS) check();
    });
    return () => {
      isGone = true;
      subscription.remove();
    };
  }, []);

  return { update, dismiss: () => setUpdate(undefined) };
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: "center", padding: space.xl, backgroundColor: "rgba(0, 0, 0, 0.6)" },
  card: {
    borderRadius: 12,
    padding: space.xl,
    gap: space.md,
    width: "100%",
    maxWidth: 480,
    alignSelf: "center",
  },
});
