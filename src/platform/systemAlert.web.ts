/** The toolkit's own says nothing in a browser. */
export const systemAlert = (text: string): void => window.alert(text);
