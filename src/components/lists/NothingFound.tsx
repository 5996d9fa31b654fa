import { Placeholder } from "#/components/foundation/Placeholder";

/** Stands in for the cards when there are records, but none that the search and the filters let through. */
export const NothingFound = () => <Placeholder {...NO_RESULT} aria-live="polite" />;

export const NO_RESULT = { text: "no_result", bordered: false } as const;
