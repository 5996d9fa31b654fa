/*
 * Checks that a label drawn in English changes to the current language once its value sets are
 * loaded.
 */
import { act, render, screen } from "@testing-library/react-native";
import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { codeableConceptDisplay } from "#/fhir/display";
import { loadValueSets } from "#/fhir/valueSets";
import { i18n } from "#/i18n/i18n";
import { TranslationProvider } from "./TranslationProvider";

const specialty = {
  coding: [{ system: "http://snomed.info/sct", code: "394582007", display: "Dermatology" }],
};
const label = (_language: unknown) => codeableConceptDisplay(specialty);

/**
 * The useTranslation hook makes this component draw again when the provider emits a language
 * change; the language itself stays French throughout.
 */
function Specialty() {
  const { t } = useTranslation();
  return <Text>{label(t)}</Text>;
}

test("labels that arrive after the screen replace the English ones on it", async () => {
  await i18n.changeLanguage("fr");
  render(
    <TranslationProvider>
      <Specialty />
    </TranslationProvider>,
  );
  screen.getByText("Dermatology");
  await act(loadValueSets);
  screen.getByText("Dermatologie");
});
