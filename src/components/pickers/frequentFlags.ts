import CM from "country-flag-icons/string/3x2/CM";
import ES from "country-flag-icons/string/3x2/ES";
import FR from "country-flag-icons/string/3x2/FR";
import PT from "country-flag-icons/string/3x2/PT";
import US from "country-flag-icons/string/3x2/US";

/** Those of the interface languages and of most phone numbers: a few lines that spare the download of all flags. */
export const FREQUENT_FLAGS: Readonly<Partial<Record<string, string>>> = { CM, ES, FR, PT, US };
