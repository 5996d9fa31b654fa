import { phonePlans } from "./phonePlans";

const POSSIBLE = /^\+\d[\d-]*( \d{4,14}|\d{7,14})$/;

/** Whether a phone number is whole. Until the numbering plans are here, one of any country's length will do. */
export function isPhoneEntry(text: string): boolean {
  const international = text.startsWith("+") ? text : `+${text}`;
  const spell = phonePlans();
  return spell ? spell(international) !== undefined : POSSIBLE.test(international);
}
