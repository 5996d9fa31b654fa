import { useNavigationContainerRef, usePathname, useRouter } from "expo-router";
import { lazy, type PropsWithChildren, Suspense, useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { Covered } from "#/components/overlays/Covered";
import { useAuthenticated } from "#/core/hooks/useAuthenticated";
import { useValue } from "#/core/hooks/useValue";
import { dataOwner$, general$ } from "#/core/stores";
import { PageGate } from "#/features/PageGate";
import { SuspenseFallback } from "#/features/startUp/SuspenseFallback";
import { pageAddress } from "./pageAddress";
import { keepReturnPath } from "./returnPath";

// Few sessions run out while a page is open.
const SignInAgain = lazy(() => import("./SignInAgain").then((module) => ({ default: module.SignInAgain })));

/** A stored session can come back a little later than the first page is drawn. */
const PROFILE_PATIENCE = 1200;

/**
 * Shows its pages to signed-in users alone and sends everybody else to sign in first. When a session runs out the
 * pages stay, under a cover, for the same user.
 */
export function SignedInGuard({ children }: PropsWithChildren) {
  const { t } = useTranslation();
  const userId = useValue(general$.userProfile.id);
  const [ownerId, setOwnerId] = useState(userId);
  const hasExpired = useValue(general$.hasExpired) === true;
  const isSignedIn = useAuthenticated();
  const [isSettled, setIsSettled] = useState(isSignedIn);
  const pathname = usePathname();
  const navigation = useNavigationContainerRef();
  const router = useRouter();

  useEffect(() => {
    if (isSignedIn) {
      setIsSettled(true);
      return;
    }
    const patience = setTimeout(() => setIsSettled(true), PROFILE_PATIENCE);
    return () => clearTimeout(patience);
  }, [isSignedIn]);

  const isRefused = isSettled && !isSignedIn && !/login|register/.test(pathname);
  useEffect(() => {
    if (!isRefused) return;
    const address = pageAddress(pathname, navigation.getRootState());
    // The page may be one that the last user was signed out on, also before a restart.
    keepReturnPath(address, dataOwner$.id.get()).then(() => router.replace("/auth/login"));
  }, [isRefused]);

  // Somebody else has signed in meanwhile: neither the page nor its address is theirs.
  useEffect(() => {
    if (ownerId === userId) return;
    if (ownerId && userId) router.replace("/dashboard");
    setOwnerId(userId);
  }, [ownerId, userId]);

  return (
    <PageGate isOpen={isSignedIn && ownerId === userId}>
      <Covered
        isCovered={hasExpired}
        cover={
          <Suspense fallback={<SuspenseFallback />}>
            <SignInAgain />
          </Suspense>
        }
        label={t("app_patient.auth.login.title")}
      >
        {children}
      </Covered>
    </PageGate>
  );
}
