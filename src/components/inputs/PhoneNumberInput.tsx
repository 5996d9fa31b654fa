import { useEffect, useRef } from "react";
import { FormInput } from "#/components/foundation/FormInput";
import type { InputProps } from "#/components/foundation/inputProps";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { CountryInput } from "./CountryInput";
import { usePhoneCheck } from "./phoneCheck";
import { editPhone, joinPhone, splitPhone } from "./phoneValue";

export type PhoneNumberInputProps = InputProps & {
  /** Shows the picker of the calling code. */
  code?: boolean;
};

const FALLBACK_CODE = "+237";

/** Its value is the calling code, a blank and the national number: "237 612345678". */
export function PhoneNumberInput({
  id,
  value = "",
  onChange,
  code: hasCode = true,
  prepend,
  inputProps,
  ...rest
}: PhoneNumberInputProps) {
  const { client } = useClient();
  const { country } = useConfig();
  const isWhole = usePhoneCheck();
  const callingCodes = Object.keys(client?.countryPhoneCodesByNames ?? {});
  const { code: storedCode, number } = splitPhone(value, callingCodes, isWhole);

  const home = client?.countries.find(({ iso2 }) => iso2.toLowerCase() === country?.toLowerCase());
  const [code, setCode] = useResettingState(storedCode || home?.phone || FALLBACK_CODE);

  const reportedCode = useRef(code);
  useEffect(() => {
    if (reportedCode.current === code) return;
    reportedCode.current = code;
    onChange?.(joinPhone(code, number));
  });

  function edit(text: string) {
    const phone = editPhone({ code, number }, text, callingCodes, isWhole);
    if (phone) return onChange?.(joinPhone(phone.code, phone.number));
  }

  return (
    <FormInput
      {...rest}
      id={id}
      value={number}
      onChange={edit}
      inputProps={{ keyboardType: "numeric", autoComplete: "tel-national", ...inputProps }}
      prepend={
        <>
          {hasCode && (
            <CountryInput id={id && `${id}-countryinput`} type="code" value={code} onChange={setCode} />
          )}
          {prepend}
        </>
      }
    />
  );
}
