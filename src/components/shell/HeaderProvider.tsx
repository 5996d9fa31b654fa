import { type PropsWithChildren, useEffect, useState } from "react";
import Toast from "react-native-toast-message";
import { general$ } from "#/core/stores";
import { i18n } from "#/i18n/i18n";
import { HeaderContext, type HeaderDescriptor } from "./headerContext";

const ERROR_LIFE = 8_000;

/** Connects the page on show with the header around it. */
export function HeaderProvider({ children }: PropsWithChildren) {
  const [header, setHeader] = useState<HeaderDescriptor>();
  const [search, setSearch] = useState<string>();
  const [title, setTitle] = useState<string>();
  const [toasts, setToasts] = useState(() => general$.toasts.get() ?? []);

  useEffect(() => general$.toasts.onChange(({ value }) => setToasts(value ?? [])), []);
  useEffect(() => {
    if (general$.error.get()) showSessionEnd();
    return general$.error.onChange(({ value }) => value && showSessionEnd());
  }, []);

  return (
    <HeaderContext value={{ header, setHeader, search, setSearch, title, setTitle, toasts, setToasts }}>
      {children}
    </HeaderContext>
  );
}

/** The error is that of the request whose refusal ended the session, which says nothing to a patient. */
function showSessionEnd() {
  Toast.show({ type: "error", text1: i18n.t("auth.session_ended") });
  setTimeout(() => general$.error.delete(), ERROR_LIFE);
}
