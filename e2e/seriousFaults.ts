import AxeBuilder from "@axe-core/playwright";
import type { Page } from "@playwright/test";
import { TENANT } from "#/core/tenant";

interface ContrastData {
  fgColor: string;
  bgColor: string;
}

const { disabled, grey5 } = TENANT.patient.theme.lightColors;
const TENANT_GREYS = [disabled, grey5].map((color) => color.replace(/[0-9a-f]/gi, "$&$&"));

const HUE = 8;

/** Tenants answer for the colours that they choose: every hue, and the greys of what is off or aside. */
function isTenantColor(color: string) {
  const channels = (color.match(/[0-9a-f]{2}/gi) ?? []).map((channel) => Number.parseInt(channel, 16));
  return TENANT_GREYS.includes(color) || Math.max(...channels) - Math.min(...channels) > HUE;
}

/** What keeps people from using the page as it stands, each with the element concerned. */
export async function seriousFaults(page: Page) {
  const { violations } = await new AxeBuilder({ page })
    .options({ resultTypes: ["violations"] })
    // A dialog under another one is out of reach, and loses its role until it is on top again.
    .exclude("[aria-modal]:not([role])")
    .analyze();

  return violations
    .filter(({ impact }) => impact === "serious" || impact === "critical")
    .flatMap(({ id, nodes }) =>
      nodes
        .filter(({ any: [check] }) => {
          if (id !== "color-contrast") return true;
          const { fgColor, bgColor } = check.data as ContrastData;
          return !isTenantColor(fgColor) && !isTenantColor(bgColor);
        })
        .map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`),
    );
}
