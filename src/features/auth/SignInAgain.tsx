/*
 * Leads a user through credentials, a one-time code and, where needed, consent. One `step` state
 * decides which part is drawn and carries the data that the code step needs from the credentials
 * step. `SignedInGuard` loads the module lazily and picks the component by its exported name, so
 * the two must be renamed together.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet } from "react-native";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { TitleBar } from "#/components/shell/TitleBar";
import { useLockedShell } from "#/components/shell/useLockedShell";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { AuthLink } from "./AuthLink";
import type { ResendCredentials } from "./authHandoff";
import { CodeStep } from "./CodeStep";
import { ConsentStep } from "./ConsentStep";
import { CredentialsStep } from "./CredentialsStep";

/**
 * Only the code step carries data. The union makes TypeScript refuse a code step without
 * credentials, and `toldCode` must be passed even when it is undefined.
 */
type Step =
  | { name: "credentials" | "consent" }
  | { name: "code"; credentials: ResendCredentials; toldCode: string | undefined };

/**
 * Serves as the start and as the way back from the code step. Returning to it drops the
 * credentials and the told code, so a new code has to be asked for.
 */
const FIRST: Step = { name: "credentials" };

/** The way back in, over the pages of a session that has run out. */
export function SignInAgain() {
  const { t } = useTranslation();
  useLockedShell();
  const { getColor } = useConfig();
  const { signOut } = useClient();
  const [step, setStep] = useState(FIRST);

  // With "handled", a tap on a button while the keyboard is open reaches the button instead of
  // just closing the keyboard. Signing out is offered in the first step alone, and the consent
  // step gets no callback to move back.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: getColor("primary", "background") }}
      contentContainerStyle={styles.page}
    >
      <TitleBar />
      <Container role="main">
        {step.name === "credentials" && (
          <>
            <Typography align="center" color="warning" style={styles.reason}>
              {t("auth.session_ended")}
            </Typography>
            <CredentialsStep
              onSent={(credentials, toldCode) => setStep({ name: "code", credentials, toldCode })}
            >
              <AuthLink
                id="auth-signinagain-signout"
                title={t("feature_user.pin_lock.sign_out")}
                onPress={signOut}
              />
            </CredentialsStep>
          </>
        )}
        {step.name === "code" && (
          <CodeStep
            data={{ login: step.credentials.phoneNumber }}
            initialCode={step.toldCode}
            credentials={step.credentials}
            onPrev={() => setStep(FIRST)}
            onConsentNeeded={() => setStep({ name: "consent" })}
          />
        )}
        {step.name === "consent" && <ConsentStep />}
      </Container>
    </ScrollView>
  );
}

/**
 * `flexGrow` lets short content fill the height of the screen, while longer content can still grow
 * and scroll.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1 }, reason: { marginTop: space.lg } });
