import { observable } from "#/core/observable";
import type { ToastCardProps } from "./ToastCard";

/** The message that the application's toast host shows now, for the dialogs that lie over it. */
export const shownToast$ = observable<{ message?: ToastCardProps }>({});
