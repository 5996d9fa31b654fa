import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useSocketNotification } from "#/core/hooks/useSocketNotification";
import { type AppLayoutProps, AppLayoutProvider } from "./AppLayoutProvider";
import { ContentColumn } from "./ContentColumn";
import { NotificationToast } from "./NotificationToast";
import { PageRegion } from "./PageRegion";
import { TitleBar } from "./TitleBar";
import { useSignedInParts } from "./useSignedInParts";

interface FrameProps {
  /** Stands between the header and every page. */
  notice?: ReactNode;
  children?: ReactNode;
}

/** The frame in which every page of a portal stands. */
export function AppLayout({ notice, children, ...host }: AppLayoutProps & FrameProps) {
  return (
    <AppLayoutProvider {...host}>
      <Frame notice={notice}>{children}</Frame>
      <NotificationToast />
    </AppLayoutProvider>
  );
}

/**
 * The page keeps its place in the tree when the user signs in or out: a sign-in page that still waits for an
 * answer must not start anew.
 */
function Frame({ notice, children }: FrameProps) {
  const { isAuthenticated } = useClient();
  const { getColor } = useConfig();
  const { Header = TitleBar, Menu, Sidebar } = useSignedInParts(isAuthenticated);
  useSocketNotification();

  return (
    <View
      style={[
        styles.window,
        { backgroundColor: isAuthenticated ? getColor("background") : getColor("primary", "background") },
      ]}
    >
      {Sidebar && <Sidebar />}
      {Menu && <Menu />}
      <ContentColumn isSignedIn={isAuthenticated}>
        <Header />
        {notice}
        <PageRegion isSignedIn={isAuthenticated}>{children}</PageRegion>
      </ContentColumn>
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, minHeight: 0, overflow: "hidden" } });
