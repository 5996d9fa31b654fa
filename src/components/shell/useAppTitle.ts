import { useContext, useLayoutEffect } from "react";
import { ArePagesConcealed } from "#/components/overlays/concealment";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { setWindowTitle } from "#/platform/windowTitle";
import { useHeader } from "./headerContext";

/** Names the page on show in the header and in the window's title. */
export function useAppTitle(pageTitle: string | undefined) {
  // It can be a patient's name.
  const title = useContext(ArePagesConcealed) ? undefined : pageTitle;
  const { setTitle } = useHeader();
  const tenantTitle = useValue(general$.tenantSettings.title);

  useLayoutEffect(() => {
    if (!title) return;
    setTitle(title);
    return () => setTitle(undefined);
  }, [title, setTitle]);

  useLayoutEffect(() => {
    setWindowTitle([title, tenantTitle]);
    return () => setWindowTitle([tenantTitle]);
  }, [title, tenantTitle]);
}
