import { useLatest } from "#/components/foundation/useLatest";
import { pickerSearchMatches } from "#/fhir/catalogueLookup";
import type { OptionsMap } from "#/fhir/display";
import { groupedOptions, type OptionGroups, type OptionRow, offeredEntries } from "./groupedOptions";
import { OptionPicker, type OptionPickerProps } from "./OptionPicker";
import { type AddedOption, SelectAdd } from "./SelectAdd";

export interface LabelOptions {
  options: OptionsMap;
  groups?: OptionGroups;
  /** Offers to add an option; the code of the result, if it has one, is chosen in place of the added text. */
  onAdd?: (option: AddedOption) => unknown;
}

type LabelPickerProps = LabelOptions &
  Pick<OptionPickerProps<string>, "picker" | "anchor" | "title" | "minWidth"> & {
    chosen?: string;
    /** Its result is awaited. */
    onChoose: (code: string) => unknown;
  };

/** The list of a picker whose options are texts. */
export function LabelPicker({ options, groups, onAdd, chosen, onChoose, ...picker }: LabelPickerProps) {
  const latestOnChoose = useLatest(onChoose);

  async function add(option: AddedOption) {
    const added = await onAdd?.(option);
    if (added === false) return false;
    const code = codeOf(added) || option.code;
    // The caller draws its new options first, so that its handler finds the code among them.
    await new Promise((resolve) => setTimeout(resolve, 0));
    await latestOnChoose.current(code);
  }

  return (
    <OptionPicker
      {...picker}
      listOptions={() => groupedOptions(offeredEntries(options), groups)}
      matches={matchesOptionOrGroup}
      chosen={chosen ? [chosen] : []}
      onChoose={onChoose}
      preferredHeight={(windowHeight) => Math.min(400, windowHeight / 2)}
      sheetSearchId="ui-select-search"
      actions={onAdd && <SelectAdd onSave={add} />}
    />
  );
}

const codeOf = (result: unknown) =>
  typeof result === "object" && result !== null && "code" in result && typeof result.code === "string"
    ? result.code
    : undefined;

const matchesOptionOrGroup = (search: string, { code, label, group }: OptionRow) =>
  pickerSearchMatches(search, code, label) || (!!group && pickerSearchMatches(search, "", group));
