import { useCurrentRouteInfo, useRouter } from "expo-router";
import { type PropsWithChildren, useEffect, useRef, useState } from "react";
import { useAuthenticated } from "#/core/hooks/useAuthenticated";
import { general$, signedInUser } from "#/core/stores";
import { keepReturnPath } from "./returnPath";

/** A stored session can come back a little later than the first page is drawn. */
const PROFILE_PATIENCE = 1200;
/** The router takes no new route before its first one is drawn. */
const ROUTER_TICK = 1;

/** Shows its pages to signed-in users alone and sends everybody else to sign in first. */
export function SignedInGuard({ children }: PropsWithChildren) {
  const isSignedIn = useAuthenticated();
  const isSettled = useSettledSession(isSignedIn);
  const { pathname = "/", pathnameWithParams = "/" } = useCurrentRouteInfo() ?? {};
  const router = useRouter();
  const lastUser = useRef<string>(undefined);

  const isRefused = isSettled && !isSignedIn && !/login|register/.test(pathname);

  useEffect(() => {
    if (isSignedIn) lastUser.current = signedInUser();
  }, [isSignedIn]);

  useEffect(() => {
    if (!isRefused) return;
    keepReturnPath(pathnameWithParams, lastUser.current).then(() => router.replace("/auth/login"));
  }, [isRefused, pathnameWithParams]);

  return isSettled && isSignedIn ? children : null;
}

function useSettledSession(isSignedIn: boolean) {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    const settle = () => setIsSettled(true);
    const timer = setTimeout(settle, isSignedIn ? ROUTER_TICK : PROFILE_PATIENCE);
    const unwatch = general$.userProfile.onChange(settle);
    return () => {
      clearTimeout(timer);
      unwatch();
    };
  }, []);
  return isSettled;
}
