/*
 * Shows a card of fixed texts with a button at its end that calls `onDashboard`. The component
 * keeps no state and sends nothing itself, so leaving the page is up to the caller.
 */
import { StyleSheet } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Select } from "#/components/pickers/Select";

/**
 * Shown in this order, and as they stand, without translation. Each text is also the React key of
 * its line, so two equal ones would clash.
 */
const TEXTS = [
  "You've successfully logged in. To provide the most relevant information and services, we need your consent to access some of your health data.",
  "Permission to read and search any resource for the current patient",
  "Permission to read and write all resources that the current user can access",
  "When launching outside the EHR, ask for a patient to be selected at launch time",
];

const OPTIONS = { key1: "value1", key2: "value2", key3: "value3" };

/** Tells what an application that is started from here may read. */
export function LaunchContext({ onDashboard }: { onDashboard: () => void }) {
  return (
    <Container id="compliance-container">
      <Section id="launch-card" fullHeight bodyStyle={styles.body}>
        <Select id="" name="" placeholder="" value="" options={OPTIONS} onChange={() => undefined} />
        {TEXTS.map((text) => (
          <Typography key={text} size="sm">
            {text}
          </Typography>
        ))}
        <Button id="" title="Confirm" containerStyle={styles.confirm} onPress={onDashboard} />
      </Section>
    </Container>
  );
}

/**
 * The automatic margin takes up the height left over in the card, which pushes the button to the
 * bottom.
 */
const styles = StyleSheet.create({ body: { gap: space.md }, confirm: { marginTop: "auto" } });
