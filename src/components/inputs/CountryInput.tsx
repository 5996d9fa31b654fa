/*
 * Lets the user choose a country from a searchable list and reports its calling code. The client's
 * two catalogues, keyed by calling code, supply the English names and the ISO codes; from these
 * come the shown name, the flag and the rows of the list. One picker and one anchor are shared by
 * the opener and the list, and the list is built once for both forms of the input. The choice
 * itself isn't kept here: it shows only when the caller passes the reported code back as the
 * value.
 */
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { ListArrow } from "#/components/foundation/FieldIcon";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { tint } from "#/components/foundation/tint";
import { Flag } from "#/components/pickers/Flag";
import { compareLabels, type OptionRow, offeredEntries } from "#/components/pickers/groupedOptions";
import type { OptionContent } from "#/components/pickers/OptionList";
import { OptionPicker } from "#/components/pickers/OptionPicker";
import { PickerOpener } from "#/components/pickers/PickerOpener";
import { usePicker } from "#/components/pickers/usePicker";
import { useClient } from "#/core/ClientProvider";
import { countryName } from "#/core/countryName";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { pickerSearchMatches } from "#/fhir/catalogueLookup";
import { normalizeSearch } from "#/fhir/normalizeSearch";
import { ownEntry } from "#/fhir/ownEntry";

/**
 * The wrapper props, such as label and normal, shape the name form; the code form draws its opener
 * without that frame.
 */
type CountryInputProps = Omit<ViewProps, "id" | "style"> & {
  id?: string;
  /** A calling code, with or without its plus. */
  value?: string;
  /**
   * Gets the code as the catalogue keys it, with no plus added, even when the value came in with
   * one.
   */
  onChange: (code: string) => unknown;
  label?: string;
  placeholder?: string;
  /** "code" shows the flag and the calling code alone, for use inside another input. */
  type?: "name" | "code";
  normal?: boolean;
  style?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
};

const SEARCH_ID = "ui-countryinput-search";
/**
 * The opener of the code form is narrow, so the list gets a least width of its own there; the name
 * form sets none.
 */
const CODE_LIST_WIDTH = 300;

