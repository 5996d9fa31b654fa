/** Of what is about one thing: no wider than one can read. */
export const detailWidth = { width: "100%", maxWidth: 900, alignSelf: "center" } as const;
