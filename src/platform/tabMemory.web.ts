/** Keeps a text for this tab alone, through a reload. */
export const rememberInTab = (key: string, text: string) => sessionStorage.setItem(key, text);

export const recallInTab = (key: string) => sessionStorage.getItem(key) ?? undefined;

export const forgetInTab = (key: string) => sessionStorage.removeItem(key);
