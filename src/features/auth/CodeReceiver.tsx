/*
 * Words the sentence about where a code was sent, followed by the login in bolder type. Without a
 * login, the general email text stands alone.
 */
import { useTranslation } from "react-i18next";
import { unbroken } from "#/components/foundation/lineBreaks";
import { Typography } from "#/components/foundation/Typography";
import { formatPhoneNumber } from "#/fhir/phone";

/** Says where a one-time code went. */
export function CodeReceiver({ login }: { login?: string }) {
  const { t } = useTranslation();
  if (!login) return t("auth.verify_code.subtitle.email");
  const isPhone = isPhoneNumber(login);
  return (
    <Typography>
      {t(isPhone ? "auth.verify_code.subtitle.phone" : "auth.verify_code.subtitle.email")}{" "}
      <Typography family="SEMIBOLD">{isPhone ? unbroken(formatPhoneNumber(login)) : login}</Typography>
    </Typography>
  );
}

/**
 * "+1 555 0100" is reduced to "15550100", which is a number; an address with letters or "@" is
 * not.
 */
const isPhoneNumber = (login: string) =>
  !Number.isNaN(Number(login.replace(/[+\s]/g, "").replace(/^0+/, "")));
