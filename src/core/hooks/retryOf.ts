import type { QueryState } from "./useQuery";

type Reading = Pick<QueryState<unknown>, "data" | "error" | "loading" | "refetch">;

/** Reads again what couldn't be read; nothing while there are data, or there may be soon. */
export const retryOf = ({ data, error, loading, refetch }: Reading) =>
  data === undefined && error && !loading ? refetch : undefined;
