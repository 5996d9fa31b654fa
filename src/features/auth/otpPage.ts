/** The address of the page that takes the code sent to this phone number. */
export const otpPage = (login: string, devCode: string | undefined) =>
  ({ pathname: "/auth/otp", params: { login, ...(devCode && { devCode }) } }) as const;
