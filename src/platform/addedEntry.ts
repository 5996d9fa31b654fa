/** On the device a finger is as quickly at the new entry. */
export function leadToAddedEntry() {}

export function leadToNextEntry() {}
