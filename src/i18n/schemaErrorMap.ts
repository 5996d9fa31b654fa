/*
 * Turns a Zod issue into a short message in French or English. The issue's code, and for some
 * codes its origin, format or bound, picks a name in `MESSAGES`, and `write` fills in the bounds.
 * The texts stand here, so a message doesn't depend on which catalogues have loaded.
 */
import i18n from "i18next";
import type { $ZodErrorMap } from "zod/v4/core";

const MESSAGES = {
  required: { en: "This field is required", fr: "Ce champ est requis" },
  invalid_type: { en: "Unexpected value", fr: "Valeur inattendue" },
  invalid_email: { en: "Enter a valid e-mail address", fr: "Saisissez une adresse e-mail valide" },
  invalid_url: { en: "Enter a valid link", fr: "Saisissez un lien valide" },
  invalid_date: { en: "Enter a valid date", fr: "Saisissez une date valide" },
  invalid_time: { en: "Enter a valid time", fr: "Saisissez une heure valide" },
  invalid_choice: { en: "Choose one of the offered values", fr: "Choisissez une des valeurs proposées" },
  too_short: { en: "At least {{min}} character(s)", fr: "Au moins {{min}} caractère(s)" },
  too_long: { en: "At most {{max}} character(s)", fr: "Au plus {{max}} caractère(s)" },
  too_few: { en: "Select at least {{min}}", fr: "Sélectionnez au moins {{min}}" },
  too_small: { en: "Must be at least {{min}}", fr: "Doit valoir au moins {{min}}" },
  too_big: { en: "Must be at most {{max}}", fr: "Doit valoir au plus {{max}}" },
};

type MessageName = keyof typeof MESSAGES;

/**
 * Keyed by Zod's format names. A format that isn't listed gives undefined, which leaves the
 * message to Zod.
 */
const FORMAT_MESSAGES: Record<string, MessageName | undefined> = {
  email: "invalid_email",
  url: "invalid_url",
  datetime: "invalid_date",
  time: "invalid_time",
};

function write(name: MessageName, bounds: { min?: number | bigint; max?: number | bigint } = {}): string {
  // Read at each call, so a message follows a language switch. "fr-CA" counts as French; any other
  // language, or none yet, gives English.
  const language = i18n.language?.split("-")[0] === "fr" ? "fr" : "en";
  return MESSAGES[name][language]
    .replace("{{min}}", String(bounds.min))
    .replace("{{max}}", String(bounds.max));
}

/** Gives the schema library's own message (nothing returned) where we have none. */
export const schemaErrorMap: $ZodErrorMap = (issue) => {
  const isMissing = issue.input === undefined || issue.input === null;
  switch (issue.code) {
    case "invalid_type":
      return write(isMissing ? "required" : "invalid_type");
    // Zod reports a missing enum value under this code, not as a wrong type, so the check for a
    // missing value is needed here too.
    case "invalid_value":
      return write(isMissing ? "required" : "invalid_choice");
    case "invalid_format": {
      const name = FORMAT_MESSAGES[issue.format];
      return name && write(name);
    }
    case "too_small": {
      const min = issue.minimum;
      // Numbers leave before the next check, so a minimum of 1 isn't reported as a required field.
      if (issue.origin !== "string" && issue.origin !== "array") return write("too_small", { min });
      // An empty text under `min(1)` reads as required, while "a" under `min(8)` gives "At least 8
      // character(s)".
      if (min <= 1) return write("required");
      return write(issue.origin === "string" ? "too_short" : "too_few", { min });
    }
    case "too_big":
      return write(issue.origin === "string" ? "too_long" : "too_big", { max: issue.maximum });
  }
};
