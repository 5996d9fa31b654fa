import { z } from "zod";

/** Letters of any script, with one separator between two groups of them: "Jean-Paul", "N'Diaye", "Ana Sofia". */
const HUMAN_NAME_REGEX = /^\p{L}+(?:(?:[^\S\n\r\u2028\u2029]|['._-])\p{L}+)*$/iu;

/** Phones type a curly apostrophe, records hold the straight one. */
const straightenApostrophes = (name: string) => name.replace(/\u2019/g, "'");

export const lastNameSchema = (message: string) =>
  z
    .string({ error: message })
    .trim()
    .overwrite(straightenApostrophes)
    .regex(HUMAN_NAME_REGEX, { error: message });

/** May be left out; once typed it must be a name. */
export const firstNameSchema = (message: string) => lastNameSchema(message).optional();
