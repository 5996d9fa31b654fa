/** Keeps the whole text on one line. */
export const unbroken = (text: string) => text.replaceAll(" ", "\u00a0");

/** No line ends between a number and what it counts. */
export const withUnits = (text: string) => text.replace(/(\d) (?=[a-zµμ])/gi, "$1\u00a0");
