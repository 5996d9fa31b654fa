/** The picture itself; nothing when the text isn't a data URL. */
export const base64Of = (dataUrl: string) => dataUrl.slice(dataUrl.indexOf(",") + 1 || dataUrl.length);
