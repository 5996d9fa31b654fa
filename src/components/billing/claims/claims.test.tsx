/*
 * Checks a claim's amounts and insurer name as plain functions, then draws the two claim cards and
 * looks for what the user reads. A mocked client stands in for the server, so the requests can be
 * counted.
 */
import { act, screen } from "@testing-library/react-native";
import type { Client } from "#/core/Client";
import { draw } from "#/testing/draw";
import { Claim } from "./Claim";
import { claimAmounts, insurerTitle, type ListedClaim } from "./claimAmounts";
import { InsurerClaim } from "./InsurerClaim";

const claim = (fields: object) => ({ resourceType: "Claim", ...fields }) as ListedClaim;
/**
 * The item without a price adds nothing: 1000 + 2500 makes 3500.
 */
const items = [{ net: { value: 1000 } }, {}, { net: { value: 2500 } }];

// toEqual ignores undefined fields, so an empty object means that neither amount is known. A
// stated total of 0 wins over the items' 3500.
test.each<[string, object, ReturnType<typeof claimAmounts>]>([
  ["its items", { item: items }, { total: 3500 }],
  ["a total of nothing", { item: items, total: { value: 0 } }, { total: 0 }],
  [
    "items in two currencies",
    { item: [{ net: { value: 10, currency: "EUR" } }, { net: { value: 500, currency: "XAF" } }] },
    {},
  ],
  ["no amount", { item: [{}] }, {}],
  ["the insurer's answer", { exchange: { response: { totalBenefit: 0 } } }, { adjudicated: 0 }],
])("a claim's amounts from %s", (_source, fields, amounts) =>
  expect(claimAmounts(claim(fields))).toEqual(amounts),
);

test("an insurer is known by its record, else by the reference", () => {
  expect(insurerTitle(claim({ insurer: { display: "B", resource: { name: "A" } } }))).toBe("A");
  // An empty name counts as missing, so the reference's display is used.
  expect(insurerTitle(claim({ insurer: { display: "B", resource: { name: "" } } }))).toBe("B");
  expect(insurerTitle(claim({}))).toBeUndefined();
});

/**
 * Gives the same service request whatever is asked for.
 */
const get = jest.fn(async () => ({
  resourceType: "ServiceRequest",
  category: [{ coding: [{ code: "108252007" }] }],
}));
const client = { get } as unknown as Client;

test("a claim's card names the billed service and writes the claim's own currency", async () => {
  const item = claim({
    id: "c1",
    total: { value: 13500, currency: "EUR" },
    extension: [{ url: "reference", valueReference: { reference: "ServiceRequest/s1" } }],
  });

  // The same claim is drawn twice to show that both cards share one request.
  draw(
    <>
      <Claim item={item} />
      <Claim item={item} />
    </>,
    { client },
  );
  // Lets the mocked answer arrive and the cards redraw before anything is looked up.
  await act(async () => undefined);
  expect(screen.getAllByText("Laboratory analysis")).toHaveLength(2);
  // Comparing the whole call list fails on a second request as well as on a wrong reference.
  expect(get.mock.calls).toEqual([["ServiceRequest/s1"]]);
  expect(screen.getAllByText("13,500 EUR")).toHaveLength(2);
  expect(screen.getAllByText("—")).toHaveLength(2);
});

test("an insurer's claim without identifier and type has a dash for its title and nothing to open", () => {
  draw(<InsurerClaim item={claim({ id: "c1", created: "2025-05-03" })} />);
  expect(screen.getAllByText("—")).toHaveLength(2);
  expect(screen.queryByTestId("c1-open")).toBeNull();

  // With a press handler the same card can be opened.
  screen.rerender(<InsurerClaim item={claim({ id: "c1" })} onPress={jest.fn()} />);
  expect(screen.getByTestId("c1-open")).toBeTruthy();
});
