import { parsePhoneNumberFromString } from "libphonenumber-js";

/** The number in international form; a text that is no valid number comes back unchanged. */
export function formatPhoneNumber(text?: string): string {
  if (!text) return "";
  const number = parsePhoneNumberFromString(text.startsWith("+") ? text : `+${text}`, { extract: false });
  return number?.isValid() ? number.formatInternational() : text;
}

const SMS_RELAY_DOMAIN = process.env.EXPO_PUBLIC_SMS_RELAY_DOMAIN || "sms.talvo.example";

/** The mail address that relays to this phone as a text message. */
export const formatPhoneToEmail = (phone: string) =>
  `${phone.replace(/^0+/, "").replace(/[+\s]/g, "")}@${SMS_RELAY_DOMAIN}`;
