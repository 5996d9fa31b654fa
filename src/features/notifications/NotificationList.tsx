import type { Communication } from "fhir/r4";
import type { TFunction } from "i18next";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Notification } from "#/components/cards/Notification";
import { Container } from "#/components/foundation/Container";
import type { ListFilterOption, ListSortOption } from "#/components/lists/filterRecords";
import { List } from "#/components/lists/List";
import { NO_RESULT } from "#/components/lists/NothingFound";
import { useToolbar } from "#/components/shell/useToolbar";
import { parseReference } from "#/fhir/helpers";
import { resourceTypeKey } from "#/i18n/keys";

interface NotificationListProps {
  data: Communication[];
  onDetail: (notification: Communication) => void;
}

/** The records hold the keys of their texts; the user searches for what is on the screen. */
interface SearchedNotification {
  notification: Communication;
  shown: string[];
}

const shownTexts = ({ about, payload = [] }: Communication, t: TFunction) => [
  t(resourceTypeKey(parseReference(about?.[0])[0])),
  ...payload.map(({ contentString = "" }) => t(contentString)),
];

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
  const rows = useToolbar<SearchedNotification>({
    type: "list",
    label: t("notifications"),
    data: data.map((notification) => ({ notification, shown: shownTexts(notification, t) })),
    filters: [{ ...filter, fn: ({ notification }) => filter.fn(notification) }],
  });

  return (
    <Container id="user-notificationlist-container">
      <List
        id="user-notificationlist"
        data={rows?.map(({ notification }) => notification) ?? []}
        CardComponent={Notification}
        onDetail={onDetail}
        searchable={false}
        // Without any notification there is nothing to choose from, and the list says so.
        {...(data.length > 0 && {
          filters: [filter],
          sortOptions: notificationSortOptions(),
          filterButton: { ...choice, all: true, multiple: true },
          placeholder: NO_RESULT,
        })}
      />
    </Container>
  );
}
