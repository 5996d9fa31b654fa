/*
 * Offers filter options as pills, with those beyond a limit in a picker at the end of the row.
 * Pills and picker share one press handler, which reports a single code or, with `multiple`, the
 * whole new list of codes. The component keeps no selection itself: what is highlighted is worked
 * out from `value` on each render, so the caller must pass the reported choice back. An added pill
 * for everything is told apart by a reserved code, which lists of several codes leave out when it
 * is pressed.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewProps } from "react-native";
import { Button } from "#/components/foundation/Button";
import { selectedProps } from "#/components/foundation/selectedProps";
import { space } from "#/components/foundation/spacing";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { ThemeColorKey } from "#/core/tenant";
import type { OptionsMap } from "#/fhir/display";
import { PickerButton } from "./PickerButton";

/**
 * `multiple` decides whether `value` and `onChange` deal in one code or in a list.
 */
type Choice =
  | { multiple?: false; value?: string; onChange: (code: string) => void }
  | { multiple: true; value: string[]; onChange: (codes: string[]) => void };

export type FilterButtonProps = Omit<ViewProps, "id"> &
  Choice & {
    id?: string;
    options: OptionsMap;
    /** Adds a pill for every option at once. */
    all?: boolean;
    /** How many pills there are before the others go into a picker; 0 shows them all. */
    limit?: number;
    activeColor?: ThemeColorKey;
  };

/**
 * Reserved while `all` is set: an option of the caller with this code would replace the label of
 * the added pill.
 */
const ALL = "all";

/** The options of a filter as a row of pills. */
export function FilterButton({
  id,
  options: callerOptions,
  multiple,
  value,
  onChange,
  all = false,
  limit = 5,
  activeColor = "primary",
  style,
  ...rest
}: FilterButtonProps) {
  const { t } = useTranslation();
  const { getColor, isDarkMode } = useConfig();
  const { isLarge } = useWindowSize();
  // Taken apart, the props lose the tie between `multiple` and the type of `value`; put together
  // again, a check of `choice.multiple` narrows both.
  const choice = { multiple, value, onChange } as Choice;

  const options: OptionsMap = all ? { [ALL]: t("ui.filter_button.all"), ...callerOptions } : callerOptions;
  const codes = Object.keys(options);
  // Left undefined for several choices, so chosen options beyond the limit stay in the picker.
  const single = choice.multiple ? undefined : choice.value;
  // The added pill doesn't count towards the limit: 5 gives 6 pills with it. A limit of 0 stays 0,
  // which means no limit.
  const pills = visibleCodes(codes, limit && limit + (all ? 1 : 0), single);
  const hidden = codes.filter((code) => !pills.includes(code));

  // A single choice reports the code as it is, the reserved one included; the caller has to
  // understand it.
  const press = (code: string) =>
    choice.multiple ? choice.onChange(toggled(code, choice.value, codes)) : choice.onChange(code);

  const idleColor = isDarkMode ? "background" : "white";
  const pill = [styles.pill, !isLarge && styles.narrowPill];
  const title = isLarge ? styles.title : styles.narrowTitle;
  const idle = { borderColor: getColor("black", "white"), borderWidth: 0.5 };
  return (
    <View {...rest} style={[styles.row, style]}>
      {pills.map((code) => {
        const isChosen = choice.multiple ? isHighlighted(code, choice.value, codes) : code === choice.value;
        return (
          <Button
            key={code}
            id={`${code}-${options[code]}`}
            title={options[code]}
            color={isChosen ? activeColor : idleColor}
            onPress={() => press(code)}
            {...(isChosen && selectedProps)}
            buttonStyle={[pill, !isChosen && idle]}
            titleStyle={title}
          />
        );
      })}
      {hidden.length > 0 && (
        <PickerButton
          id={id && `${id}-more`}
          color={idleColor}
          icon="arrow-right"
          iconRight
          iconContainerStyle={styles.downwards}
          title={t("ui.filter_button.more", { count: hidden.length })}
          placeholder={t("ui.filter_button.more", { count: hidden.length })}
          options={Object.fromEntries(hidden.map((code) => [code, options[code]]))}
          onChange={press}
          buttonStyle={[pill, idle]}
          titleStyle={title}
        />
      )}
    </View>
  );
}

/** The first ones; a chosen option beyond them takes the last place. */
function visibleCodes(codes: string[], count: number, chosen: string | undefined) {
  if (!count) return codes;
  const first = codes.slice(0, count);
  if (!chosen || first.includes(chosen) || !codes.includes(chosen)) return first;
  // Keeps the number of pills: of a, b, c, d, e with a count of 3 and e chosen, a, b, e are shown
  // and c moves to the picker.
  return [...first.slice(0, -1), chosen];
}

const withoutAll = (codes: string[]) => codes.filter((code) => code !== ALL);

/**
 * Compares lengths alone, which holds as long as `value` has each code once and none that isn't
 * offered. Without the added pill it is false, so every chosen option is highlighted by itself.
 */
const isEveryOneChosen = (value: string[], codes: string[]) =>
  codes.includes(ALL) && value.length === withoutAll(codes).length;

const isHighlighted = (code: string, value: string[], codes: string[]) =>
  isEveryOneChosen(value, codes) ? code === ALL : value.includes(code);

function toggled(code: string, value: string[], codes: string[]) {
  if (code === ALL) return withoutAll(codes);
  // Only the pill for everything is lit then, so a press on b among a, b, c means b alone, not
  // everything but b.
  if (isEveryOneChosen(value, codes)) return [code];
  return value.includes(code) ? value.filter((other) => other !== code) : [...value, code];
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.sm },
  pill: { minWidth: 90, borderRadius: 9999 },
  title: { fontSize: 16 },
  /** Two French names of vital signs beside each other on a phone. */
  narrowPill: { paddingHorizontal: space.md },
  narrowTitle: { fontSize: 15 },
  downwards: { transform: [{ rotate: "90deg" }] },
});
