/*
 * Edits a phone number as a calling code and a national number, and reports both joined in one
 * text. The value is split on each draw; a change to either part goes through one function that
 * spells and joins them. The numbering plans may arrive after the user began to type, so such a
 * number is reported again once they are there. With cancelSave, a draft stands between the fields
 * and the caller until the user saves.
 */
import { useEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { FormInput } from "#/components/foundation/FormInput";
import type { InputProps } from "#/components/foundation/inputProps";
import { SubmissionContext } from "#/components/foundation/submission";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useResettingState } from "#/core/hooks/useResettingState";
import { CountryInput } from "./CountryInput";
import { usePhonePlans } from "./phonePlans";
import { editPhone, joinPhone, type PhoneParts, spellPhone, splitPhone } from "./phoneValue";

export type PhoneNumberInputProps = InputProps & {
  /** Shows the picker of the calling code. */
  code?: boolean;
  /** Leaves a whole number as it is typed, not in its one spelling. */
  asTyped?: boolean;
};

const FALLBACK_CODE = "+237";

/** Its value is the calling code, a blank and the national number: "237 612345678". */
export function PhoneNumberInput({ cancelSave = false, ...props }: PhoneNumberInputProps) {
  return cancelSave ? <SavedPhone {...props} /> : <EditedPhone {...props} />;
}

/** Code and number wait for "save" together. */
function SavedPhone({ id, value = "", onChange, append, ...rest }: PhoneNumberInputProps) {
  const { draft, isEdited, change, reset } = useDraftOf(value, (phone) => ({ phone }), id);
  // One ref reaches both the buttons, as a prop, and the field inside, through the context, so it
  // has to be the same object for both.
  const submission = useRef<() => void>(undefined);
  return (
    <SubmissionContext value={submission}>
      <EditedPhone
        {...rest}
        id={id}
        value={draft.phone}
        onChange={(phone) => change({ phone })}
        append={
          <>
            {append}
            <CancelSaveDelete
              icons
              submission={submission}
              id={id && `${id}-cancelsavedelete`}
              aria-hidden={!isEdited}
              style={!isEdited && styles.absent}
              onCancel={reset}
              onSave={isEdited ? () => onChange?.(draft.phone) : undefined}
            />
          </>
        }
      />
    </SubmissionContext>
  );
}

function EditedPhone({
  id,
  value = "",
  onChange,
  code: hasCode = true,
  asTyped = false,
  prepend,
  inputProps,
  inputContainerStyle,
  ...rest
}: PhoneNumberInputProps) {
  const { client } = useClient();
  const { country } = useConfig();
  const spell = usePhonePlans();
  const callingCodes = Object.keys(client?.countryPhoneCodesByNames ?? {});
  const { code: storedCode, number } = splitPhone(value, callingCodes, spell);

  // Compared without regard to case. Without a configured country no entry matches, and the
  // fallback code applies.
  const home = client?.countries.find(({ iso2 }) => iso2.toLowerCase() === country?.toLowerCase());
  // The code in the value wins, then that of the configured country, then the fallback. It is
  // state because a value without a code can't carry the user's choice.
  const [code, setCode] = useResettingState(storedCode || home?.phone || FALLBACK_CODE);

  /** What was typed before the numbering plans were here is spelt once they are. */
  const isUnspelt = useRef(false);
  // Runs after every draw, but reports only while the mark is set. Reporting with the plans at
  // hand clears the mark, so this happens once and doesn't loop.
  useEffect(() => {
    if (spell && isUnspelt.current) report({ code, number });
  });

  // The mark is set before the caller hears of the change, so a draw caused by it already finds
  // the right state.
  function report(phone: PhoneParts) {
    isUnspelt.current = !spell;
    return onChange?.(joinPhone(asTyped ? phone : spellPhone(phone, spell)));
  }

  // The chosen code is passed on directly, since the state still holds the old one until the next
  // draw.
  function choose(chosen: string) {
    setCode(chosen);
    return report({ code: chosen, number });
  }

  // The old parts go along with the new text. When no phone comes back, nothing is reported and
  // the value stays.
  function edit(text: string) {
    const phone = editPhone({ code, number }, text, callingCodes, spell);
    if (phone) return report(phone);
  }

  return (
    <FormInput
      inputStyle={styles.number}
      {...rest}
      inputContainerStyle={[styles.parts, inputContainerStyle]}
      id={id}
      value={number}
      onChange={edit}
      inputProps={{ keyboardType: "numeric", autoComplete: "tel-national", ...inputProps }}
      prepend={
        <>
          {hasCode && (
            <CountryInput id={id && `${id}-countryinput`} type="code" value={code} onChange={choose} />
          )}
          {prepend}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  absent: { display: "none" },
  // Where there is no room beside the calling code, the number stands below it.
  parts: { flexWrap: "wrap" },
  number: { flexBasis: 80 },
});
