import { useTranslation } from "react-i18next";
import { dosageTexts } from "#/i18n/dosageTexts";

/** The texts about dosages in the language of the interface. */
export const useDosageTexts = () => dosageTexts(useTranslation().i18n.language);
