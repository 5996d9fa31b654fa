/*
 * Records one dose from the dashboard, then reads the dispenses and the blood pressure of the same
 * patient. The dose is pressed over a line just cut, and is afterwards counted on the server
 * through a second session, independent of the page.
 */
import { CLARISSE } from "../../server/testServer";
import { expect, insist, openSection, signIn, test } from "./day";

test("a chronic patient follows her treatment, its doses, dispenses and blood pressure", async ({
  page,
  server,
  line,
}) => {
  await signIn(page, CLARISSE, "/dashboard");
  await page.getByRole("button", { name: /Amlodipine/ }).click();
  await expect(page.getByText("5 prise(s) sur 7 prévue(s) ces 7 derniers jours")).toBeVisible();
  line.cut();
  // `insist` looks for the message before each press, so a dose that already shows as recorded is
  // not pressed again. The exact count further down would reveal one recorded twice.
  await insist(
    page.getByRole("button", { name: "J'ai pris mon traitement" }),
    page.getByText(/^Prise enregistrée aujourd'hui à/),
  );
  await page.getByRole("tab", { name: "Délivrance" }).click();
  await page.getByRole("tabpanel", { name: "Délivrance" }).getByText("Amlodipine").first().click();
  await expect(page.getByText("90 comprimés").last()).toBeVisible();

  const { get } = await server.signIn(...CLARISSE);
  // Polled because the page may confirm the dose before the server has it.
  await expect
    .poll(async () => (await get("patient/treatments/medicationrequest-001/intakes")).body.intakes.length)
    .toBe(7);

  await page.goto("/records/patient-001");
  await openSection(page, "Constantes vitales");
  await insist(
    page.getByRole("button", { name: "Pression artérielle systolique" }),
    page.getByText("mmHg").first(),
  );
  await expect(page.getByRole("cell", { name: "158 mmHg" })).toBeVisible();
});
