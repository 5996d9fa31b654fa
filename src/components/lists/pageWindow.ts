/** The pages that get a button, counted from 0: the current one in the middle where there are pages around it. */
export function pageWindow(page: number, pageCount: number, maxButtons = 5): number[] {
  const end = Math.min(pageCount, Math.max(0, page - Math.floor(maxButtons / 2)) + maxButtons);
  const start = Math.max(0, end - maxButtons);
  return Array.from({ length: Math.max(0, end - start) }, (_, offset) => start + offset);
}
