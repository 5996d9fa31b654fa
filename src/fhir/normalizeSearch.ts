/** The form in which texts are compared: no accents, ligatures, curled apostrophes, capitals or outer blanks. */
export const normalizeSearch = (text: string) =>
  text
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .toLowerCase()
    .replace(/[\u00a0\u202f]/g, " ")
    .replace(/[\u2018\u2019\u02bc]/g, "'")
    .replaceAll("œ", "oe")
    .replaceAll("æ", "ae")
    .trim();
