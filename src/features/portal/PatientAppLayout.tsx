import { Slot, usePathname, useRouter } from "expo-router";
import { type ComponentType, useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { loadCatalogues } from "#/catalogues/registry";
import { useLoaded } from "#/components/foundation/useLoaded";
import { AppLayout } from "#/components/shell/AppLayout";
import { useClient } from "#/core/ClientProvider";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { reloadNewBuild } from "#/platform/appParts";
import { withinTime } from "#/platform/withinTime";
import { fetch } from "#/services/fetch";
import type { DependentDialogsProps } from "./DependentDialogs";
import { portalMenu } from "./menu";
import { Refusals } from "./Refusals";
import { useNotificationOpener } from "./useNotificationOpener";

// Only who is signed in has anything to be told.
const loadNotices = () => import("./Notices").then(({ Notices }) => Notices);

function LoadedNotices() {
  const Notices = useLoaded(loadNotices);
  return Notices && <Notices />;
}

/** Whoever has pressed a button wants to know by then that nothing will come. */
const PATIENCE = 8_000;

/** The frame of the patient portal, around the sign-in pages as well. */
export function PatientAppLayout() {
  const { t } = useTranslation();
  const router = useRouter();
  const pathname = usePathname();
  const navigate = (href: string) => router.push(href);
  const openNotification = useNotificationOpener(navigate);
  const [isAdding, setIsAdding] = useState(false);
  const [unlockedId, setUnlockedId] = useState<string>();
  const [Dialogs, setDialogs] = useState<ComponentType<DependentDialogsProps>>();
  const { isAuthenticated } = useClient();
  const userId = useValue(general$.userProfile.id);

  // Without the catalogues records show their own texts, so a failure can wait for the next start.
  useEffect(() => {
    if (isAuthenticated) loadCatalogues().catch(() => {});
  }, [isAuthenticated]);

  // What one user leaves open isn't for the next.
  useEffect(
    () => () => {
      setIsAdding(false);
      setUnlockedId(undefined);
    },
    [userId],
  );

  /** The dialogs are a download of their own, which a bad connection can hold up; the next press tries again. */
  async function withDialogs(show: () => void) {
    const loaded = Dialogs
      ? { DependentDialogs: Dialogs }
      : await fetch(() => withinTime(PATIENCE, () => import("./DependentDialogs")));
    if (!loaded) return reloadNewBuild();
    setDialogs(() => loaded.DependentDialogs);
    show();
  }

  return (
    <AppLayout
      pathname={pathname}
      features={portalMenu(t)}
      navigate={navigate}
      // Nothing lies behind a page that was opened by its address or straight after signing in.
      back={() => (router.canGoBack() ? router.back() : router.replace("/dashboard"))}
      checkHome={() => pathname === "/dashboard"}
      checkActive={(href, exact) => (exact ? pathname === href : pathname.startsWith(href))}
      onDependentAdd={() => withDialogs(() => setIsAdding(true))}
      onDependentUnlock={(patientId) => withDialogs(() => setUnlockedId(patientId))}
      onNotification={openNotification}
      notice={isAuthenticated && <LoadedNotices />}
    >
      {Dialogs && isAuthenticated && (
        <Dialogs
          isAdding={isAdding}
          setIsAdding={setIsAdding}
          unlockedId={unlockedId}
          endUnlock={() => setUnlockedId(undefined)}
        />
      )}
      <Refusals />
      <Slot />
    </AppLayout>
  );
}
