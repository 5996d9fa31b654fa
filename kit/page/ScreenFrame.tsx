/*
 * Surrounds a screen with the application's header and page region without letting it navigate.
 * The layout knows one feature, the screen itself, and moving on or back ends in a toast.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { AppLayoutProvider } from "#/components/shell/AppLayoutProvider";
import { Header } from "#/components/shell/Header";
import { PageRegion } from "#/components/shell/PageRegion";

/**
 * Going back has no address to tell, so it passes an arrow.
 */
const tellAddress = (href: string) => Toast.show({ type: "info", text1: href });

/** The application's own header and page around a screen; a message tells where a press would lead. */
export function ScreenFrame({
  address,
  title,
  children,
}: PropsWithChildren<{ address: string; title: string }>) {
  return (
    <View style={styles.frame}>
      <AppLayoutProvider
        pathname={address}
        features={{ screen: { href: address, icon: "home", label: title } }}
        navigate={tellAddress}
        back={() => tellAddress("←")}
        checkHome={() => false}
        checkActive={() => false}
      >
        <Header />
        <PageRegion isSignedIn>{children}</PageRegion>
      </AppLayoutProvider>
    </View>
  );
}

/**
 * Lets the frame shrink below the size of its content and cuts off what sticks out, so that a wide
 * screen cannot push the contents aside.
 */
const styles = StyleSheet.create({ frame: { flex: 1, minHeight: 0, minWidth: 0, overflow: "hidden" } });
