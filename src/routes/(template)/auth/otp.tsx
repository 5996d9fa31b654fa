/*
 * Takes a code for a login or a reset. The receiver comes from the address or, failing that, from
 * codeReceiver; without one the page redirects to the login, otherwise CodeStep does the work.
 */
import { type Href, Redirect, useLocalSearchParams, useRouter } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { getResendCredentials, getToldCode } from "#/features/auth/authHandoff";
import { CodeStep } from "#/features/auth/CodeStep";
import { codeReceiver, receiverIn } from "#/features/auth/otpPage";
import { isOwnPath } from "#/features/auth/returnPath";

type Parameter = "login" | "reset" | "prevRoute" | "nextRoute";

/**
 * Both routes come from the address, so a path is followed only if isOwnPath accepts it.
 */
const ownPath = (path: string | undefined, otherwise: string) => (isOwnPath(path) ? path : otherwise) as Href;

export default function OtpPage() {
  const { t } = useTranslation();
  const router = useRouter();
  const address = useLocalSearchParams<Partial<Record<Parameter, string>>>();
  const { prevRoute, nextRoute } = address;
  const reset = receiverIn(address.reset);
  // Passed as an initialiser, so the value is read at the first render and later renders keep it.
  const [receiver] = useState(codeReceiver);
  // A reset in the address keeps the stored receiver out, so the code isn't taken for a login as
  // well.
  const login = receiverIn(address.login) ?? (reset ? undefined : receiver);
  useAppTitle(t("app_patient.auth.otp.title"));
  const [credentials] = useState(getResendCredentials);
  const [toldCode] = useState(getToldCode);
  // Whoever comes back once the code was taken has nothing left to enter here.
  if (!login && !reset) return <Redirect href="/auth/login" />;

  return (
    <CodeStep
      data={{ login, reset }}
      initialCode={toldCode?.login === login ? toldCode?.code : undefined}
      credentials={credentials}
      onPrev={() => router.push(ownPath(prevRoute, "/auth/login"))}
      onConsentNeeded={() => router.push(ownPath(nextRoute, "/auth/consent"))}
    />
  );
}
