/*
 * Zod schemas that check the lines of an invoice and their price components. The objects are
 * loose, so fields not named here, such as a line's extensions, pass through unchecked.
 */
import { z } from "zod";
import { codeableConceptSchema as conceptSchema } from "#/components/patients/demographicSchemas";
import { ISO4217CurrencyCodes } from "#/fhir/currencies";

const codeableConceptSchema = conceptSchema();

/**
 * Both fields are optional, but a currency must be one of the listed codes.
 */
const moneySchema = z.looseObject({
  value: z.number().optional(),
  currency: z.enum(ISO4217CurrencyCodes).optional(),
});

export const invoiceLineItemPriceComponentSchema = z.looseObject({
  type: z.enum(["base", "surcharge", "deduction", "discount", "tax", "informational"]),
  code: codeableConceptSchema.optional(),
  factor: z.number().optional(),
  amount: moneySchema.optional(),
});

export const invoiceLineItem = z.looseObject({
  sequence: z.number().optional(),
  chargeItemCodeableConcept: codeableConceptSchema.optional(),
  priceComponent: z.array(invoiceLineItemPriceComponentSchema).optional(),
});
