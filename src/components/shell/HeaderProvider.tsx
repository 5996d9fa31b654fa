import { type PropsWithChildren, useEffect, useState } from "react";
import Toast from "react-native-toast-message";
import { general$ } from "#/core/stores";
import { HeaderContext, type HeaderDescriptor } from "./headerContext";

const ERROR_LIFE = 8_000;

/** Connects the page on show with the header around it. */
export function HeaderProvider({ children }: PropsWithChildren) {
  const [header, setHeader] = useState<HeaderDescriptor>();
  const [search, setSearch] = useState<string>();
  const [title, setTitle] = useState<string>();
  const [toasts, setToasts] = useState(() => general$.toasts.get() ?? []);

  useEffect(() => general$.toasts.onChange(({ value }) => setToasts(value ?? [])), []);
  useEffect(() => general$.error.onChange(({ value }) => value && showError(value)), []);

  return (
    <HeaderContext value={{ header, setHeader, search, setSearch, title, setTitle, toasts, setToasts }}>
      {children}
    </HeaderContext>
  );
}

function showError(message: string) {
  Toast.show({ type: "error", text1: message });
  setTimeout(() => general$.error.delete(), ERROR_LIFE);
}
