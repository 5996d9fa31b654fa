const texts = new Map<string, string>();

/** Keeps a text for as long as the application runs. */
export const rememberInTab = (key: string, text: string) => {
  texts.set(key, text);
};

export const recallInTab = (key: string) => texts.get(key);

export const forgetInTab = (key: string) => {
  texts.delete(key);
};
