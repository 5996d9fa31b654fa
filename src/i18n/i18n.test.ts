/*
 * Runs the real i18n instance through language switches, lookups and schema validation, with no
 * mocks. Importing it also registers the error map with Zod, which is why the plain schemas here
 * give translated messages. The instance, the dayjs locale and the pseudo-localisation switch are
 * shared by all the tests, so each one starts from English and the switch is removed after use.
 */
import dayjs from "dayjs";
import { z } from "zod";
import { formatDate } from "#/fhir/dates";
import { i18n } from "./i18n";

/**
 * A value that passes gives undefined, so a schema that wrongly accepts it fails the comparison
 * instead of throwing.
 */
const firstMessage = (schema: z.ZodType, value: unknown) => schema.safeParse(value).error?.issues[0]?.message;

beforeEach(() => i18n.changeLanguage("en"));

describe("language switch", () => {
  // The unknown code "xx" loads the English catalogue and gets the English date locale.
  it.each([
    ["fr", "Une erreur s'est produite. Veuillez réessayer.", "mars"],
    ["es", "Algo salió mal. Inténtalo de nuevo.", "marzo"],
    ["pt", "Algo deu errado. Tente novamente.", "março"],
    ["en", "Something went wrong. Please try again.", "March"],
    ["xx", "Something went wrong. Please try again.", "March"],
  ])("shows texts and dates in %s", async (code, text, month) => {
    await i18n.changeLanguage(code);
    expect(i18n.t("unexpected_error")).toBe(text);
    expect(dayjs("2026-03-05").format("MMMM")).toBe(month);
  });

  it("counts the first day of a month in French alone", async () => {
    await i18n.changeLanguage("fr");
    expect(formatDate("2026-03-01", "LL")).toBe("1er mars 2026");
    // A date without a time is read as local midnight, hence 00:00.
    expect(formatDate("2026-03-02", "LLL")).toBe("2 mars 2026 00:00");
  });

  it("ends in the language asked for last", async () => {
    // Both calls start before either has loaded its texts. By the time Spanish is ready, French is
    // the wanted language, so the Spanish call doesn't switch.
    await Promise.all([i18n.changeLanguage("es"), i18n.changeLanguage("fr")]);
    expect(i18n.language).toBe("fr");
  });

  it("shows English where Spanish has no text, and the key where no language has one", async () => {
    await i18n.changeLanguage("es");
    expect(i18n.t("appointment_confirmed")).toBe("An appointment was confirmed");
    // The colon must not split off a namespace, and the dot finds no group, so the whole key comes
    // back.
    expect(i18n.t("no_such.key: at all ?")).toBe("no_such.key: at all ?");
    expect(i18n.t("no_such.key", { defaultValue: "The record's own words" })).toBe("The record's own words");
  });
});

describe("pseudo-localisation", () => {
  afterEach(() => {
    Reflect.deleteProperty(globalThis, "__PSEUDO_I18N__");
  });

  it("puts filled-in texts in brackets, but not keys without a text", () => {
    // The switch is read at each lookup, so it works on an instance that is already set up.
    Reflect.set(globalThis, "__PSEUDO_I18N__", 1);
    expect(i18n.t("items_count", { count: 3, total: 7 })).toBe("⟦3 of 7 items⟧");
    expect(i18n.t("no_such_key")).toBe("no_such_key");
  });
});

describe("validation messages", () => {
  // Each row holds a name, a schema, a value it refuses and the English message. In the last row
  // the schema's own message wins over the error map.
  it.each<[string, z.ZodType, unknown, string]>([
    ["a missing value", z.string(), undefined, "This field is required"],
    ["no choice", z.enum(["a", "b"]), undefined, "This field is required"],
    ["an empty required text", z.string().min(1), "", "This field is required"],
    ["an empty required list", z.array(z.string()).min(1), [], "This field is required"],
    ["a value of another kind", z.string(), 3, "Unexpected value"],
    ["a short text", z.string().min(8), "a", "At least 8 character(s)"],
    ["a long text", z.string().max(2), "abc", "At most 2 character(s)"],
    ["a short list", z.array(z.string()).min(3), ["a"], "Select at least 3"],
    ["a small number", z.number().gt(0), 0, "Must be at least 0"],
    ["a big number", z.number().max(5), 6, "Must be at most 5"],
    ["a wrong choice", z.enum(["a", "b"]), "c", "Choose one of the offered values"],
    ["an e-mail address", z.email(), "a@", "Enter a valid e-mail address"],
    ["a link", z.url(), "a", "Enter a valid link"],
    ["a date", z.iso.datetime(), "a", "Enter a valid date"],
    ["a check with its own message", z.number().max(20, "At most 20 repeats"), 21, "At most 20 repeats"],
  ])("names %s", (_, schema, value, message) => {
    expect(firstMessage(schema, value)).toBe(message);
  });

  it("keeps the library's message for other formats", () => {
    expect(firstMessage(z.iso.time(), "a")).toMatch(/time/);
  });

  it("follows the language in use", async () => {
    await i18n.changeLanguage("fr");
    expect(firstMessage(z.string().min(8), "a")).toBe("Au moins 8 caractère(s)");
  });
});
