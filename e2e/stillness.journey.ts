/*
 * Opens pages while the server delays its answers, and compares the height of one text before and
 * after the last part has arrived.
 */
import { CLARISSE } from "../server/testServer";
import { expect, test } from "./server";
import { signIn } from "./steps";

/** Pages that are read in several requests: what must keep its place, and what arrives last above it. */
const PAGES = [
  { path: "/records/treatments/medicationrequest-001", kept: "Prescripteur", last: /prévue\(s\)/ },
  { path: "/providers/doctors/practitioner-018", kept: "Biographie", last: /\(Odontologie\)/ },
];

for (const width of [390, 1400])
  for (const { path, kept, last } of PAGES)
    test(`nothing moves on ${path} while it arrives over a slow line, ${width} pixels wide`, async ({
      page,
      server,
    }) => {
      await page.setViewportSize({ width, height: 844 });
      await signIn(page, CLARISSE, "/account");
      // Set after the sign-in, which would otherwise be slowed as well.
      await server.control("POST", "faults", { delayMs: 700 });
      await page.goto(path);
      const top = async () => (await page.getByText(kept, { exact: true }).boundingBox())?.y;
      const first = await top();
      await expect(page.getByText(last)).toBeVisible();
      // Precision -1 allows less than 5 pixels: 212 to 216 passes, 212 to 218 doesn't.
      expect(await top()).toBeCloseTo(first ?? Number.NaN, -1);
    });
