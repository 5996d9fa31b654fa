import type { ClaimExchange } from "#/components/billing/claims/claimExchange";

/** Sends a step of the insurer. Gives where the claim then stands, or nothing when the server didn't accept it. */
export type ClaimStep<Body> = (body: Body) => Promise<ClaimExchange | undefined>;

/** The step, telling what was accepted. */
export const telling =
  <Body>(step: ClaimStep<Body>, onAccepted: (exchange: ClaimExchange) => void): ClaimStep<Body> =>
  async (body) => {
    const exchange = await step(body);
    if (exchange) onAccepted(exchange);
    return exchange;
  };
