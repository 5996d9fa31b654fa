/*
 * Keeps one payment card mounted while first the language and then the label tables change.
 * Nothing renders the card again from outside, so each new text proves that it redraws by itself.
 * The label changes last, since it needs the French table as well as the language.
 */
import { act, render, screen } from "@testing-library/react-native";
import { PaymentCard } from "#/components/billing/PaymentCard";
import { loadValueSets } from "#/fhir/valueSets";
import { i18n } from "#/i18n/i18n";
import { TranslationProvider } from "./TranslationProvider";

const specialty = {
  coding: [{ system: "http://snomed.info/sct", code: "394582007", display: "Dermatology" }],
};
const payment = {
  paymentDate: "2025-03-04",
  paymentAmount: { value: 13500, currency: "XAF" },
  extension: [{ url: "type", valueCodeableConcept: specialty }],
};

test("dates, amounts and labels on the screen follow the language and tables that arrive late", async () => {
  await i18n.changeLanguage("en");
  render(<PaymentCard referenceId="reference" item={payment} />, { wrapper: TranslationProvider });
  screen.getByText("Dermatology");
  screen.getByText("March 4, 2025");
  screen.getByText("13,500 XAF");

  await act(() => i18n.changeLanguage("fr"));
  screen.getByText("4 mars 2025");
  // The pattern takes whichever space French formatting puts between the thousands.
  screen.getByText(/^13\s500 XAF$/);
  // No table is loaded yet, so the coding's own display text still stands.
  screen.getByText("Dermatology");

  await act(loadValueSets);
  screen.getByText("Dermatologie");
});
