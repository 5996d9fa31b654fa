import { hideAsync } from "expo-splash-screen";
import { lazy, Suspense, useEffect } from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AppErrorBoundary } from "#/components/foundation/AppErrorBoundary";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { usePinSet } from "#/features/lock/usePinSet";
import { FirstUse } from "#/features/onboarding/FirstUse";
import { Splash } from "#/features/onboarding/Splash";
import { useStartColors } from "#/features/onboarding/useStartColors";
import { useFontsReady } from "#/platform/fonts";
import { APP_ICON } from "./appIcon";
import { SuspenseFallback } from "./SuspenseFallback";
import { usePrepared } from "./usePrepared";
import { useSplashSeen } from "./useSplashSeen";
import { useTextsReady } from "./useTextsReady";

/** Comes with the sign-in page's files: a new user can choose the language before. */
const RoutedPage = lazy(() => import("./RoutedPage").then((module) => ({ default: module.RoutedPage })));

/** What the application shows: its splash while it prepares itself, the first-use screens, then the pages. */
export function Content() {
  const areFontsReady = useFontsReady();
  const isPrepared = usePrepared();
  const isSplashSeen = useSplashSeen();
  const isPinSet = usePinSet();
  const isFirstUse = useValue(general$.isFirstUse);
  const { isAuthenticated } = useClient();
  const texts = useTextsReady(isAuthenticated);
  const { getColor } = useConfig();
  const { ground } = useStartColors();
  const pageGround = getColor(isAuthenticated ? "background" : "primary", "background");

  useEffect(() => {
    if (areFontsReady) hideAsync().catch(() => {});
  }, [areFontsReady]);

  const canDraw = isPrepared && texts !== undefined;
  const isStarting = !canDraw || !isSplashSeen;
  // The pages before the sign-in do with the first texts.
  const isSplashUp = isStarting || (isAuthenticated && texts !== "all");

  return (
    <>
      {/* Drawn behind the splash, the page is there when that ends. A PIN's field would bring up the keyboard. */}
      {canDraw && !(isStarting && isPinSet) && (
        <SafeAreaView
          edges={SIDES}
          style={[styles.screen, { backgroundColor: isFirstUse ? ground : pageGround }]}
        >
          <AppErrorBoundary>
            {isFirstUse ? (
              <FirstUse />
            ) : (
              <Suspense fallback={<SuspenseFallback />}>
                <RoutedPage />
              </Suspense>
            )}
          </AppErrorBoundary>
        </SafeAreaView>
      )}
      {isSplashUp && (
        <SafeAreaView edges={SIDES} style={[styles.splash, { backgroundColor: ground }]}>
          <Splash imgApp={APP_ICON} loaded={areFontsReady && texts !== undefined} />
        </SafeAreaView>
      )}
    </>
  );
}

/** The bar's backdrop already takes the room at the top. Behind the lower bar the page's own colour goes on. */
const SIDES = ["left", "right", "bottom"] as const;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  splash: { ...StyleSheet.absoluteFill, zIndex: 100 },
});
