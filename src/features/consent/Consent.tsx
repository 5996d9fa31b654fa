/*
 * Shows the consent questions as a form and hands the answers to `onLaunchContext` when the user
 * agrees. `startingChoices` fills the state once, each `ConsentItem` replaces one answer in it,
 * and the button passes on the whole set. Nothing is stored here: the caller decides what happens
 * to the answers.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { UserProfile } from "#/fhir/userProfile";
import { ConsentItem } from "./ConsentItem";
import { type ConsentChoice, type ConsentChoices, startingChoices } from "./consentProfile";

/**
 * The questions in the order shown. `choice` is the key of the answer, `name` ends the id of the
 * card, as in "compliance-consent-share", and `title` and `description` are translation keys, not
 * texts.
 */
const ITEMS: readonly {
  choice: ConsentChoice;
  name: string;
  title: string;
  description: string;
  /**
   * Fixes the switch in the on position; it fits `startingChoices`, which sets `authorization1` to
   * true.
   */
  isRequired?: boolean;
}[] = [
  {
    choice: "authorization1",
    name: "access",
    title: "compliance.consent.access.title",
    description: "compliance.consent.access.description",
    isRequired: true,
  },
  {
    choice: "authorization2",
    name: "share",
    title: "compliance.consent.share.title",
    description: "compliance.consent.share.description",
  },
  {
    choice: "authorization3",
    name: "receive",
    title: "compliance.consent.receive.title",
    description: "compliance.consent.receive.description",
  },
  {
    choice: "authorization4",
    name: "participate",
    title: "compliance.consent.participate.title",
    description: "compliance.consent.participate.description",
  },
];

interface ConsentProps {
  user: UserProfile;
  /** Whether the user shares the record so far; the question is left out where an earlier choice can't be read. */
  isSharing?: boolean;
  /**
   * Gets all answers, also those left untouched; one whose question was left out is undefined.
   */
  onLaunchContext: (choices: ConsentChoices) => unknown;
}

/** Asks how the patient's record may be used. */
export function Consent({ user, isSharing, onLaunchContext }: ConsentProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // Read on the first render only: a `user` or `isSharing` that changes later doesn't overwrite
  // what has been switched meanwhile. Mount the form once both are known.
  const [choices, setChoices] = useState(() => startingChoices(user, isSharing));
  const { isRunning, run } = useRunning();
  return (
    <Section
      auth
      id="compliance-consent-section"
      titleText={t("compliance.consent.title")}
      subtitleText={t("compliance.consent.subtitle")}
      contentContainerStyle={[styles.column, isLarge && styles.lowered]}
    >
      <Form id="compliance-consent-form">
        {ITEMS.map(({ choice, name, title, description, isRequired }) => {
          // Undefined leaves the question out, while false shows it switched off, so a plain truth
          // test would hide refused items. With an earlier consent and no `isSharing`,
          // `authorization2` is undefined and three cards remain; `withConsent` then keeps the
          // stored answer.
          const checked = choices[choice];
          return (
            checked !== undefined && (
              <ConsentItem
                key={choice}
                id={`compliance-consent-${name}`}
                title={t(title)}
                description={t(description)}
                isRequired={isRequired}
                checked={checked}
                onChange={(wanted) => setChoices({ ...choices, [choice]: wanted })}
              />
            )
          );
        })}
        <Typography size="sm">
          <Typography color="error">* </Typography>
          {t("compliance.consent.legend")}
        </Typography>
        <Button
          id="signup-button-signup"
          size="lg"
          color="secondary"
          title={t("compliance.consent.button.agree")}
          loading={isRunning}
          onPress={() => run(() => onLaunchContext(choices))}
        />
      </Form>
    </Section>
  );
}

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 800, alignSelf: "center" },
  lowered: { paddingTop: 64 },
});
