/** @jest-environment node */
import { CLARISSE, CONSENT_DUE, startTestServer, type TestServer, WITH_NEWS, WITH_PIN } from "../testServer";

/**
 * One server serves nearly all tests here, so accounts, the clock and failed attempts carry over
 * from one test to the next. Mind the order when adding or moving tests.
 */
let server: TestServer;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.stop());

const [phoneNumber, birthDate] = CLARISSE;

test("a code works once, and only for the phone it was sent to", async () => {
  const { body } = await server.anonymous.post("patient/login", {
    phoneNumber: `+${phoneNumber}`,
    birthDate,
  });
  expect(body).toEqual({ success: true, devCode: expect.stringMatching(/^\d{6}$/) });

  const redeem = (user: string) => server.anonymous.post("patient/otp", { user, pin: body.devCode });
  // The wrong phone is tried first on purpose: the failure must not use up the code, which the
  // next line redeems for the right phone.
  expect((await redeem(WITH_PIN[0])).body).toEqual({ success: false });
  const first = await redeem(phoneNumber);
  expect(first.body).toMatchObject({ success: true, user: { id: "user-021", firstName: "Clarisse" } });
  expect((await redeem(phoneNumber)).body).toEqual({ success: false });

  const { status } = await server.withToken(first.body.accessToken).get("patient/bootstrap");
  expect(status).toBe(200);
});

test("codes to one phone are limited, and free again for who had the right one", async () => {
  const [phone, born] = WITH_PIN;
  const order = () => server.anonymous.post("patient/login", { phoneNumber: phone, birthDate: born });
  for (let tries = 0; tries < 9; tries++) await order();
  // Nine orders came before, so this is the tenth and still brings a code. The eleventh is
  // refused, and redeeming this tenth code lifts the limit.
  const { body } = await order();
  expect((await order()).status).toBe(429);
  await server.anonymous.post("patient/otp", { user: phone, pin: body.devCode });
  expect((await order()).status).toBe(200);
});

test("a code is worth nothing after ten minutes", async () => {
  const { body } = await server.anonymous.post("patient/login", { phoneNumber, birthDate });
  // Eleven minutes are 660,000 ms, one minute past the life of a code. Nothing in these tests sets
  // the clock back, so later ones run at the moved time.
  await server.control("POST", "clock", { ms: 11 * 60_000 });
  expect((await server.anonymous.post("patient/otp", { user: phoneNumber, pin: body.devCode })).body).toEqual(
    {
      success: false,
    },
  );
});

test("credentials are exchanged for a token in two single steps", async () => {
  const { body: login } = await server.anonymous.post("patient/login", { phoneNumber, birthDate });
  const { body } = await server.anonymous.post("patient/otp", { user: phoneNumber, pin: login.devCode });
  // The credentials hold the account id and a ticket. This step redeems that ticket and gets a new
  // one as the code, which the next request turns into a token.
  const { body: started } = await server.anonymous.post("auth/login", body.credentials);
  expect(started.login).toBe("user-021");
  const { body: session } = await server.anonymous.post(`auth/login/${started.code}`);
  expect((await server.withToken(session.access_token).get("auth/me")).body.user.id).toBe("user-021");

  // Both tickets are spent by now, the code as well as the one in the credentials, so each replay
  // ends in 401.
  expect((await server.anonymous.post(`auth/login/${started.code}`)).status).toBe(401);
  expect((await server.anonymous.post("auth/login", body.credentials)).status).toBe(401);
});

test("guessing birth dates and codes ends in 429, also with fresh codes", async () => {
  const [user, rightDate] = CONSENT_DUE;
  // Each round adds one failure for the unmatched number and one wrong code for the user. The
  // user's fresh code in every round shows that ordering a new one doesn't reset the count of
  // wrong ones.
  for (let tries = 0; tries < 10; tries++) {
    await server.anonymous.post("patient/login", { phoneNumber: "237 699999999", birthDate: "1990-01-01" });
    await server.anonymous.post("patient/login", { phoneNumber: user, birthDate: rightDate });
    expect((await server.anonymous.post("patient/otp", { user, pin: "x" })).body).toEqual({ success: false });
  }
  // The same sign-in that failed ten times above. The eleventh is stopped by the limit, so it gets
  // 429 instead of an answer with success false.
  const login = { phoneNumber: "237 699999999", birthDate: "1990-01-01" };
  expect((await server.anonymous.post("patient/login", login)).status).toBe(429);
  expect((await server.anonymous.post("patient/otp", { user, pin: "x" })).status).toBe(429);
});

