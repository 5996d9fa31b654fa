import { isValidPhoneNumber } from "libphonenumber-js";

/** Whether a text that begins with "+" is a whole phone number. */
export type PhoneCheck = (international: string) => boolean;

const check: PhoneCheck = (international) => isValidPhoneNumber(international);

/** Absent until the numbering plans of all countries are here. */
export const phoneCheck = (): PhoneCheck | undefined => check;

export const usePhoneCheck = phoneCheck;
