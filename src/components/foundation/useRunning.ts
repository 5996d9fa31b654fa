import { useRef, useState } from "react";

/** Runs one action at a time and tells while it runs. A failure goes on to the caller; `false` says that another one runs. */
export function useRunning() {
  const [isRunning, setIsRunning] = useState(false);
  const isBusy = useRef(false);

  async function run<T>(action: () => T | Promise<T>): Promise<T | false> {
    if (isBusy.current) return false;
    isBusy.current = true;
    setIsRunning(true);
    try {
      return await action();
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  }

  return { isRunning, run };
}
