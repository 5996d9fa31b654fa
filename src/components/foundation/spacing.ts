/** The distances between and around things, from parts of one control (`xs`) to parts of a page (`xxl`). */
export const space = { xs: 2, sm: 5, md: 10, lg: 15, xl: 20, xxl: 30 } as const;
