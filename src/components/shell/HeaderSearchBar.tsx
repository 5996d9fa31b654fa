import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Button } from "#/components/foundation/Button";
import { SearchBar } from "#/components/foundation/SearchBar";
import { BackButton } from "./BackButton";
import { useAppSearch } from "./useAppSearch";

/** Takes the header's place while the user searches the page. Closing it keeps the search. */
export function HeaderSearchBar({ color, onClose }: { color: string; onClose: () => void }) {
  const { t } = useTranslation();
  const { search, setSearch } = useAppSearch();
  return (
    <>
      <BackButton color={color} onPress={onClose} />
      <SearchBar
        id="ui-applayout-header-search"
        autoFocus
        value={search ?? ""}
        onChange={setSearch}
        onSubmit={onClose}
        style={styles.field}
      />
      {search ? (
        <Button
          id="ui-applayout-header-search-clear"
          size="sm"
          type="clear"
          color="error"
          // The theme's red can't be read on the bar's own colour.
          titleStyle={{ color }}
          title={t("clear")}
          onPress={() => setSearch("")}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, minWidth: 0 },
});
