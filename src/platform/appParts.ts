/** Pages and tables that are fetched when they are needed; on the device they are installed. */
export function fetchPartsPatiently(): void {}

export function awaitPage(): () => void {
  return () => {};
}

export function onPageArrival(_listener: () => void): () => void {
  return () => {};
}

export function retryParts(): void {}

export function reloadNewBuild(_isAsked?: boolean): void {}
