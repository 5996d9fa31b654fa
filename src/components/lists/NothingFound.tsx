import { Placeholder } from "#/components/foundation/Placeholder";
import { space } from "#/components/foundation/spacing";

/** Stands in for the cards when there are records, but none that the search and the filters let through. */
export const NothingFound = () => <Placeholder {...NO_RESULT} aria-live="polite" style={CLEAR_OF_SEARCH} />;

export const NO_RESULT = { text: "no_result", bordered: false } as const;

const CLEAR_OF_SEARCH = { paddingVertical: space.lg };
