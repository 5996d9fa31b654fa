import { isOutage, statusOf, wasAnswered } from "#/core/answers";

/** The text that tells why the server didn't judge what was entered; none when it did. */
export function obstacleOf(error: unknown) {
  if (!wasAnswered(error)) return "no_connection";
  if (statusOf(error) === 429) return "feature_user.pin_lock.rate_limited";
  return isOutage(error) ? "unexpected_error" : undefined;
}
