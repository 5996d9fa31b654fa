/*
 * Lists users as a table or as cards, with search, sorting and filters. Each user becomes a row in
 * two steps: useUserTable supplies the cells and sort values shared with other uses, and this list
 * adds the name cell and the status. The status is worked out in one place and then serves the
 * badge, the filter and the search, so the three agree.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { userName } from "#/components/organization/staffRecord";
import { User } from "#/components/organization/User";
import { useListPage } from "#/components/shell/useListPage";
import { getExtension } from "#/fhir/extensions";
import { Icon } from "#/icons/Icon";
import type { UserRecord } from "./userRecord";
import { useUserTable } from "./useUserTable";

interface FacilityUserListProps {
  data: readonly UserRecord[];
  onAdd?: () => void;
  /**
   * Also passed to useUserTable, so the rows built there can lead to the same place as the list
   * itself.
   */
  onDetail: (user: UserRecord) => void;
}

/** A facility's users, for its administrators. */
export function FacilityUserList({ data, onAdd, onDetail }: FacilityUserListProps) {
  const { t } = useTranslation();
  const { departments, roles, rowOf, textsOf } = useUserTable(data, onDetail);
  // The keys are the values that the filter compares; the texts are what the user sees and
  // searches. Their order is also the order of the filter's choices.
  const states = {
    active: t("feature_user.facility_user_list.active"),
    inactive: t("feature_user.facility_user_list.inactive"),
  };

  // A user without the extension counts as inactive, just like one whose value is false.
  const stateOf = (user: UserRecord) => (getExtension(user, "active")?.valueBoolean ? "active" : "inactive");
  const list = useListPage({
    label: t("feature_user.facility_user_list.users"),
    data,
    // Adds the translated status to the texts of the shared table, so the word on the badge can be
    // searched for as well.
    searchedTexts: (user: UserRecord) => [...textsOf(user), states[stateOf(user)]],
  });

  // Example: a user whose active extension is false gets "inactive" as _status, and a badge of
  // type error with the translated word.
  function row(user: UserRecord) {
    const state = stateOf(user);
    // The shared cells come first, so the name and status below replace any of the same key. The
    // names in orderBy and filterBy refer to keys of this object: plain values such as _status can
    // be compared, whereas name and status hold elements.
    return {
      ...rowOf(user),
      _status: state,
      name: (
        <View style={styles.name}>
          <Icon name="user-circle" />
          <Typography family="SEMIBOLD" style={styles.text}>
            {userName(user)}
          </Typography>
        </View>
      ),
      status: <Badge type="bulk" status={state === "active" ? "success" : "error"} value={states[state]} />,
    };
  }

  return (
    <Container scrollEnabled id="user-facilityuserlist-container">
      <ListWrapper
        {...list}
        searchable
        id="user-facilityuserlist"
        CardComponent={User}
        onAdd={onAdd}
        onDetail={onDetail}
        itemLabel={t("feature_user.facility_user_list.users")}
        tableMapFn={row}
        fields={[
          { key: "name", label: t("feature_user.facility_user_list.name"), orderBy: "_name" },
          {
            key: "role",
            label: t("feature_user.facility_user_list.role"),
            filter: roles,
            filterBy: "_roles",
          },
          {
            key: "department",
            label: t("feature_user.facility_user_list.department"),
            orderBy: "_department",
            filter: departments,
            filterBy: "_department",
          },
          {
            key: "status",
            label: t("feature_user.facility_user_list.status"),
            width: 100,
            filter: Object.entries(states).map(([value, label]) => ({ value, label })),
            filterBy: "_status",
          },
          { key: "action", label: "", width: 40 },
        ]}
      />
    </Container>
  );
}

/**
 * A long name has to shrink within its cell instead of pushing past it, hence flexShrink on both
 * and a minWidth of 0.
 */
const styles = StyleSheet.create({
  name: { flexDirection: "row", alignItems: "center", gap: space.md, flexShrink: 1, minWidth: 0 },
  text: { flexShrink: 1 },
});
