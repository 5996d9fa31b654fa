import { type PropsWithChildren, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { AppLayoutProvider } from "#/components/shell/AppLayoutProvider";
import { ContentColumn } from "#/components/shell/ContentColumn";
import { Header } from "#/components/shell/Header";
import { PoweredBy } from "#/components/shell/PoweredBy";
import { Sidebar } from "#/components/shell/Sidebar";
import { TenantLogo } from "#/components/shell/TenantLogo";
import { TitleBar } from "#/components/shell/TitleBar";
import { useToolbar } from "#/components/shell/useToolbar";
import { ClientContext, useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { portalMenu } from "#/features/portal/menu";
import type { Sample } from "../../sample";

/** The shell around a page, at an address of its own. */
function Shell({ start, children }: PropsWithChildren<{ start: string }>) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const client = useClient();
  const [pathname, setPathname] = useState(start);
  return (
    <ClientContext value={{ ...client, isAuthenticated: true }}>
      <AppLayoutProvider
        pathname={pathname}
        features={portalMenu(t)}
        navigate={setPathname}
        back={() => setPathname("/dashboard")}
        checkHome={() => pathname === "/dashboard"}
        checkActive={(href, exact) => (exact ? pathname === href : pathname.startsWith(href))}
      >
        <View
          style={[
            styles.window,
            { backgroundColor: getColor("background"), borderColor: getColor("divider") },
          ]}
        >
          <Sidebar />
          <ContentColumn isSignedIn>
            <Header />
            <Container>{children}</Container>
          </ContentColumn>
        </View>
      </AppLayoutProvider>
    </ClientContext>
  );
}

function SearchedPage() {
  useToolbar({ type: "list", label: "appointments", data: [], searchedTexts: () => [] });
  return <Typography>A list; on a phone it is searched from the header</Typography>;
}

function DetailPage() {
  useToolbar({ type: "detail", more: [{ label: "Print", icon: "download", action: () => undefined }] });
  return <Typography>A record; on a phone the header holds what else can be done</Typography>;
}

function SignedOut() {
  const { getColor } = useConfig();
  return (
    <View style={{ backgroundColor: getColor("primary", "background") }}>
      <TitleBar />
    </View>
  );
}

const toast = (type: "success" | "error" | "info", text1: string, text2?: string) => () => (
  <Button
    type="outline"
    color="secondary"
    title="Show"
    containerStyle={styles.button}
    onPress={() => Toast.show({ type, text1, text2 })}
  />
);

export const samples: Sample[] = [
  {
    name: "AppLayout",
    about: "Sidebar and header around every page.",
    wide: true,
    states: {
      home: () => (
        <Shell start="/dashboard">
          <Typography>The dashboard</Typography>
        </Shell>
      ),
      list: () => (
        <Shell start="/appointments">
          <SearchedPage />
        </Shell>
      ),
      detail: () => (
        <Shell start="/appointments/1">
          <DetailPage />
        </Shell>
      ),
      "signed out": SignedOut,
    },
  },
  {
    name: "AppToast",
    states: {
      success: toast("success", "Appointment booked", "Monday 3 May, 09:30"),
      error: toast("error", "The appointment could not be booked"),
      info: toast("info", "Your voice note is being transcribed"),
    },
  },
  { name: "TenantLogo", states: { emblem: () => <TenantLogo fallback="favicon" size={48} /> } },
  { name: "PoweredBy", states: { maker: () => <PoweredBy /> } },
];

const styles = StyleSheet.create({
  window: { height: 420, borderWidth: 1, borderRadius: 8, overflow: "hidden" },
  button: { alignSelf: "flex-start", marginBottom: space.sm },
});
