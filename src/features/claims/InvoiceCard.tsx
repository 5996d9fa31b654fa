/*
 * Shows a line either as a plain card or as one with buttons to edit and delete it. It keeps only
 * whether its dialog is open; the line itself belongs to the list above, which it changes by
 * passing update functions. The saved line replaces the one at the same position.
 */
import type { InvoiceLineItem } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { InvoiceLineCard } from "#/components/billing/InvoiceLineCard";
import { Button } from "#/components/foundation/Button";
import type { LinesUpdate } from "./Invoice";
import { InvoiceForm } from "./InvoiceForm";

interface InvoiceCardProps {
  id: string;
  item: InvoiceLineItem;
  /**
   * Position in the list that `setData` changes; it decides which line is replaced or removed.
   */
  index: number;
  setData: (update: LinesUpdate) => void;
  validated: boolean;
}

/** One claimed line, which can be corrected until the lines are validated. */
export function InvoiceCard({ id, item, index, setData, validated }: InvoiceCardProps) {
  const { t } = useTranslation();
  const [isEditing, setIsEditing] = useState(false);
  // Must stay below the hooks, because a mounted card can turn from editable to validated and
  // React needs the same hooks on each render.
  if (validated) return <InvoiceLineCard {...{ id, item, index }} />;

  const lineId = item.id ?? id;
  // Lines are matched by position, as they may have no id. With index 1, deleting turns [a, b, c]
  // into [a, c], and saving gives [a, line, c]. The card put before the form's fields shows the
  // line as stored, not what is being typed.
  return (
    <>
      <InvoiceLineCard {...{ id, item, index }}>
        <View style={styles.actions}>
          <Button
            id={`${lineId}-edit`}
            type="clear"
            size="sm"
            color="secondary"
            icon="edit"
            title={t("feature_claim.claim_invoice_detail.invoice.edit")}
            onPress={() => setIsEditing(true)}
            containerStyle={styles.action}
          />
          <Button
            id={`${lineId}-delete`}
            type="clear"
            size="sm"
            color="warning"
            icon="delete"
            title={t("feature_claim.claim_invoice_detail.invoice.delete")}
            onPress={() => setData((lines) => lines.filter((_, place) => place !== index))}
            containerStyle={styles.action}
          />
        </View>
      </InvoiceLineCard>
      <InvoiceForm
        show={isEditing}
        setShow={setIsEditing}
        item={item}
        prepend={<InvoiceLineCard id={`${id}-edited`} item={item} index={index} />}
        onSave={(line) => setData((lines) => lines.map((other, place) => (place === index ? line : other)))}
      />
    </>
  );
}

/**
 * Equal flex lets the two buttons share the width of the row evenly.
 */
const styles = StyleSheet.create({ actions: { flexDirection: "row" }, action: { flex: 1 } });