test("a new account exists once its phone is proven, and can ask for the code again", async () => {
  const phone = "237 677000111";
  const person = {
    gender: "female",
    firstName: "Awa",
    lastName: "DIOP",
    birthDate: "1995-05-05",
    terms: true,
  };
  expect((await server.anonymous.post("patient/register", { ...person, phone })).body.success).toBe(true);
  // No account exists yet. The sign-in finds the waiting registration by its phone, compares the
  // birth date and sends another code.
  const { body: again } = await server.anonymous.post("patient/login", {
    phoneNumber: phone,
    birthDate: person.birthDate,
  });
  const { body } = await server.anonymous.post("patient/otp", { user: phone, pin: again.devCode });
  expect(body.user).toMatchObject({ firstName: "Awa", lastName: "DIOP" });
  const { body: record } = await server.withToken(body.accessToken).get("patient/records/me");
  expect(record.patient).toMatchObject({ gender: "female", birthDate: "1995-05-05" });
  // The redeemed code has created the account, so the same registration now meets a taken number.
  expect((await server.anonymous.post("patient/register", { ...person, phone })).status).toBe(409);
});

test("one number is one account, with or without the zero that is dialled at home", async () => {
  const person = { gender: "female", lastName: "MARTIN", birthDate: "1995-05-05", terms: true };
  const { body: asked } = await server.anonymous.post("patient/register", {
    ...person,
    phone: "33 0612345671",
  });
  // The user is spelled as it was when registering, because the code is sent and redeemed under
  // the digits as typed, here 330612345671. The account itself is stored under 33612345671.
  const otp = { user: "33 0612345671", pin: asked.devCode };
  expect((await server.anonymous.post("patient/otp", otp)).body.user).toMatchObject({ lastName: "MARTIN" });

  // The first spelling equals the stored digits at once. The second gives 330612345671 and matches
  // only after spelledPhone has dropped the zero.
  for (const phoneNumber of ["33 612345671", "33 0612345671"]) {
    const { body } = await server.anonymous.post("patient/login", {
      phoneNumber,
      birthDate: person.birthDate,
    });
    expect(body.success).toBe(true);
    const { status } = await server.anonymous.post("patient/register", { ...person, phone: phoneNumber });
    expect(status).toBe(409);
  }
});

test("a changed number signs in once a code has proven it, and the old one until then", async () => {
  const [oldPhone, born] = WITH_NEWS;
  const person = await server.signIn(oldPhone, born);
  const change = async (valueString: string) => {
    // The server stores the extension list as it is sent, so the others must go along or they
    // would be lost. The old number is taken out so that the profile names just one.
    const others = person.user.extension.filter(({ url }: { url: string }) => url !== "phone-number");
    await person.put("me/user", {
      ...person.user,
      extension: [...others, { url: "phone-number", valueString }],
    });
  };

  // A number that already belongs to an account leads to that account, whoever else names it in a
  // profile. The birth date sent here isn't that of its owner, so the sign-in fails.
  await change(`+${CLARISSE[0]}`);
  await expect(server.signIn(CLARISSE[0], born)).rejects.toThrow();
  await change("+237 677000222");
  // The new number is free, but a move is only found together with the birth date of the account
  // that asks for it.
  await expect(server.signIn("237 677000222", "1990-01-01")).rejects.toThrow();
  // Naming a number in the profile leaves the account's own phone as it was, so the old one still
  // works. Signing in with the new number replaces it under the same account id, and after that
  // the old one finds nobody.
  expect((await server.signIn(oldPhone, born)).user.id).toBe(person.user.id);
  expect((await server.signIn("237 677000222", born)).user.id).toBe(person.user.id);
  await expect(server.signIn(oldPhone, born)).rejects.toThrow();
});

