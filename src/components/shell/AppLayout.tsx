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

/** The frame in which every page of a portal stands. */
export function AppLayout({ children, ...host }: AppLayoutProps) {
  return (
    <AppLayoutProvider {...host}>
      <Frame>{children}</Frame>
      <NotificationToast />
    </AppLayoutProvider>
  );
}

/**
 * The page keeps its place in the tree when the user signs in or out: a sign-in page that still waits for an
 * answer must not start anew.
 */
function Frame({ children }: Pick<AppLayoutProps, "children">) {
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
        <PageRegion isSignedIn={isAuthenticated}>{children}</PageRegion>
      </ContentColumn>
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, minHeight: 0, overflow: "hidden" } });
