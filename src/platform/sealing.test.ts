/*
 * Checks that a text sealed twice looks different each time, opens unchanged, and counts as lost
 * after one altered character.
 */
import { seal, unseal } from "./sealing";

const TEXT = '{"what":"a private matter, é"}';

it("opens what it has sealed, and nothing that was changed since", async () => {
  const sealed = await seal(TEXT);
  expect(sealed).not.toBe(await seal(TEXT));
  expect(await unseal(sealed)).toBe(TEXT);
  // The last four characters may hold padding; the one before them always carries data.
  const last = sealed.at(-5) === "A" ? "B" : "A";
  expect(await unseal(sealed.slice(0, -5) + last + sealed.slice(-4))).toBeUndefined();
});
