import { clearToldCode, type ResendCredentials, setResendCredentials, setToldCode } from "./authHandoff";

/** The page that takes the code which was just asked for. Its address survives a reload, the rest doesn't. */
export function otpPage(credentials: ResendCredentials, devCode: string | undefined) {
  const login = credentials.phoneNumber;
  setResendCredentials(credentials);
  if (devCode) setToldCode({ login, code: devCode });
  else clearToldCode();
  return { pathname: "/auth/otp", params: { login } } as const;
}
