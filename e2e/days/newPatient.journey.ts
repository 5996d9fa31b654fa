/*
 * Leads one appointment from booking to reminder, and then a laboratory result to its reader, with
 * the patient in the browser and the clinic writing to the server meanwhile. The id read from the
 * address of the appointment's page links the two sides: the clinic confirms and reminds by it,
 * and the page must end up there again. The clinic's requests do not pass through the line, so
 * cutting it hits the browser alone.
 */
import { bookingDialog, chooseFirstTime, completeBooking, saveBooking } from "../booking";
import { openClinic } from "./clinic";
import { expect, insist, openNews, signUp, test } from "./day";

test("a new patient signs up, books, is reminded and reads the result", async ({ page, server, line }) => {
  const clinic = await openClinic(server);
  await signUp(page, {
    firstName: "Awa",
    lastName: "NDIAYE",
    gender: "Féminin",
    birthDate: "1994-05-17",
    phone: "655443322",
  });

  await page.getByRole("button", { name: "Prendre rendez-vous" }).click();
  // The chosen time is kept to recognise the appointment when the reminder has led back to it.
  const time = await chooseFirstTime(page, "Dr Solange Marie MBALLA");
  await completeBooking(page, "Awa");
  await bookingDialog(page).getByLabel("Motif principal").fill("Toujours fatiguée");
  line.cut();
  // Pressed once and not through `insist`, as a single press has to be enough even while the line
  // is down.
  await saveBooking(page).click();
  // Accepted on the device; the server has it once the line is back.
  await expect(bookingDialog(page)).toBeHidden();
  await page.goto("/appointments");
  const open = page.getByRole("button", { name: /^Ouvrir: / });
  // Either the status label or a button that opens the appointment will do. `last()` settles on
  // one element where both are present.
  await page.getByText("En attente", { exact: true }).or(open).last().click();
  await page.waitForURL("**/appointments/*");

  // The path `/appointments/abc` splits into an empty part, `appointments` and `abc`, so the id is
  // at index 2.
  const appointment = new URL(page.url()).pathname.split("/")[2];
  await clinic.confirm(appointment);
  await expect(page.getByText("Confirmé", { exact: true }).first()).toBeVisible();

  await page.goto("/dashboard");
  await expect(page.getByText("Mon prochain rendez-vous")).toBeVisible();
  // The reminder is written after the cut, so on a bad connection the page has to recover before
  // the announcement can appear.
  line.cut();
  const awa = await clinic.patientNamed("NDIAYE");
  await clinic.remind(awa, appointment);
  await openNews(page, "Rappel : vous avez un rendez-vous à venir");
  await page.waitForURL(`**/appointments/${appointment}`);
  await expect(page.getByText(time).first()).toBeVisible();

  await clinic.reportHaemoglobin(awa, 9.8);
  await openNews(page, "Les résultats de l'analyse que vous avez demandée sont prêts");
  const test = page.getByRole("dialog", { name: "Examens" });
  const results = test.getByRole("tab", { name: "Résultats" });
  // The value was reported as 9.8 and is shown with the decimal comma of French.
  await insist(results, test.getByText("9,8"));
  await expect(test.getByText("Anémie modérée.")).toBeVisible();
});
