/*
 * Ends a session on the server's side while a field holds unsaved text, then looks for that text
 * under two users in turn. The same test runs for a plain page, a records page and a form inside a
 * dialog, which differ only in path, field and an optional step to open the form. Failing answers
 * from the server together with a closed socket end the session, without a press in the form.
 */
import type { Locator, Page } from "@playwright/test";
import { CLARISSE, WITH_NEWS } from "../server/testServer";
import { expect, test } from "./server";
import { askForCode, signIn } from "./steps";

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

interface Entry {
  path: string;
  /** Where the field stands, once its form is open. */
  field: (page: Page) => Locator;
  /**
   * Needed only where the field is not on the page from the start, and repeated after each visit
   * to the path.
   */
  open?: (page: Page) => Promise<unknown>;
}

const TYPED = "Dactylo";

const ENTRIES: Record<string, Entry> = {
  "a name": { path: "/account", field: (page) => page.getByLabel("Prénom") },
  "personal data": {
    path: "/records/demographics",
    field: (page) => page.getByRole("textbox", { name: "Profession" }),
  },
  "a form in a dialog": {
    path: "/records/coverage",
    open: (page) => button(page, "Ajouter").first().click(),
    field: (page) => page.getByRole("dialog").getByLabel("Numéro du bénéficiaire"),
  },
};

for (const [name, { path, field, open }] of Object.entries(ENTRIES)) {
  test(`${name}, typed before the session ended, outlives a reload for the same user alone`, async ({
    page,
    server,
  }) => {
    let cut = () => Promise.resolve();
    // Set up before signing in, because only sockets opened later are routed. Each new connection
    // replaces `cut`, which therefore closes the latest one; until the first it does nothing.
    await page.routeWebSocket(/socket/, (socket) => {
      socket.connectToServer();
      cut = () => socket.close();
    });
    // Listening starts before sign-in, since the message may come while the field is still being
    // filled. It is awaited before the cut, so that there is a connection to close.
    const connected = page.waitForEvent("console", (message) => message.text().startsWith("Connecté"));
    await signIn(page, CLARISSE, path);
    await open?.(page);
    await field(page).fill(TYPED);
    await connected;

    // The 401 answers must be in place before the socket closes, as the requests that follow the
    // reconnection are what meets them.
    await server.control("POST", "faults", { pathPattern: "^/api/", failStatus: 401 });
    // Once it is connected again it asks for the news it has missed.
    await cut();
    await expect(page.getByRole("dialog", { name: "Connexion" })).toBeVisible();
    // Lifted before the reload, or the sign-ins below would be refused as well.
    await server.control("DELETE", "faults");
    await page.reload();

    // The other user comes first on purpose: the text must stay hidden from them, and their visit
    // and sign-out must not erase it for its owner, who signs in after them.
    await askForCode(page, WITH_NEWS);
    await expect(page).toHaveURL(/\/dashboard$/);
    await page.goto(path);
    await open?.(page);
    await expect(field(page)).not.toHaveValue(TYPED);
    await page.goto("/dashboard");
    await page.getByRole("button", { name: "Se déconnecter" }).last().click();

    await askForCode(page, CLARISSE);
    await expect(page).toHaveURL(/\/dashboard$/);
    await page.goto(path);
    await open?.(page);
    await expect(field(page)).toHaveValue(TYPED);
  });
}
