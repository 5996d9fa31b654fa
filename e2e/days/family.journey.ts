/*
 * Follows one account that takes in three dependants: two children, who are added at once, and a
 * grown man, whose record opens only with a code sent by the server. Everything happens on one
 * page signed up at the start, and later steps rely on the names and birth dates entered earlier.
 * The line is cut before some of the decisive presses, which `insist` then repeats until their
 * effect shows. On a good connection `cut` does nothing, and the same steps simply succeed sooner.
 */
import { pickDay } from "../steps";
import { expect, goTo, insist, signUp, test } from "./day";

const CHILDREN = [
  { firstName: "Issa", gender: "Masculin", birthDate: "2019-06-11" },
  { firstName: "Aïcha", gender: "Féminin", birthDate: "2022-01-20" },
];

test("a mother keeps her children's records, and her father's once he allows it", async ({
  page,
  server,
  line,
}) => {
  await signUp(page, {
    firstName: "Mariama",
    lastName: "BELLO",
    gender: "Féminin",
    birthDate: "1985-03-02",
    phone: "699112233",
  });

  const menu = page.getByRole("dialog", { name: "Compte" });
  const form = page.getByRole("dialog", { name: "Créer un dépendant" });
  const open = page.getByRole("button", { name: "Ouvrir le menu" });
  // A wide page shows the entry directly, while a phone has it behind the menu button, so the menu
  // is opened only where the entry is not visible.
  if (!(await page.getByRole("button", { name: "Dépendants" }).isVisible())) await open.click();
  await page.getByRole("button", { name: "Dépendants" }).click();

  // Fills the form without saving it, because saving leads to different places for a child and for
  // an adult. The kinship option is looked for in the whole page, not within the form.
  const enter = async (firstName: string, gender: string, birthDate: string, kinship: string) => {
    await menu.getByRole("button", { name: "Ajouter un dépendant" }).click();
    await form.getByText(gender, { exact: true }).click();
    await form.getByLabel("Prénom").fill(firstName);
    await form.getByRole("textbox", { name: "Nom", exact: true }).fill("BELLO");
    await pickDay(page, "Date de naissance", birthDate);
    await form.getByRole("combobox", { name: "Lien de parenté" }).click();
    await page.getByRole("option", { name: kinship }).click();
  };
  const save = form.getByRole("button", { name: "Sauvegarder" });
  for (const { firstName, gender, birthDate } of CHILDREN) {
    await enter(firstName, gender, birthDate, "Enfant");
    // Cut when the form is already filled, so that the first press of the save button meets the
    // broken line. The child's name in the list is the proof that a press got through.
    line.cut();
    await insist(save, menu.getByText(`${firstName} BELLO`));
  }

  // The birth date of 1955 makes him an adult: the form then asks for a telephone number, and
  // saving leads to the dialog for the code instead of the list.
  await enter("Oumarou", "Masculin", "1955-08-09", "Parent");
  await expect(form.getByRole("heading", { name: "Personne majeure" })).toBeVisible();
  await form.getByLabel("Numéro de téléphone").fill("677889900");
  const unlocking = page.getByRole("dialog", { name: "Ouvrir le dossier" });
  await insist(save, unlocking);

  // He is at work. She looks for his record in the evening.
  await unlocking.getByRole("button", { name: "Fermer" }).click();
  // The reload drops what the page held in memory, so the record still waiting for its code has to
  // be found again from the list of records.
  await page.reload();
  await goTo(page, "Dossiers médicaux");
  await page.getByRole("main").getByText("Oumarou BELLO").click();
  await page.getByRole("button", { name: "Saisir le code" }).click();
  const code = unlocking.getByRole("textbox");
  const confirm = unlocking.getByRole("button", { name: "Confirmer" });
  // A wrong code comes first, to show that its refusal leaves the right one usable in the same
  // dialog.
  await code.fill("000000");
  await insist(confirm, page.getByText("Code invalide ou expiré."));
  await code.fill(server.sentCodes.at(-1) ?? "");
  line.cut();
  // This is the birth date entered above, 1955-08-09, so seeing it means that the record itself
  // has opened.
  await insist(confirm, page.getByText("9 août 1955"));

  await page.goBack();
  await page.getByRole("main").getByText("Aïcha BELLO").click();
  await expect(page.getByText("20 janvier 2022")).toBeVisible();
});
