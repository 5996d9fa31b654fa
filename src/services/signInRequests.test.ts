import { Client } from "#/core/Client";
import { loginUser, otpUser, registerPatientUser } from "./signInRequests";

const bodies: string[] = [];

const clientAnswering = (status: number) =>
  new Client({
    baseUrl: "https://api.example/",
    tenantId: "t",
    type: "patient",
    fetch: (async (url: string, { body }: RequestInit) => {
      bodies.push(`${url} ${body}`);
      return new Response('{"success":true}', { status, headers: { "content-type": "application/json" } });
    }) as unknown as typeof fetch,
  });

const login = { type: "patient", phoneNumber: "237 612345678", birthDate: "1988-12-12" } as const;

it("posts the fields without the type", async () => {
  await expect(loginUser(clientAnswering(200))(login)).resolves.toEqual({ success: true });
  expect(bodies).toEqual([
    'https://api.example/patient/login {"phoneNumber":"237 612345678","birthDate":"1988-12-12"}',
  ]);
});

it("tells a lost connection from a refusal", async () => {
  const client = clientAnswering(200);
  jest.spyOn(client, "post").mockRejectedValue(new TypeError("Failed to fetch"));
  await expect(otpUser(client)({ type: "patient", user: "1", pin: "2" })).resolves.toEqual({
    success: false,
    isUnreachable: true,
  });
});

it("never fails, and tells a rate limit apart", async () => {
  await expect(loginUser(clientAnswering(429))(login)).resolves.toEqual({
    success: false,
    rateLimited: true,
  });
  await expect(loginUser(clientAnswering(500))(login)).resolves.toEqual({
    success: false,
    rateLimited: false,
  });
  await expect(otpUser(clientAnswering(500))({ type: "patient", user: "1", pin: "2" })).resolves.toEqual({
    success: false,
  });
  const registration = {
    gender: "male",
    lastName: "A",
    birthDate: "1988-12-12",
    phone: "1",
    terms: true,
  } as const;
  await expect(registerPatientUser(clientAnswering(401))(registration)).resolves.toEqual({ success: false });
});
