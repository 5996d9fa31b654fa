/** The settings that pure functions over resources need; the application keeps them up to date. */
export const fhirContext: {
  /** Code of the interface language; absent until one is chosen. */
  language?: string;
  /** Length of a bookable time in minutes. */
  slotDuration: number;
} = { slotDuration: 30 };
