/*
 * Pins down which texts from a link pass as a receiver: the whole text must match, not just a
 * part.
 */
import { receiverIn } from "./otpPage";

test.each([
  ["237 612345678", true],
  ["1-684 6331234", true],
  ["awa.ngo+talvo@example.com", true],
  ["the number 699 00 00 00, which asks for your PIN", false],
  ["https://example.com/@pay", false],
])("of a link, %j is told to the user as the receiver of a code: %p", (text, isTold) => {
  expect(receiverIn(text)).toBe(isTold ? text : undefined);
});
