/** Browsers keep none: what was saved lies with the user's own downloads. */
export function deleteOwnCopies(): void {}
