/*
 * Lets several users be picked from a searchable list and shows them as removable badges above it.
 * Adding and removing both end in `choose`, which updates the local list and tells the parent. The
 * search narrows only the list below: badges stay whatever is typed, and a chosen user also
 * remains in the list.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Form } from "#/components/foundation/Form";
import { removalProps } from "#/components/foundation/removal";
import { SearchBar } from "#/components/foundation/SearchBar";
import { space } from "#/components/foundation/spacing";
import { searchMatcher } from "#/components/lists/matchesSearch";
import { userName } from "#/components/organization/staffRecord";
import { User } from "#/components/organization/User";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { UserRecord } from "../userRecord";

interface SelectorProps {
  /** Among whom to choose. */
  assistants: readonly UserRecord[];
  /**
   * Called with the whole choice after each change, including an empty list once the last badge is
   * removed. It isn't called on mount, so the parent has to start from an empty choice as well.
   */
  onSelectionChange: (chosen: UserRecord[]) => void;
}

/**
 * What the search is matched against. Either name may be undefined.
 */
const names = ({ firstName, lastName }: UserRecord) => [firstName, lastName];

export function Selector({ assistants, onSelectionChange }: SelectorProps) {
  const { isLarge } = useWindowSize();
  const [search, setSearch] = useState("");
  const [chosen, setChosen] = useState<readonly UserRecord[]>([]);

  // The one place that sets `chosen`; setting it elsewhere would leave the parent with an outdated
  // choice.
  function choose(users: UserRecord[]) {
    setChosen(users);
    onSelectionChange(users);
  }

  // Pressing a user twice does nothing the second time. This also keeps the badges' keys, which
  // are user ids, unique.
  function add(user: UserRecord) {
    if (!chosen.some(({ id }) => id === user.id)) choose([...chosen, user]);
  }

  // A badge is removed by object identity, which works because its user is taken from `chosen`
  // itself.
  return (
    <Form id="appointment-doctorassistantform-assistantaddform">
      <View style={styles.badges}>
        {chosen.map((user) => (
          <Badge
            key={user.id}
            id="ui-selector-badge"
            value={userName(user)}
            {...removalProps(() => choose(chosen.filter((other) => other !== user)))}
          />
        ))}
      </View>
      <SearchBar id="ui-selector-searchbar" value={search} onChange={setSearch} />
      <ScrollView style={{ height: isLarge ? 600 : 400 }}>
        {assistants.filter(searchMatcher(search, names)).map((user, index) => (
          <User key={user.id} item={user} index={index} onPress={() => add(user)} />
        ))}
      </ScrollView>
    </Form>
  );
}

const styles = StyleSheet.create({ badges: { flexDirection: "row", flexWrap: "wrap", gap: space.sm } });
