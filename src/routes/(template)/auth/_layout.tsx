import { useRouter } from "expo-router";
import { useEffect } from "react";
import { useAuthenticated } from "#/core/hooks/useAuthenticated";
import { startPage } from "#/features/auth/returnPath";
import { FailsafePage } from "#/features/PageGate";

/** Sends users on as soon as they are signed in: to the page that they asked for, else to the dashboard. */
export default function AuthLayout() {
  const isSignedIn = useAuthenticated();
  const router = useRouter();

  useEffect(() => {
    if (isSignedIn) startPage().then((path) => router.replace(path));
  }, [isSignedIn]);

  return <FailsafePage />;
}
