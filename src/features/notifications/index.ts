export { NotificationList, notificationSortOptions } from "./NotificationList";
