/*
 * Edits one address of a list in a card of its own. The stored address becomes a draft of plain
 * texts, and typing changes the draft alone; saving trims it, merges it into the stored address
 * with `withDraft` and hands the result to `onSave`. The buttons follow the draft: cancel is
 * offered once something is edited, save while the draft is unsaved and both coordinates can be
 * read.
 */
import type { Address } from "fhir/r4";
import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { SubmissionContext } from "#/components/foundation/submission";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextInput } from "#/components/foundation/TextInput";
import { useEntryDraft } from "#/components/foundation/useEntryDraft";
import { useNumberError } from "#/components/inputs/useNumberError";
import { Select } from "#/components/pickers/Select";
import { useClient } from "#/core/ClientProvider";
import { countryName } from "#/core/countryName";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { OptionsMap } from "#/fhir/display";
import { type AddressDraft, isCoordinate, withDraft } from "./addressDraft";
import { addressUseOptions } from "./addressUses";
import { cameroonRegionOptions, isCameroon } from "./cameroonRegions";
import { useAddressDraft } from "./useAddressDraft";

/** Older addresses hold a name where others have a code; it stays, and can be chosen, as it is. */
function countryOptions(countries: Record<string, string> = {}, stored = ""): OptionsMap {
  // The code is what gets stored and the name what is shown; a code without a name is shown as
  // itself.
  const names = Object.keys(countries).map((iso2) => [iso2, countryName(iso2) ?? iso2]);
  // A listed code needs no option of its own. `hasOwn` keeps a stored text such as "constructor"
  // from passing as a listed code.
  if (!stored || Object.hasOwn(countries, stored)) return Object.fromEntries(names);
  // If "Cameroon" is stored and "CM" is also shown as "Cameroon", the coded option is dropped, so
  // the name appears once, in first place, and stands for the stored text.
  return Object.fromEntries([[stored, stored], ...names.filter(([, name]) => name !== stored)]);
}

interface AddressCardInputProps {
  id?: string;
  index: number;
  address: Address;
  /** The result is awaited. */
  onSave: (address: Address) => unknown;
  onDelete: () => void;
}

/** One address with its own save, cancel and delete. */
export function AddressCardInput({ id, index, address, onSave, onDelete }: AddressCardInputProps) {
  const { t } = useTranslation();
  // Without a client `countryOptions` gets no countries, and offers the stored one or nothing.
  const { client } = useClient();
  const optionsOf = useLocalized(countryOptions);
  const errorOf = useNumberError();
  const { draft, change, reset, isEdited, isUnsaved } = useEntryDraft(address, useAddressDraft());
  // The buttons get this ref as a prop and the fields get the same one through
  // `SubmissionContext`, so both sides share one submission.
  const submission = useRef<() => void>(undefined);

  // Empty coordinates count as readable, so an address can be saved without a place. "3°52'N"
  // doesn't, and then `onSave` is undefined, which disables the button. Without this check
  // `withDraft` would find no number in such a text and drop the stored place.
  const isReadable = isCoordinate(draft.latitude) && isCoordinate(draft.longitude);
  function save() {
    // Blanks around a text aren't stored. Left in its field, they would seem unsaved.
    const entered = trimmed(draft);
    // `draft` keeps the untrimmed texts until the next render, so `entered` is what has to go to
    // `withDraft` below.
    change(entered);
    return onSave(withDraft(address, entered));
  }

  // What the fields have in common, tied to the draft by `name`. With the card id "a",
  // `postalCode` gets the id "a-postalcode".
  const field = (name: keyof AddressDraft, label: string, placeholder: string) => ({
    id: `${id}-${name.toLowerCase()}`,
    name,
    bordered: true,
    label,
    placeholder,
    value: draft[name],
    // Passes one key on its own, whereas `save` passes the whole draft.
    onChange: (value: string) => change({ [name]: value }),
  });

  // Regions are picked from a list for Cameroon and typed for other countries. Both fields edit
  // `state`, so changing the country leaves its text as it was. The country options are built from
  // the stored country, not the draft's, so that an old name can still be chosen after another
  // country was picked.
  return (
    <Card
      id={`${id}-card-${index}`}
      size="sm"
      title={`#${index + 1}`}
      bodyStyle={styles.rows}
      addon={
        <CancelSaveDelete
          icons
          submission={submission}
          quiet
          id={`${id}-cancelsavedelete`}
          onCancel={isEdited ? reset : undefined}
          onSave={isUnsaved && isReadable ? save : undefined}
          onDelete={onDelete}
        />
      }
    >
      <SubmissionContext value={submission}>
        <TextAreaInput
          {...field("line1", t("ui.address_input.line1.label"), t("ui.address_input.line1.placeholder"))}
          inputProps={{ numberOfLines: 2 }}
        />
        <FieldRow>
          <TextInput
            {...field(
              "latitude",
              t("ui.address_input.latitude"),
              t("ui.address_input.coordinate_placeholder"),
            )}
            fault={isCoordinate(draft.latitude) ? undefined : errorOf([])}
          />
          <TextInput
            {...field(
              "longitude",
              t("ui.address_input.longitude"),
              t("ui.address_input.coordinate_placeholder"),
            )}
            fault={isCoordinate(draft.longitude) ? undefined : errorOf([])}
          />
        </FieldRow>
        <FieldRow>
          <TextInput
            {...field("city", t("ui.address_input.city.label"), t("ui.address_input.city.placeholder"))}
          />
          <TextInput
            {...field(
              "district",
              t("ui.address_input.district.label"),
              t("ui.address_input.district.placeholder"),
            )}
          />
          {isCameroon(draft.country) ? (
            <Select
              {...field(
                "state",
                t("ui.address_input.region.label"),
                t("ui.address_input.region.placeholder"),
              )}
              options={cameroonRegionOptions(t)}
            />
          ) : (
            <TextInput
              {...field("state", t("ui.address_input.state.label"), t("ui.address_input.state.placeholder"))}
            />
          )}
        </FieldRow>
        <FieldRow>
          <TextInput
            {...field(
              "postalCode",
              t("ui.address_input.postal_code.label"),
              t("ui.address_input.postal_code.placeholder"),
            )}
          />
          <Select
            {...field(
              "country",
              t("ui.address_input.country.label"),
              t("ui.address_input.country.placeholder"),
            )}
            options={optionsOf(client?.countryIso2ByNames, address.country)}
          />
          <Select
            {...field("type", t("ui.address_input.type.label"), t("ui.address_input.type.placeholder"))}
            options={addressUseOptions(t)}
          />
        </FieldRow>
      </SubmissionContext>
    </Card>
  );
}

/**
 * A text of blanks alone becomes empty, which `withDraft` treats as missing. `Object.fromEntries`
 * loses the field names from the type, hence the cast.
 */
const trimmed = (draft: AddressDraft) =>
  Object.fromEntries(
    Object.entries(draft).map(([name, text]) => [name, text.trim()]),
  ) as unknown as AddressDraft;

const styles = StyleSheet.create({ rows: { gap: space.md } });
