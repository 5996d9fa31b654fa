import type { ClaimExchange } from "#/components/billing/claims/claimExchange";
import type { HostAnswer } from "#/components/foundation/succeeds";

/** Sends a step of the insurer. Gives where the claim then stands. */
export type ClaimStep<Body> = (body: Body) => HostAnswer<ClaimExchange>;

/** The step, telling what was accepted. */
export const telling =
  <Body>(step: ClaimStep<Body>, onAccepted: (exchange: ClaimExchange) => void): ClaimStep<Body> =>
  async (body) => {
    const exchange = await step(body);
    if (exchange) onAccepted(exchange);
    return exchange;
  };