// Each case spoils one field of a person who would otherwise be accepted, so the refusal can only
// come from that field.
test.each([
  ["a minor", { birthDate: "2020-01-01" }],
  ["no agreement to the terms", { terms: false }],
  ["an impossible number", { phone: "237 1" }],
  ["no name", { lastName: " " }],
])("registering is refused with %s", async (_name, change) => {
  const person = {
    gender: "male",
    lastName: "DIOP",
    birthDate: "1995-05-05",
    phone: "237 677000112",
    terms: true,
  };
  const { status, body } = await server.anonymous.post("patient/register", { ...person, ...change });
  // The blank last name is refused as a missing text, the other cases by checks that answer 422,
  // hence two statuses.
  expect([400, 422]).toContain(status);
  expect(typeof body.error).toBe("string");
});

test("staff sign in with a password and can change it", async () => {
  const signIn = async (password: string) => {
    const { status, body } = await server.anonymous.post("auth/login", {
      login: "doctor@example.com",
      password,
    });
    if (status !== 200) return undefined;
    return (await server.anonymous.post(`auth/login/${body.code}`)).body.access_token as string;
  };
  const token = await signIn("demo-password");
  const staff = server.withToken(token);
  expect((await staff.get("ehr/bootstrap")).body.profile.id).toBe("user-004");
  expect((await staff.get("patient/records")).status).toBe(403);

  // A sign-in left halfway: its code is issued before the password changes and redeemed after.
  // Changing the password deletes unredeemed tickets too, so the code must fail.
  const open = await server.anonymous.post("auth/login", {
    login: "doctor@example.com",
    password: "demo-password",
  });
  const change = { oldPassword: "wrong", password: "another-password" };
  expect((await staff.put("me/change-password", change)).status).toBe(422);
  await staff.put("me/change-password", { ...change, oldPassword: "demo-password" });
  expect((await server.anonymous.post(`auth/login/${open.body.code}`)).status).toBe(401);
  // The new password stays in force on the shared server, so a later test can't sign this user in
  // with the first one.
  expect(await signIn("demo-password")).toBeUndefined();
  expect(await signIn("another-password")).toBeDefined();
});

test("a PIN is checked by the server, which stops guessing", async () => {
  const person = await server.signIn(...CLARISSE);
  expect((await person.put("me/pin", { pin: "12" })).status).toBe(422);
  const { body: profile } = await person.put("me/pin", { pin: "135791" });
  expect(profile.extension).toContainEqual({ url: "pin-enabled", valueBoolean: true });
  expect((await person.post("me/pin/verify", { pin: "135791" })).body).toEqual({ valid: true });
  // The right PIN above cleared the count, so all five wrong tries still get an answer. The sixth
  // request carries the right PIN and is refused all the same, as the limit is checked before the
  // PIN.
  for (let tries = 0; tries < 5; tries++)
    expect((await person.post("me/pin/verify", { pin: "000000" })).body).toEqual({ valid: false });
  expect((await person.post("me/pin/verify", { pin: "135791" })).status).toBe(429);
  const { body: cleared } = await person.delete("me/pin");
  expect(cleared.extension).toContainEqual({ url: "pin-enabled", valueBoolean: false });
});

test("saving the profile keeps what the user may set and ignores what only the server decides", async () => {
  const person = await server.signIn(...CLARISSE);
  // Has the shape of an entry that the server writes itself. If it were kept, the answer would
  // name the foreign record; instead the dependents are built from the account, and the record
  // stays out of reach.
  const stolen = { patientId: "patient-104", active: true, self: false };
  const { body } = await person.put("me/user", {
    ...person.user,
    firstName: "Clara",
    extension: [
      ...person.user.extension,
      { url: "patient-dependents", valueString: JSON.stringify(stolen) },
      { url: "notifications-sms", valueBoolean: true },
    ],
  });
  expect(body.firstName).toBe("Clara");
  expect(body.extension).toContainEqual({ url: "notifications-sms", valueBoolean: true });
  expect(JSON.stringify(body)).not.toContain("patient-104");
  expect((await person.get("patient/records/patient-104")).status).toBe(404);
});

test("without the switch the answers carry no code", async () => {
  // The switch is set when a server starts, so this test needs its own and has to stop it, since
  // afterAll only stops the shared one.
  const quiet = await startTestServer({ answerCodes: false });
  const { body } = await quiet.anonymous.post("patient/login", { phoneNumber, birthDate });
  expect(body).toEqual({ success: true });
  // The code is still sent; it is merely missing from the answer.
  expect(quiet.sentCodes).toHaveLength(1);
  await quiet.stop();
});
