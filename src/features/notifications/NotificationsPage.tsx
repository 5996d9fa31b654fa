import { useTranslation } from "react-i18next";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { fetch } from "#/services/fetch";
import { notificationsService } from "#/services/notificationsService";
import { NotificationList } from "./NotificationList";

export function NotificationsPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.notifications.title"));
  const { onNotification } = useAppLayout();
  const { data } = useQuery(
    async (fhirSync) => (await fetch(notificationsService.getNotifications(fhirSync))) ?? [],
  );

  if (!data) return <SkeletonList />;
  return <NotificationList data={data} onDetail={(notification) => onNotification?.(notification)} />;
}
