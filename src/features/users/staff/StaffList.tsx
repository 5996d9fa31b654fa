/*
 * Narrows the staff once and offers the result in two tabs, a table and tiles. useStaffFilters
 * supplies the filters, useListPage takes them with the data and the searched texts, and both
 * views get the list that it returns.
 */
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { useListPage } from "#/components/shell/useListPage";
import { Tabs } from "#/components/tabs/Tabs";
import type { UserRecord } from "../userRecord";
import { useUserTable } from "../useUserTable";
import { StaffGrid } from "./StaffGrid";
import { StaffTable } from "./StaffTable";
import { useStaffFilters } from "./useStaffFilters";

interface StaffListProps {
  data: readonly UserRecord[];
  onAdd?: () => void;
  onDetail: (user: UserRecord) => void;
}

/** The people who work in a facility, as a table or as tiles. */
export function StaffList({ data, onAdd, onDetail }: StaffListProps) {
  const { t } = useTranslation();
  // The search looks through the same texts that StaffTable passes on for its rows.
  const { textsOf } = useUserTable(data, onDetail);
  const filters = useStaffFilters();
  const list = useListPage({
    label: t("feature_user.staff_list.label"),
    data,
    ...filters,
    searchedTexts: textsOf,
  });
  // Here list.data takes the place of the full data, so both tabs show the same people.
  const view = { ...filters, data: list.data, onDetail };

  return (
    <Container>
      <Tabs
        scrollEnabled
        id="user-stafflist-tabs"
        items={{
          "feature_user.staff_list.list": <StaffTable {...view} onAdd={onAdd} />,
          "feature_user.staff_list.card": <StaffGrid {...view} />,
        }}
      />
    </Container>
  );
}
