/*
 * Builds a schema that tests a password against every rule in turn. The messages are translated
 * while it is built, so a change of language needs a new schema.
 */
import type { TFunction } from "i18next";
import { z } from "zod";

/**
 * The length patterns use [\s\S], since a dot wouldn't match line breaks.
 */
const RULES = [
  [/[0-9]/, "ui.password_input.at_least_one_number"],
  [/[a-z]/, "ui.password_input.at_least_one_lower_letter"],
  [/[A-Z]/, "ui.password_input.at_least_one_upper_letter"],
  [/[@#$%^&+=]/, "ui.password_input.at_least_one_special_char"],
  [/^\S+$/, "ui.password_input.no_space"],
  [/^[\s\S]{8,}$/, "ui.password_input.at_least_8_chars"],
  [/^[\s\S]{0,50}$/, "ui.password_input.at_most_50_chars"],
] as const;

/** Each rule that fails gives its message. */
export const passwordInputSchema = (t: TFunction) =>
  RULES.reduce(
    (schema, [pattern, key]) => schema.refine((text) => pattern.test(text), { error: t(key) }),
    z.string(),
  );
