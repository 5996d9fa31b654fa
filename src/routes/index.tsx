import { Redirect } from "expo-router";
import { useEffect, useState } from "react";
import { useAuthenticated } from "#/core/hooks/useAuthenticated";
import { Splash } from "#/features/onboarding/Splash";
import { APP_ICON } from "#/features/startUp/appIcon";

export default function IndexPage() {
  const isAuthenticated = useAuthenticated();
  const [isReady, setIsReady] = useState(false);

  // The router takes a new address only once it has drawn the present one.
  useEffect(() => {
    const tick = setTimeout(() => setIsReady(true), 1);
    return () => clearTimeout(tick);
  }, []);

  return (
    <>
      <Splash imgApp={APP_ICON} loaded={false} />
      {isReady && <Redirect href={isAuthenticated ? "/dashboard" : "/auth/login"} />}
    </>
  );
}
