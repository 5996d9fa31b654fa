import i18n, { type PostProcessorModule } from "i18next";

/** Read at each lookup, so that flipping a switch needs no restart. */
function isPseudoLocalised(): boolean {
  try {
    return (
      process.env.EXPO_PUBLIC_PSEUDO_I18N === "true" ||
      Boolean(Reflect.get(globalThis, "__PSEUDO_I18N__")) ||
      globalThis.localStorage?.getItem("pseudo_i18n") === "1"
    );
  } catch {
    return false;
  }
}

/** Puts every translated text in brackets, to make texts that were never translated stand out. */
export const pseudoLocalisation: PostProcessorModule = {
  type: "postProcessor",
  name: "pseudo",
  process: (text, key) =>
    // Callers recognise a missing text by getting their key back.
    isPseudoLocalised() && i18n.exists(key) ? `⟦${text}⟧` : text,
};
