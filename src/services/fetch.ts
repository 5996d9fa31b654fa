import { showWaiting } from "#/core/showOutcome";
import { showUnexpectedError } from "#/core/showUnexpectedError";

/**
 * Runs a request for a screen. Never rejects: a failure, also one of `onResult`, is shown as a toast and
 * answers `false`. Of a write that has to wait it says so.
 */
export async function fetch<T>(
  request: () => Promise<T>,
  onResult?: (result: NonNullable<T>) => void,
): Promise<T | false> {
  try {
    const result = await request();
    showWaiting(result);
    if (result) onResult?.(result);
    return result;
  } catch (error) {
    console.error("[fetch] request failed:", error);
    showUnexpectedError(error);
    return false;
  }
}
