/*
 * Stands in for a record that can't be read: it gives the reason and offers the ways to open it.
 * With a pending request the user can enter a code; asking again is offered for either reason.
 * Only the id and the reason are passed in, so the person's name for the title is looked up in the
 * list of records. The request dialog is opened and closed by local state.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { ActionRow } from "#/components/foundation/ActionRow";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { FhirHumanName } from "#/fhir/humanName";
import type { ClosedAccess } from "#/fhir/profileExtensions";
import { recordsService } from "#/services/recordsService";
import { AccessRequest } from "../dependents/AccessRequest";

/**
 * The values are translation keys, translated only at render. Typing the object by ClosedAccess
 * means that a reason added to that type won't compile until it has a text here.
 */
const ACCESS_TEXTS: Record<ClosedAccess, string> = {
  pending: "app_patient.records.access_pending",
  refused: "app_patient.records.access_refused",
};

/** Says why an adult's record can't be read, and leads to what opens it. */
export function ClosedRecord({ id, reason }: { id: string; reason: ClosedAccess }) {
  const { t } = useTranslation();
  // The layout may not provide this function; pressing the code button then does nothing.
  const { onDependentUnlock } = useAppLayout();
  const [isAsking, setIsAsking] = useState(false);
  // Of a closed record the server tells in the list alone whose it is.
  const records = useQuery((sync) => recordsService.getRecords(sync)());
  // Undefined while the list is loading, if it can't be read, and if it doesn't contain this id.
  const person = records.data?.find((record) => record.id === id);
  // `||` rather than `??`, so that an empty name falls back to the general title as well. The
  // title changes to the name once the list has arrived.
  useAppTitle(FhirHumanName.fullName(person?.name) || t("app_patient.records.closed.title"));

  // The dialog is mounted only while the user is asking, so each new request starts with fresh
  // state. Its `findRecord` answers at once with the id at hand, since the record in question is
  // already settled here.
  return (
    <Container style={styles.column}>
      <Typography>{t(ACCESS_TEXTS[reason])}</Typography>
      <ActionRow>
        {reason === "pending" && (
          <Button
            id="apppatient-closedrecord-code"
            color="secondary"
            title={t("app_patient.records.closed.enter_code")}
            onPress={() => onDependentUnlock?.(id)}
            containerStyle={styles.action}
          />
        )}
        <Button
          id="apppatient-closedrecord-request"
          type="outline"
          color="secondary"
          title={t("app_patient.records.closed.ask_again")}
          onPress={() => setIsAsking(true)}
          containerStyle={styles.action}
        />
      </ActionRow>
      {isAsking && <AccessRequest findRecord={async () => id} onClose={() => setIsAsking(false)} />}
    </Container>
  );
}

/**
 * With `flexGrow` the buttons take up the free width of their row, whether there are two of them
 * or just one.
 */
const styles = StyleSheet.create({ column: { gap: space.lg }, action: { flexGrow: 1 } });
