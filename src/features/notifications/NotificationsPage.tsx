/*
 * Loads the notifications and passes them to the list once the query has data, with a skeleton for
 * the time before. A pressed notification goes to the surrounding layout, which decides what to
 * open.
 */
import { useTranslation } from "react-i18next";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { notificationsService } from "#/services/notificationsService";
import { NotificationList } from "./NotificationList";

export function NotificationsPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.notifications.title"));
  // The layout may provide no handler; a press then does nothing.
  const { onNotification } = useAppLayout();
  const notifications = useQuery((fhirSync) => notificationsService.getNotifications(fhirSync)(), [], {
    readsOnFocus: true,
  });

  return (
    <PageContent query={notifications} skeleton={<SkeletonList />}>
      {(data) => <NotificationList data={data} onDetail={(notification) => onNotification?.(notification)} />}
    </PageContent>
  );
}
