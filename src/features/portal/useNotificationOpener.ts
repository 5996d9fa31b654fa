import type { Communication } from "fhir/r4";
import { useClient } from "#/core/ClientProvider";
import { general$ } from "#/core/stores";
import { notificationRoute } from "#/features/notifications/notificationRoute";
import { notificationsService } from "#/services/notificationsService";

/** Opens what a notification is about and records, meanwhile, that the user has seen it. */
export function useNotificationOpener(navigate: (href: string) => void) {
  const client = useClient();

  return (notification: Communication) => {
    if (!notification.received) {
      const seen = { ...notification, received: new Date().toISOString() };
      // The user has asked for what it is about, and can do nothing about a failure to note that.
      notificationsService
        .markReceived(client)(seen)
        .then(forgetToast, () => undefined);
    }
    const route = notificationRoute(notification);
    if (route) navigate(route);
  };
}

/** In the store, from where the shell takes its toasts: one that was opened must not come back. */
function forgetToast({ id }: Communication) {
  general$.toasts.set((toasts) => toasts?.filter((toast) => toast.id !== id));
}
