import type { Invoice as InvoiceRecord, Organization, Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { InvoiceLines } from "#/components/billing/InvoiceLines";
import { invoiceMoney, invoiceTaxes, invoiceTotal } from "#/components/billing/invoiceAmounts";
import { getPerceived } from "#/components/billing/invoicePayments";
import { Sum } from "#/components/billing/Sum";
import { namedOrganization } from "#/components/cards/namedParties";
import type { Resolved } from "#/components/cards/resolved";
import { Captioned } from "#/components/foundation/Captioned";
import { space } from "#/components/foundation/spacing";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { BillingEntity } from "./BillingEntity";

/** The facility stands above the department that issued the invoice. */
function billingOrganization({ issuer }: InvoiceRecord): Organization | undefined {
  const department = namedOrganization(issuer);
  return namedOrganization(department?.partOf) ?? department;
}

export function PatientInvoiceDetail({ item }: { item: InvoiceRecord }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const patient = (item.subject as Resolved<Patient> | undefined)?.resource;
  const money = (value: number) => invoiceMoney(item, value);
  const taxes = invoiceTaxes(item);

  return (
    <View style={{ gap: isLarge ? space.xl : space.md }}>
      {patient && (
        <Captioned style={styles.patient}>
          <PatientIdentity index={0} id="featureinvoice-patientinvoicedetail-dependent" item={patient} />
        </Captioned>
      )}
      <BillingEntity organization={billingOrganization(item)} />
      <InvoiceLines items={item.lineItem ?? []} />
      <View style={styles.sums}>
        {taxes > 0 && (
          <Sum
            id="featureinvoice-patientinvoicedetail-taxes"
            label={t("ui.invoice.taxes")}
            money={money(taxes)}
          />
        )}
        <Sum
          id="featureinvoice-patientinvoicedetail-total"
          label={t("ui.invoice.total")}
          money={money(invoiceTotal(item))}
        />
        <Sum
          id="featureinvoice-patientinvoicedetail-received"
          label={t("ui.invoice.received")}
          money={money(getPerceived(item))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // As far from the next title as the sections are.
  patient: { marginBottom: space.md },
  sums: { gap: space.sm },
});
