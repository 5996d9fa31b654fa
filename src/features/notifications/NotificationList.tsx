import type { Communication } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Notification } from "#/components/cards/Notification";
import { Container } from "#/components/foundation/Container";
import type { ListFilterOption, ListSortOption } from "#/components/lists/filterRecords";
import { List } from "#/components/lists/List";
import { useToolbar } from "#/components/shell/useToolbar";

interface NotificationListProps {
  data: Communication[];
  onDetail: (notification: Communication) => void;
}

const bySent = (a: Communication, b: Communication) => (a.sent ?? "").localeCompare(b.sent ?? "");

export const notificationSortOptions = (): ListSortOption<Communication>[] => [
  { key: "date", label: "date", compare: bySent },
];

export function NotificationList({ data, onDetail }: NotificationListProps) {
  const { t } = useTranslation();
  const [states, setStates] = useState(["unread", "read"]);
  const choice = {
    options: {
      unread: t("feature_user.notification_list.filter.unread"),
      read: t("feature_user.notification_list.filter.read"),
    },
    value: states,
    onChange: setStates,
  };
  const filter: ListFilterOption<Communication> = {
    ...choice,
    label: t("status"),
    fn: ({ received }) => states.includes(received ? "read" : "unread"),
  };
  const rows = useToolbar<Communication>({
    type: "list",
    label: t("notifications"),
    data,
    filters: [filter],
  });

  return (
    <Container id="user-notificationlist-container">
      <List
        id="user-notificationlist"
        data={rows ?? []}
        CardComponent={Notification}
        onDetail={onDetail}
        searchable={false}
        // Without any notification there is nothing to choose from, and the list says so.
        {...(data.length > 0 && {
          filters: [filter],
          sortOptions: notificationSortOptions(),
          filterButton: { ...choice, all: true, multiple: true },
        })}
      />
    </Container>
  );
}
