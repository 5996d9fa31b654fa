/*
 * Lists the pending requests for access to a record, each on a card with a button to approve and
 * one to deny. It keeps no state and sends nothing: a decision goes to `onDecide` with the whole
 * request, and a card disappears once the parent passes a list without it.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { ActionRow } from "#/components/foundation/ActionRow";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import type { AccessRequest } from "#/services/sharingService";
import type { Whose } from "./useRecordOwner";

interface AccessRequestsProps {
  requests: readonly AccessRequest[];
  whose: Whose;
  /**
   * Disables the buttons on all the cards, not just on the one being answered, so no second
   * decision can be started meanwhile.
   */
  isBusy: boolean;
  onDecide: (request: AccessRequest, decision: "approve" | "deny") => void;
}

/** Facilities that ask to read the record, each to be answered. */
export function AccessRequests({ requests, whose, isBusy, onDecide }: AccessRequestsProps) {
  const { t } = useTranslation();
  // Without requests the section is left out together with its title. The hook above has to stay
  // before this return, since React needs the same hooks on every render.
  if (requests.length === 0) return null;
  return (
    <Section
      borderless
      size="sm"
      id="patient-sharing-requests"
      titleText={t("record_sharing.patient.requests")}
      bodyStyle={styles.cards}
    >
      {requests.map((request, position) => {
        // `||` also catches an empty name, which `??` would let through into the sentence.
        const name = request.name || t("record_sharing.patient.request_unknown");
        // The key is the request's own id, so the remaining cards keep their identity when one
        // above them goes. The element ids use the position instead and shift: after the first of
        // three is answered, the second becomes number 0.
        return (
          <Card key={request.id} id={`patient-sharing-request-${position}`} bodyStyle={styles.cards}>
            <Typography>{t("record_sharing.patient.request_text", { name, ...whose })}</Typography>
            <ActionRow>
              <Button
                id={`patient-sharing-request-approve-${position}`}
                color="success"
                title={t("record_sharing.patient.approve")}
                disabled={isBusy}
                onPress={() => onDecide(request, "approve")}
                containerStyle={styles.button}
              />
              <Button
                id={`patient-sharing-request-deny-${position}`}
                type="outline"
                color="error"
                title={t("record_sharing.patient.deny")}
                disabled={isBusy}
                onPress={() => onDecide(request, "deny")}
                containerStyle={styles.button}
              />
            </ActionRow>
          </Card>
        );
      })}
    </Section>
  );
}

const styles = StyleSheet.create({
  cards: { gap: space.md },
  button: { flex: 1 },
});
