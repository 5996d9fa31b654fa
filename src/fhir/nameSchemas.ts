import { z } from "zod";

/** Letters of any script with their marks, and one separator between two groups: "Jean-Paul", "N'Diaye". */
const HUMAN_NAME_REGEX = /^\p{L}[\p{L}\p{M}]*(?:[ '._-]\p{L}[\p{L}\p{M}]*)*$/u;

/** Phones and other programs write the same name with other apostrophes, hyphens, blanks and accents. */
const inOneSpelling = (name: string) =>
  name
    .normalize("NFC")
    .replace(/['`\u00b4\u2018\u2019\u02bc]/g, "'")
    .replace(/[\u2010-\u2015]/g, "-")
    .replace(/[^\S\n\r\u2028\u2029]+/g, " ");

export const lastNameSchema = (message: string) =>
  z.string({ error: message }).trim().overwrite(inOneSpelling).regex(HUMAN_NAME_REGEX, { error: message });

/** May be left out; once typed it must be a name. */
export const firstNameSchema = (message: string) => lastNameSchema(message).optional();
