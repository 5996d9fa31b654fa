/*
 * Builds Zod schemas for the parts of a person's demographics, the larger ones composed of the
 * smaller. They serve to check entries as well as to parse them, and parsing changes nothing but
 * the trimmed texts of an address.
 */
import type { Patient } from "fhir/r4";
import { z } from "zod";

/**
 * What forms require of the data types that they edit. Every field may be missing, and fields that a
 * schema doesn't name pass as they are.
 */
const partial = <Shape extends z.ZodRawShape>(shape: Shape) => z.looseObject(shape).partial();

const text = z.string();
/**
 * Trimming alters the parsed output and not what passes: " Kribi " comes out as "Kribi", and mere
 * blanks pass as an empty text.
 */
const trimmed = text.trim();
const texts = z.array(text);

export const codeableConceptSchema = () =>
  partial({ text, coding: z.array(partial({ display: text, code: text, system: text })) });

export const periodSchema = () => partial({ start: text, end: text });

export const addressSchema = () =>
  partial({
    use: text,
    type: text,
    text: trimmed,
    line: z.array(trimmed),
    city: trimmed,
    district: trimmed,
    state: trimmed,
    postalCode: trimmed,
    country: text,
    period: periodSchema(),
  });

export const telecomSchema = () =>
  partial({
    system: z.enum(["phone", "fax", "email", "pager", "url", "sms", "other"]),
    use: z.enum(["home", "work", "temp", "old", "mobile"]),
    value: text,
    rank: z.number(),
    period: periodSchema(),
  });

export const nameSchema = () =>
  partial({
    period: periodSchema(),
    use: z.enum(["usual", "official", "temp", "nickname", "anonymous", "old", "maiden"]),
    text,
    family: text,
    given: texts,
    prefix: texts,
    suffix: texts,
  });

/**
 * An empty contact passes, but one wrong value deep inside, such as an unknown telecom system,
 * fails the contact as a whole.
 */
export const emergencyContactSchema = () =>
  partial({
    telecom: z.array(telecomSchema()),
    address: addressSchema(),
    gender: z.enum(["male", "female", "other", "unknown"]),
    relationship: z.array(codeableConceptSchema()),
    name: nameSchema(),
  });

/**
 * Narrows the type by `resourceType` alone and checks no other field; undefined gives false.
 */
export const checkPatient = (resource?: { resourceType?: string }): resource is Patient =>
  resource?.resourceType === "Patient";
