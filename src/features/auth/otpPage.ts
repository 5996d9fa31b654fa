import { forgetInTab, recallInTab, rememberInTab } from "#/platform/tabMemory";
import { clearToldCode, type ResendCredentials, setResendCredentials, setToldCode } from "./authHandoff";

const RECEIVER = "code-receiver";

/**
 * The page that takes the code which was just asked for. Whom the code went to outlives a reload, as when the phone
 * needs the browser's memory for the message, but doesn't stand in the address, which the browser's history keeps.
 */
export function otpPage(credentials: ResendCredentials, devCode: string | undefined) {
  const login = credentials.phoneNumber;
  setResendCredentials(credentials);
  if (devCode) setToldCode({ login, code: devCode });
  else clearToldCode();
  rememberInTab(RECEIVER, login);
  return "/auth/otp" as const;
}

/** Anybody can write an address: of what it says, only a phone number or a mail address is told to the user. */
export const receiverIn = (text: string | undefined): string | undefined =>
  text && /^(\+?[\d -]+|[\w.+-]+@[\w.-]+)$/.test(text) ? text : undefined;

export const codeReceiver = () => recallInTab(RECEIVER);

export const forgetCodeReceiver = () => forgetInTab(RECEIVER);
