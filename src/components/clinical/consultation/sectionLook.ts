/** Of the workspace's sections. Titles stand at the same distance, whether or not there is a button beside them. */
export const SECTION_LOOK = {
  size: "sm",
  borderless: true,
  titleProps: { style: { minHeight: 40 } },
} as const;

/** Whoever takes part came with the consultation or isn't known: nothing is still on its way. */
export const NOT_KNOWN = { text: "N/A" };
