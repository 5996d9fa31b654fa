import { type QueryState, useQuery } from "./useQuery";

type Identified = { id?: string };
type OptionsById<T> = Record<string, T>;
type OptionList<T> = readonly (T | undefined | null)[];

export function makeOptionsById<T extends Identified>(list?: OptionList<T> | null): OptionsById<T> {
  return Object.fromEntries((list ?? []).flatMap((item) => (item?.id ? [[item.id, item]] : [])));
}

/** Loads a list and gives it as a map from id to record. */
export function useOptionsById<T extends Identified>(
  loader: () => Promise<OptionList<T> | undefined | null>,
  deps: readonly unknown[] = [],
): QueryState<OptionsById<T>> {
  return useQuery(async () => makeOptionsById(await loader()), deps);
}
