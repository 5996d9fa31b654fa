/** Of the workspace's sections. Titles stand at the same distance, whether or not there is a button beside them. */
export const SECTION_LOOK = {
  size: "sm",
  borderless: true,
  titleProps: { style: { minHeight: 40 } },
} as const;