/** Chooses a country, and by it a calling code. */
export function CountryInput({
  id,
  value = "",
  onChange,
  label,
  placeholder,
  type = "name",
  normal,
  style,
  inputContainerStyle,
  ...rest
}: CountryInputProps) {
  const { t } = useTranslation();
  const { client } = useClient();
  const config = useConfig();
  const picker = usePicker();
  const anchor = useRef<View>(null);
  // Holds the opener's own focus. The frame counts an open list as well, so it stays marked even
  // if the focus moves into the list.
  const [isFocused, setIsFocused] = useState(false);
  const isCode = type === "code";

  // Without a client both catalogues are empty: the list has no rows and no name is found, but
  // nothing fails.
  const names = client?.countryPhoneCodesByNames ?? {};
  const iso2ByCode = client?.countryPhoneCodesByIso2 ?? {};
  // A value that is itself a key stays as it is; otherwise one leading plus is dropped. With a
  // catalogue keyed "237", both "237" and "+237" end as "237", which marks the right row and finds
  // its flag.
  const chosen = Object.hasOwn(names, value) ? value : value.replace(/^\+/, "");
  const countryText = useLocalized(countryName);
  // The localized name comes first, then the catalogue's own, then an empty text, so callers get a
  // string even for an unknown code.
  const nameOf = (code: string) => countryText(ownEntry(iso2ByCode, code)) ?? ownEntry(names, code) ?? "";
  // An empty value gives an empty name, which lets the placeholder show and drops the name from
  // the accessible label.
  const name = chosen && nameOf(chosen);

  // Placed after the opener in both forms. The rows are handed over as a function, so the sorting
  // is left until the picker asks for them.
  const list = (
    <OptionPicker
      picker={picker}
      anchor={anchor}
      title={t("ui.country_input")}
      listOptions={() => countryRows(names, nameOf)}
      // Some know a country by its English name alone.
      matches={(search, row) =>
        matchesCodeOrName(search, row) || pickerSearchMatches(search, "", ownEntry(names, row.code) ?? "")
      }
      chosen={[chosen]}
      onChoose={(code) => {
        picker.close();
        onChange(code);
      }}
      renderContent={({ code, item, isChosen }: OptionContent<string>) => (
        <CountryRow
          name={item}
          isChosen={isChosen}
          {...(isCode && { code, country: ownEntry(iso2ByCode, code) })}
        />
      )}
      preferredHeight={() => 400}
      minWidth={isCode ? CODE_LIST_WIDTH : undefined}
      dropdownSearchId={SEARCH_ID}
      sheetSearchId={SEARCH_ID}
    />
  );

  // Here the calling code is shown from the value as given, while the flag is looked up by the
  // chosen key, so a code the catalogue lacks still appears as text.
  if (isCode) {
    return (
      <>
        <PickerOpener
          id={id}
          ref={anchor}
          picker={picker}
          aria-label={[t("ui.country_input"), name, withPlus(value)].filter(Boolean).join(", ")}
          hitSlop={6}
          style={[layout.code, style]}
        >
          <Flag country={ownEntry(iso2ByCode, chosen)} size={22} />
          <Typography>{withPlus(value)}</Typography>
          <ListArrow />
        </PickerOpener>
        {list}
      </>
    );
  }

  // The id goes to the outer view in this form and to the opener itself in the other.
  return (
    <View {...rest} id={id} testID="CountryInput" style={style}>
      <FormInputWrapper
        label={label}
        normal={normal}
        hasFocus={isFocused || picker.isOpen}
        inputContainerStyle={inputContainerStyle}
      >
        <PickerOpener
          ref={anchor}
          picker={picker}
          aria-label={[label || placeholder, name].filter(Boolean).join(": ")}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          hitSlop={10}
          style={layout.name}
        >
          <Typography numberOfLines={1} style={[layout.text, !name && { color: hintColor(config) }]}>
            {name || placeholder}
          </Typography>
          <ListArrow />
        </PickerOpener>
      </FormInputWrapper>
      {list}
    </View>
  );
}

/**
 * "237" becomes "+237", "+237" stays as it is, and an empty code stays empty, not a lone plus.
 */
const withPlus = (code: string) => (!code || code.startsWith("+") ? code : `+${code}`);

/**
 * Sorted by the localized label, so the order follows the language shown and not the order of the
 * codes.
 */
const countryRows = (names: Record<string, string>, nameOf: (code: string) => string): OptionRow[] =>
  offeredEntries(names)
    .map(([code]) => ({ code, label: nameOf(code), item: nameOf(code) }))
    .sort((a, b) => compareLabels(a.label, b.label));

/**
 * Code and label are searched as one text: for "237|Cameroon" both "23" and "camer" are found,
 * given that both sides go through the same normalization.
 */
const matchesCodeOrName = (search: string, { code, label }: OptionRow) =>
  normalizeSearch(`${code}|${label}`).includes(normalizeSearch(search));

interface CountryRowProps {
  name: string;
  isChosen: boolean;
  /**
   * Passed in the code form alone. Its presence adds the flag and turns "Cameroon" into "Cameroon
   * (+237)".
   */
  code?: string;
  country?: string;
}

function CountryRow({ name, isChosen, code, country }: CountryRowProps) {
  const { getColor } = useConfig();
  const { option } = useInputStyles();
  return (
    <View style={[option, layout.row, isChosen && { backgroundColor: tint(getColor("secondary"), "20") }]}>
      {code && (
        <View style={layout.flag}>
          <Flag country={country} />
        </View>
      )}
      <Typography style={layout.text}>{code ? `${name.trim()} (${withPlus(code)})` : name}</Typography>
    </View>
  );
}

const layout = StyleSheet.create({
  code: { flexDirection: "row", alignItems: "center", gap: space.sm, minHeight: 32 },
  name: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: space.sm },
  text: { flexShrink: 1 },
  row: { alignItems: "center" },
  flag: { width: 24, height: 24 },
});
