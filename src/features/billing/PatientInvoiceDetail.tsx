/*
 * Draws one invoice from top to bottom: the patient, who bills, the billed lines and the sums. It
 * fetches nothing, but relies on the patient and the organizations having been put into the
 * invoice's references beforehand. The amounts come from shared helpers, so what is decided here
 * is which parts appear. It serves both as the detail beside the invoice list and as the content
 * of the invoice's own page.
 */
import type { Invoice as InvoiceRecord, Organization, Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { InvoiceLines } from "#/components/billing/InvoiceLines";
import { invoiceTaxes, receivedSums, taxSums, totalSums } from "#/components/billing/invoiceAmounts";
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
  // The issuer is called a department here, but may just as well be a facility with nothing above
  // it.
  const department = namedOrganization(issuer);
  // Climbs one level and no further: Radiology as part of Hôpital Bellerive gives the hospital. If
  // nothing is found above, the issuer itself bills, and without an issuer the result is
  // undefined.
  return namedOrganization(department?.partOf) ?? department;
}

export function PatientInvoiceDetail({ item }: { item: InvoiceRecord }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // The cast is needed since the FHIR type of a subject holds only the reference. If no patient
  // was put in, that part is left out.
  const patient = (item.subject as Resolved<Patient> | undefined)?.resource;

  // The taxes get a row only above zero. The total and the received sum have theirs in any case,
  // so an unpaid invoice says 0 XAF rather than nothing.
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
        {invoiceTaxes(item) > 0 && (
          <Sum
            id="featureinvoice-patientinvoicedetail-taxes"
            label={t("ui.invoice.taxes")}
            sums={taxSums(item)}
          />
        )}
        <Sum
          id="featureinvoice-patientinvoicedetail-total"
          label={t("ui.invoice.total")}
          sums={totalSums(item)}
        />
        <Sum
          id="featureinvoice-patientinvoicedetail-received"
          label={t("ui.invoice.received")}
          sums={receivedSums(item)}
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
