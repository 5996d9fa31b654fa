import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useValue } from "#/core/hooks/useValue";
import { isReachable, network$ } from "#/core/network";
import { awaitPage, fetchPartsPatiently, retryParts } from "#/platform/appParts";

/** Most pages are here before anybody would notice a wait. */
const UNNOTICED = 300;
/** On a slow line a page still comes after this, but a user who waits for it should know why. */
const LONG = 10_000;

// The router loads this file before it asks for any part.
fetchPartsPatiently();

/** Shown in place of a page whose file is on its way. The bundler gives it to the router. */
export function SuspenseFallback() {
  const { t } = useTranslation();
  const [isNoticed, setIsNoticed] = useState(false);
  const [isLong, setIsLong] = useState(false);
  const isConnected = isReachable(useValue(network$));

  useEffect(awaitPage, []);

  useEffect(() => {
    const timers = [setTimeout(() => setIsNoticed(true), UNNOTICED), setTimeout(() => setIsLong(true), LONG)];
    return () => timers.forEach(clearTimeout);
  }, []);

  return (
    <View style={styles.page}>
      {isNoticed && <ActivityIndicator aria-label={t("loading")} size="large" color="#888" />}
      {isNoticed && (isLong || !isConnected) && <NeedsConnection />}
    </View>
  );
}

function NeedsConnection() {
  const { t } = useTranslation();
  return (
    <View role="alert" style={styles.notice}>
      <Typography align="center">{t("page_needs_connection")}</Typography>
      <Button id="page-reload" color="secondary" title={t("reload")} onPress={retryParts} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: space.xl, padding: space.xl },
  notice: { alignItems: "center", gap: space.lg },
});
