interface InvoiceLineType {
  /** Written on the line. */
  display: string;
  /** The translation key of what is shown. */
  label: string;
  /** Value set that describes what the line bills. */
  valueSet: string;
}

export const invoiceLineTypes = {
  "1": {
    display: "Healthcare service",
    label: "feature_invoice.line_type.1",
    valueSet: "service-type",
  },
  "2": {
    display: "Medication",
    label: "feature_invoice.line_type.2",
    valueSet: "medication-codes",
  },
  "3": {
    display: "Laboratory exam",
    label: "feature_invoice.line_type.3",
    valueSet: "procedure-code",
  },
  "4": {
    display: "Imaging exam",
    label: "feature_invoice.line_type.4",
    valueSet: "procedure-code",
  },
  "5": {
    display: "Vision item",
    label: "feature_invoice.line_type.5",
    valueSet: "vision-product",
  },
} as const satisfies Record<string, InvoiceLineType>;

export type InvoiceLineTypeCode = keyof typeof invoiceLineTypes;
