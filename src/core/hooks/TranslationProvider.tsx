import { type PropsWithChildren, useEffect } from "react";
import { I18nextProvider } from "react-i18next";
import { subscribeCatalogues } from "#/catalogues/registry";
import { subscribeLabels } from "#/fhir/labelNews";
import { i18n } from "#/i18n/i18n";

export function TranslationProvider({ children }: PropsWithChildren) {
  useEffect(() => subscribeCatalogues(redrawTexts), []);
  useEffect(() => subscribeLabels(redrawTexts), []);
  return <I18nextProvider i18n={i18n}>{children}</I18nextProvider>;
}

/** Tables that arrive late bring labels for what is already on the screen, as another language would. */
const redrawTexts = () => i18n.emit("languageChanged", i18n.language);
