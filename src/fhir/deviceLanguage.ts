const deviceLocale = () =>
  globalThis.navigator?.language ?? Intl.DateTimeFormat().resolvedOptions().locale ?? "";

/** "fr" for a device set to fr_FR or fr-CM; empty when it tells no locale. */
export const getDeviceLanguage = (locale: string = deviceLocale()) =>
  locale.split(/[-_]/).find(Boolean) ?? "";
