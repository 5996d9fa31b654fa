import { useCallback, useEffect, useRef, useState } from "react";
import { AppState } from "react-native";
import { useClient } from "#/core/ClientProvider";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { onNews, onReplayed } from "#/core/serverNews";
import { awaitingLateAnswers } from "./lateAnswers";

type QueryOutcome<T> = {
  data?: T;
  loading: boolean;
  error?: string;
  /** The loader has answered, be it with nothing. */
  isLoaded: boolean;
};

export type QueryState<T> = QueryOutcome<T> & {
  /** Runs the loader now; gives its value, or nothing after a failure. Never rejects. */
  refetch: () => Promise<T | undefined>;
  /** Shows what a save answered in place of what was read. */
  setData: (data: T) => void;
};

interface QueryOptions {
  /**
   * Also loads when the user comes back to the application, when the server tells of a change, and when writes
   * that had waited have been sent. A page that is opened again loads in any case.
   */
  readsOnFocus?: boolean;
}

/**
 * Loads a screen's data when it first shows and whenever one of `deps` changes.
 * The last data stays while a new run is under way or after it failed.
 */
export function useQuery<T>(
  loader: (fhirSync: FhirStateSync) => Promise<T>,
  deps: readonly unknown[] = [],
  { readsOnFocus = false }: QueryOptions = {},
): QueryState<T> {
  // The identity of `refetch` is part of the contract and depends on a list that only the caller knows.
  "use no memo";
  const { fhirSync } = useClient();
  const [outcome, setOutcome] = useState<QueryOutcome<T>>({ loading: false, isLoaded: false });
  const latestRun = useRef(0);

  const refetch = useCallback(async () => {
    const run = ++latestRun.current;
    // A slow earlier answer must not replace what a later run brought: it may belong to another record.
    const settle = (change: Partial<QueryOutcome<T>>) => {
      if (run === latestRun.current) setOutcome((previous) => ({ ...previous, ...change }));
    };

    if (!fhirSync) {
      settle({ loading: false, error: "No client provided" });
      return undefined;
    }
    settle({ loading: true, error: undefined });
    let isRenewed = false;
    const service = awaitingLateAnswers(fhirSync, () => {
      const renew = (data: T) => {
        isRenewed = true;
        settle({ data, error: undefined, isLoaded: true });
      };
      loader(service).then(renew, () => undefined);
    });
    try {
      const data = await loader(service);
      settle({ ...(!isRenewed && { data }), loading: false, isLoaded: true });
      return data;
    } catch (failure) {
      settle({ loading: false, error: failure instanceof Error ? failure.message : "An error occured" });
      return undefined;
    }
  }, [fhirSync, ...deps]);

  useEffect(() => {
    refetch();
  }, [refetch]);

  useEffect(() => {
    if (!readsOnFocus) return;
    const watch = AppState.addEventListener("change", (state) => {
      if (state === "active") refetch();
    });
    const unsubscribe = [onReplayed(refetch), onNews(refetch)];
    return () => {
      watch.remove();
      for (const stop of unsubscribe) stop();
    };
  }, [readsOnFocus, refetch]);

  const setData = useCallback((data: T) => {
    // What is still being read is older than the save.
    latestRun.current++;
    setOutcome({ data, loading: false, isLoaded: true });
  }, []);

  return { ...outcome, refetch, setData };
}
