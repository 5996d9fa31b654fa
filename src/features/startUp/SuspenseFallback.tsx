import { useEffect, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";

/** Most pages are here before anybody would notice a wait. */
const UNNOTICED = 300;

/** Shown in place of a page whose file is on its way. The bundler gives it to the router. */
export function SuspenseFallback() {
  const [isNoticed, setIsNoticed] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsNoticed(true), UNNOTICED);
    return () => clearTimeout(timer);
  }, []);

  return <View style={styles.page}>{isNoticed && <ActivityIndicator size="large" color="#888" />}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: "center", justifyContent: "center" } });
