/*
 * Wraps `FormInput` as a search entry whose trailing slot shows a spinner while loading, else the
 * caller's `append`, else a search icon.
 */
import { useTranslation } from "react-i18next";
import { ActivityIndicator, type TextInputProps } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { FieldIcon } from "./FieldIcon";
import { FormInput } from "./FormInput";
import type { InputProps } from "./inputProps";
import { textColor } from "./textColor";

type SearchBarProps = InputProps & {
  /** A search is running. */
  loading?: boolean;
  /** The search key of the on-screen keyboard, or Enter. */
  onSubmit?: () => void;
  autoFocus?: boolean;
  /** Ties the entry to the list that it searches. */
  entryProps?: TextInputProps;
};

/**
 * Since `rest` is spread first, callers can't replace the name or the placeholder. `entryProps` is
 * spread last into the input's props, so an `onSubmitEditing` in it takes the place of `onSubmit`.
 */
export function SearchBar({
  loading = false,
  onSubmit,
  autoFocus,
  entryProps,
  append,
  ...rest
}: SearchBarProps) {
  const { t } = useTranslation();
  const config = useConfig();
  return (
    <FormInput
      {...rest}
      normal
      name="search"
      placeholder={t("ui.search_bar")}
      inputProps={{ autoFocus, returnKeyType: "search", onSubmitEditing: onSubmit, ...entryProps }}
      append={
        loading ? (
          <ActivityIndicator aria-label={t("loading")} size="small" color={textColor(config, "secondary")} />
        ) : (
          (append ?? <FieldIcon name="search" />)
        )
      }
    />
  );
}
