declare module "react-dom" {
  /** Draws the changes before it returns. */
  export function flushSync(change: () => void): void;
}
