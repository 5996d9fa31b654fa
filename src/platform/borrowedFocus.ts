/** The device's screen reader finds what opens over the page by itself. */
export function useBorrowedFocus(_isOpen: boolean, _id: string) {}
