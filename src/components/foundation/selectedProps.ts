/** Browsers know a selected state only for options and the like, so there a selected button or card is the current one. */
export const selectedProps = { accessibilityState: { selected: true }, "aria-current": true } as const;
