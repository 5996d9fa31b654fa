/*
 * Offers to cancel an invoice or take it to its next step, and asks before doing either. A press
 * merely records which step was asked for; that state opens the matching question, and confirming
 * it calls the owner's callback with the invoice. The question shows a preview of the invoice and,
 * before publishing, a notice on whether it is fully paid.
 */
import type { Invoice } from "fhir/r4";
import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";
import { isFullyPaid } from "./invoiceAmounts";
import { allowsStep, type InvoiceStep } from "./invoiceSteps";

type InvoiceAction = (invoice: Invoice) => unknown;

export interface InvoiceActions {
  onCancel: InvoiceAction;
  onIssue: InvoiceAction;
  onPublish: InvoiceAction;
}

/**
 * Ties each step to its question's title and to the callback that carries it out. The satisfies
 * clause makes the compiler demand an entry for every step and a callback name that exists, while
 * the literal keys stay narrow.
 */
const QUESTIONS = {
  cancel: { title: "ui.invoice.cancelling", action: "onCancel" },
  issue: { title: "ui.invoice.issueing", action: "onIssue" },
  publish: { title: "ui.invoice.publishing", action: "onPublish" },
} as const satisfies Record<InvoiceStep, { title: string; action: keyof InvoiceActions }>;

interface InvoiceActionRowProps {
  /** A draft or an issued one. */
  invoice: Invoice;
  actions: InvoiceActions;
  /** Shows in the question which invoice is meant. */
  preview: ReactNode;
}

export function InvoiceActionRow({ invoice, actions, preview }: InvoiceActionRowProps) {
  const { t } = useTranslation();
  // Undefined while no question is open. One value for all steps means that two questions can't be
  // open at once.
  const [asked, setAsked] = useState<InvoiceStep>();
  // Anything that can't be issued falls through to publish, so the caller has to keep out invoices
  // that allow neither.
  const next = allowsStep(invoice, "issue") ? "issue" : "publish";

  // Both questions stay mounted and are told by show whether to appear. Whatever setShow is called
  // with, it clears the asked step. The callback's result is returned from onConfirm, so the
  // question receives what the owner answered.
  return (
    <>
      <Divider />
      <View style={styles.row}>
        <Button
          id="ui-invoice-cancel"
          type="clear"
          color="warning"
          title={t("cancel")}
          onPress={() => setAsked("cancel")}
          containerStyle={styles.share}
        />
        <Button
          id="ui-invoice-issuepublish"
          type="clear"
          color="secondary"
          title={t(next)}
          onPress={() => setAsked(next)}
          containerStyle={styles.share}
        />
      </View>
      {(["cancel", next] as const).map((step) => (
        <CancelConfirmation
          key={step}
          show={asked === step}
          setShow={() => setAsked(undefined)}
          title={t(QUESTIONS[step].title)}
          onConfirm={() => actions[QUESTIONS[step].action](invoice)}
        >
          {step === "publish" && <PaidNotice isPaid={isFullyPaid(invoice)} />}
          {preview}
        </CancelConfirmation>
      ))}
    </>
  );
}

/**
 * Says in plain colour that a paid invoice will be published, or warns in the error colour that it
 * isn't fully paid. The warning doesn't block the confirmation.
 */
function PaidNotice({ isPaid }: { isPaid: boolean }) {
  const { t } = useTranslation();
  return (
    <Typography family="MEDIUM" color={isPaid ? undefined : "error"}>
      {t(isPaid ? "ui.invoice.publish_confirm" : "ui.invoice.publish_unpaid_warning")}
    </Typography>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: space.md },
  share: { flex: 1 },
});
