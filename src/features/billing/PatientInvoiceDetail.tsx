import type { Invoice as InvoiceRecord, Organization, Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { InvoiceLines } from "#/components/billing/InvoiceLines";
import { invoiceTaxes, invoiceTotal } from "#/components/billing/invoiceAmounts";
import { getPerceived } from "#/components/billing/invoicePayments";
import { useTenantMoney } from "#/components/billing/useTenantMoney";
import type { Resolved } from "#/components/cards/resolved";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { BillingEntity } from "./BillingEntity";

/** The facility stands above the department that issued the invoice. */
function billingOrganization({ issuer }: InvoiceRecord): Organization | undefined {
  const department = (issuer as Resolved<Organization> | undefined)?.resource;
  return (department?.partOf as Resolved<Organization> | undefined)?.resource ?? department;
}

export function PatientInvoiceDetail({ item }: { item: InvoiceRecord }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const patient = (item.subject as Resolved<Patient> | undefined)?.resource;
  const taxes = invoiceTaxes(item);

  return (
    <View style={{ gap: isLarge ? space.xl : space.md }}>
      {patient && (
        <PatientIdentity
          index={0}
          id="featureinvoice-patientinvoicedetail-dependent"
          item={patient}
          style={styles.patient}
        />
      )}
      <BillingEntity organization={billingOrganization(item)} />
      <InvoiceLines items={item.lineItem ?? []} />
      <View style={styles.sums}>
        {taxes > 0 && (
          <Sum id="featureinvoice-patientinvoicedetail-taxes" label={t("ui.invoice.taxes")} value={taxes} />
        )}
        <Sum
          id="featureinvoice-patientinvoicedetail-total"
          label={t("ui.invoice.total")}
          value={invoiceTotal(item)}
        />
        <Sum
          id="featureinvoice-patientinvoicedetail-received"
          label={t("ui.invoice.received")}
          value={getPerceived(item)}
        />
      </View>
    </View>
  );
}

function Sum({ id, label, value }: { id: string; label: string; value: number }) {
  const moneyText = useTenantMoney();
  return (
    <View {...elementId(id)} style={styles.sum}>
      <Typography>{label}</Typography>
      <Typography family="SEMIBOLD">{moneyText(value)}</Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  // As far from the next title as the sections are.
  patient: { marginBottom: space.md },
  sums: { gap: space.sm },
  sum: { flexDirection: "row", justifyContent: "space-between", gap: space.md },
});
