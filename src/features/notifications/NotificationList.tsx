/*
 * Shows notifications as cards that can be searched, sorted by date and filtered by whether they
 * were read. `useListPage` receives the records with the filter, the sorting and the searched
 * texts, and its result is spread into `List`. Which states are chosen is kept here and shared by
 * the filter and its button.
 */
import type { Communication } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Notification } from "#/components/cards/Notification";
import { Container } from "#/components/foundation/Container";
import type { ListSortOption } from "#/components/lists/filterRecords";
import { List } from "#/components/lists/List";
import { useListPage } from "#/components/shell/useListPage";
import { useLocalized } from "#/core/hooks/useLocalized";

interface NotificationListProps {
  data: Communication[];
  onDetail: (notification: Communication) => void;
}

/**
 * A notification without a sent date counts as an empty text and so comes before the dated ones in
 * this order.
 */
const bySent = (a: Communication, b: Communication) => (a.sent ?? "").localeCompare(b.sent ?? "");

export const notificationSortOptions = (): ListSortOption<Communication>[] => [
  { key: "date", label: "date", compare: bySent },
];

export function NotificationList({ data, onDetail }: NotificationListProps) {
  const { t } = useTranslation();
  // Both states are chosen at first, so nothing is hidden.
  const [states, setStates] = useState(["unread", "read"]);
  const choice = {
    options: {
      unread: t("feature_user.notification_list.filter.unread"),
      read: t("feature_user.notification_list.filter.read"),
    },
    value: states,
    onChange: setStates,
  };
  // A notification counts as read once it has a `received` time. With just "unread" chosen, those
  // that have one drop out.
  const list = useListPage({
    label: t("notifications"),
    data,
    filters: [
      { ...choice, label: t("status"), fn: ({ received }) => states.includes(received ? "read" : "unread") },
    ],
    sortOptions: notificationSortOptions(),
    searchedTexts: useLocalized(Notification.texts),
  });

  // The list's own search is off because the header offers it. The button depends on the
  // unfiltered `data`, so it remains when the filter hides every card and the choice can be
  // undone.
  return (
    <Container id="user-notificationlist-container">
      <List
        {...list}
        id="user-notificationlist"
        CardComponent={Notification}
        onDetail={onDetail}
        searchable={false}
        filterButton={data.length > 0 ? { ...choice, all: true, multiple: true } : undefined}
      />
    </Container>
  );
}
