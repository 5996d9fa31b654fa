/**
 * One-time codes being checked or already accepted. The set outlives the code page, which would otherwise
 * send a code that it was opened with once more when the user comes back to it.
 */
const submitted = new Set<string>();

export const markCodeUsed = (code: string) => submitted.add(code);
export const releaseCode = (code: string) => submitted.delete(code);
export const isCodeUsed = (code: string) => submitted.has(code);
