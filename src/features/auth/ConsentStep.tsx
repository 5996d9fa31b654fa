import { Redirect } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useClient } from "#/core/ClientProvider";
import { showFailure, showWaiting } from "#/core/showOutcome";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { Consent } from "#/features/consent/Consent";
import { type ConsentChoices, withConsent } from "#/features/consent/consentProfile";
import { applyConsentSwitch } from "#/services/sharingService";
import { clearHandoff, getHandoff } from "./authHandoff";
import { openSession, refreshProfile } from "./openSession";

/** The last step of signing in, for who has to consent first. */
export function ConsentStep() {
  const { t } = useTranslation();
  const context = useClient();
  const [handoff] = useState(getHandoff);
  // After a reload the right code is forgotten, and a new one has to be asked for.
  if (!handoff) return <Redirect href="/auth/login" />;

  async function signIn(choices: ConsentChoices) {
    if (!handoff?.user.id) return;
    const user = withConsent(handoff.user, choices);
    try {
      await openSession(context, handoff);
    } catch {
      return showFailure(t("unexpected_error"));
    }
    clearHandoff();
    // Neither waits for the other's answer: whoever leaves before it has decided on both.
    const sharing = choices.authorization2 !== handoff.isSharing && applyConsentSwitch(context)(user);
    const hasConsented = await context
      .updateProfile((profile) => withConsent(profile, choices), { keepsTrying: true })
      .catch(() => undefined);
    if (!hasConsented) showUnexpectedError();
    showWaiting(hasConsented);
    await sharing;
    if (handoff.accessToken) await refreshProfile(context, handoff.accessToken);
  }

  return <Consent user={handoff.user} isSharing={handoff.isSharing} onLaunchContext={signIn} />;
}
