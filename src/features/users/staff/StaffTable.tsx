/*
 * Shows staff in a ListWrapper, as table rows or as cards. useUserTable provides the cells, the
 * choices for the department and role filters and the searched texts; only the name cell is
 * replaced here, to put the initials before it. The column keys have to match the keys of the
 * object that row returns. The name column sorts by _name, as its own cell is a rendered element
 * and not a text.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import type { ListFilterOption, ListMoreFilter } from "#/components/lists/filterRecords";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { userName } from "#/components/organization/staffRecord";
import { User } from "#/components/organization/User";
import { useConfig } from "#/core/hooks/useConfig";
import type { UserRecord } from "../userRecord";
import { useUserTable } from "../useUserTable";
import { Initials } from "./Initials";

/**
 * What table and tiles have in common, so that StaffList can build it once for both.
 */
export interface StaffViewProps {
  /** Those that the filters and the search let through. */
  data: readonly UserRecord[];
  filters: readonly ListFilterOption<UserRecord>[];
  more: readonly ListMoreFilter<UserRecord>[];
  onDetail: (user: UserRecord) => void;
}

interface StaffTableProps extends StaffViewProps {
  onAdd?: () => void;
}

/**
 * Defined outside StaffTable to stay the same component between renders; one created while
 * rendering would be mounted anew each time.
 */
const NameCard = (props: ResourceCardProps<UserRecord>) => <User {...props} staff />;

/**
 * The rest holds filters and more, which go on to ListWrapper under the same names.
 */
export function StaffTable({ data, onAdd, onDetail, ...filters }: StaffTableProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const { departments, roles, rowOf, textsOf } = useUserTable(data, onDetail);

  // The cells of rowOf come first, so that the name set here wins over one from there.
  const row = (user: UserRecord) => ({
    ...rowOf(user),
    name: (
      <View style={styles.name}>
        <Initials user={user} />
        <Typography style={styles.text}>{userName(user)}</Typography>
      </View>
    ),
  });

  return (
    <ListWrapper
      {...filters}
      searchable
      id="user-stafflist"
      data={data}
      searchedTexts={textsOf}
      CardComponent={NameCard}
      onAdd={onAdd}
      addTitle={t("feature_user.staff_list.add")}
      onDetail={onDetail}
      itemLabel={t("feature_user.stafflist.item_count_label")}
      tableMapFn={row}
      tableProps={{ style: [styles.table, { borderColor: theme.divider }] }}
      fields={[
        { key: "name", label: t("feature_user.stafflist.tableHeader.name"), orderBy: "_name" },
        {
          key: "department",
          label: t("feature_user.stafflist.tableHeader.department"),
          orderBy: "_department",
          filter: departments,
          filterBy: "_department",
        },
        {
          key: "role",
          label: t("feature_user.stafflist.tableHeader.role"),
          filter: roles,
          filterBy: "_roles",
        },
        { key: "action", label: "", width: 40 },
      ]}
    />
  );
}

/**
 * The name may shrink below its natural width, so that a long one gives way inside its cell
 * instead of pushing into the next column.
 */
const styles = StyleSheet.create({
  table: { borderWidth: 0.5, borderRadius: 8 },
  name: { flexDirection: "row", alignItems: "center", gap: space.md, flexShrink: 1, minWidth: 0 },
  text: { flexShrink: 1 },
});
