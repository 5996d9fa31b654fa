/*
 * Draws a centred failure message with a retry button, and calls `onRetry` without a press on
 * three signals: a reachable network, regained contact, or a changed session token that isn't
 * empty. The same network and contact state that triggers a retry also picks the message.
 */
import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { useValue } from "#/core/hooks/useValue";
import { isReachable, network$, onNetworkChange } from "#/core/network";
import { contact$ } from "#/core/serverNews";
import { general$ } from "#/core/stores";
import { Button } from "./Button";
import { space } from "./spacing";
import { Typography } from "./Typography";

/** In place of what couldn't be read. It is read again by itself once there is a connection. */
export function NotLoaded({ text, onRetry }: { text?: string; onRetry: () => void }) {
  const { t } = useTranslation();
  const hasContact = !useValue(contact$.isLost);
  // Both must hold before the failure is blamed on the content; otherwise a given `text` is left
  // out in favour of the no-connection message.
  const isConnected = isReachable(useValue(network$)) && hasContact;
  // A changed `onRetry` drops the three listeners and registers them again, so callers do well to
  // keep its identity stable.
  useEffect(() => {
    const unsubscribe = [
      onNetworkChange((state) => {
        if (isReachable(state)) onRetry();
      }),
      contact$.isLost.onChange(({ value }) => !value && onRetry()),
      // The session may have run out before anything was read.
      general$.authState.token.onChange(({ value }) => value && onRetry()),
    ];
    return () => {
      for (const stop of unsubscribe) stop();
    };
  }, [onRetry]);

  return (
    <View role="alert" style={styles.failure}>
      <Typography align="center">
        {isConnected ? (text ?? t("ui.page_content.failed")) : t("no_connection")}
      </Typography>
      <Button id="ui-pagecontent-retry" color="secondary" title={t("retry")} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  failure: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: space.lg,
    padding: space.xl,
  },
});
