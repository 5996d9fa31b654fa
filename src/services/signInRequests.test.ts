/*
 * Runs the sign-in requests through a real `Client` whose `fetch` is replaced, so that address,
 * body, status and the turning of errors into results are tested together without a network.
 * `clientAnswering` builds a client that answers each request with one chosen status and notes the
 * request in `bodies`. That array is shared and nothing empties it, and the first test compares it
 * as a whole: a test that sends a request has to stand below it.
 */
import { Client } from "#/core/Client";
import { loginUser, otpUser, registerPatientUser } from "./signInRequests";

const bodies: string[] = [];

const clientAnswering = (status: number) =>
  new Client({
    baseUrl: "https://api.example/",
    tenantId: "t",
    type: "patient",
    fetch: (async (url: string, { body }: RequestInit) => {
      // Address and body become one string, so a single comparison checks both the path made from
      // `type` and the absence of `type` in the body.
      bodies.push(`${url} ${body}`);
      // The body claims success at every status. A result with `success` false therefore can't
      // have been read from the answer: it comes from the handler that catches the rejected
      // request.
      return new Response('{"success":true}', { status, headers: { "content-type": "application/json" } });
    }) as unknown as typeof fetch,
  });

const login = { type: "patient", phoneNumber: "237 612345678", birthDate: "1988-12-12" } as const;

it("posts the fields without the type", async () => {
  await expect(loginUser(clientAnswering(200))(login)).resolves.toEqual({ success: true });
  // Compares the whole list and not just its last entry, which also proves that one login sends
  // exactly one request.
  expect(bodies).toEqual([
    'https://api.example/patient/login {"phoneNumber":"237 612345678","birthDate":"1988-12-12"}',
  ]);
});

it("never blames a code for a lost connection or a server in trouble", async () => {
  const code = { type: "patient", user: "1", pin: "2" } as const;
  const client = clientAnswering(200);
  // Only this client's `post` is replaced, so its status 200 is never used: the rejection stands
  // for a request that got no answer at all.
  jest.spyOn(client, "post").mockRejectedValue(new TypeError("Failed to fetch"));
  // `Promise.all` keeps the order of its input, so the obstacles below belong to the lost
  // connection, 429, 503 and 401 in turn. The last is undefined because `failure` leaves the key
  // out when `obstacleOf` finds nothing to name: only then may the code itself be at fault.
  const answers = [client, ...[429, 503, 401].map(clientAnswering)].map((one) => otpUser(one)(code));
  expect((await Promise.all(answers)).map(({ obstacle }) => obstacle)).toEqual([
    "no_connection",
    "feature_user.pin_lock.rate_limited",
    "unexpected_error",
    undefined,
  ]);
});

it("never fails, and tells a rate limit apart", async () => {
  await expect(loginUser(clientAnswering(429))(login)).resolves.toMatchObject({
    success: false,
    rateLimited: true,
  });
  // `rateLimited` is expected to be false and not merely absent: `loginUser` sets it on every
  // failure, by comparing the status with 429.
  await expect(loginUser(clientAnswering(500))(login)).resolves.toMatchObject({
    success: false,
    rateLimited: false,
  });
  const registration = {
    gender: "male",
    lastName: "A",
    birthDate: "1988-12-12",
    phone: "1",
    terms: true,
  } as const;
  // Registration passes `failure` alone to its `catch`, so unlike a login its result has no
  // `rateLimited`, and a 401 adds no obstacle either.
  await expect(registerPatientUser(clientAnswering(401))(registration)).resolves.toEqual({ success: false });
});
