/** The translation key of a coded value: texts are filed under codes written with underscores. */
export const codedKey = (group: string, code: string) => `${group}.${code.replaceAll("-", "_")}`;
