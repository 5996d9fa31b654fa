import { useCallback, useEffect, useRef, useState } from "react";
import { useClient } from "#/core/ClientProvider";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { awaitingLateAnswers } from "./lateAnswers";

type QueryOutcome<T> = { data?: T; loading: boolean; error?: string };

export type QueryState<T> = QueryOutcome<T> & {
  /** Runs the loader now; gives its value, or nothing after a failure. Never rejects. */
  refetch: () => Promise<T | undefined>;
};

/**
 * Loads a screen's data when it first shows and whenever one of `deps` changes.
 * The last data stays while a new run is under way or after it failed.
 */
export function useQuery<T>(
  loader: (fhirSync: FhirStateSync) => Promise<T>,
  deps: readonly unknown[] = [],
): QueryState<T> {
  // The identity of `refetch` is part of the contract and depends on a list that only the caller knows.
  "use no memo";
  const { fhirSync } = useClient();
  const [outcome, setOutcome] = useState<QueryOutcome<T>>({ loading: false });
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
        settle({ data });
      };
      loader(service).then(renew, () => undefined);
    });
    try {
      const data = await loader(service);
      settle({ ...(!isRenewed && { data }), loading: false });
      return data;
    } catch (failure) {
      settle({ loading: false, error: failure instanceof Error ? failure.message : "An error occured" });
      return undefined;
    }
  }, [fhirSync, ...deps]);

  useEffect(() => {
    refetch();
  }, [refetch]);

  return { ...outcome, refetch };
}
