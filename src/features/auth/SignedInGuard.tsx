import { useNavigationContainerRef, usePathname, useRouter } from "expo-router";
import { type PropsWithChildren, useEffect, useState } from "react";
import { useAuthenticated } from "#/core/hooks/useAuthenticated";
import { dataOwner$ } from "#/core/stores";
import { PageGate } from "#/features/PageGate";
import { pageAddress } from "./pageAddress";
import { keepReturnPath } from "./returnPath";

/** A stored session can come back a little later than the first page is drawn. */
const PROFILE_PATIENCE = 1200;

/** Shows its pages to signed-in users alone and sends everybody else to sign in first. */
export function SignedInGuard({ children }: PropsWithChildren) {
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

  return <PageGate isOpen={isSignedIn}>{children}</PageGate>;
}
