/*
 * Starts the server with settings from the environment and prints how to sign in with the demo
 * accounts. The welcome waits until the port is open, so a failed start doesn't show it.
 */
import { createServer } from "./app";
import { DEMO_PATIENTS, DEMO_STAFF } from "./demo/people";

/**
 * A default stands in only for an unset variable, and PUBLIC_PORT falls back to whatever PORT has
 * become.
 */
const {
  PORT = "8080",
  HOST,
  DATA_DIR = ".data",
  APP_DIR,
  PUBLIC_PORT = PORT,
  DEV_CODE,
  TEST_CONTROL,
} = process.env;

function printWelcome() {
  const accounts = Object.values(DEMO_PATIENTS).map(
    ({ phone, birthDate, shows }) => `  +${phone.slice(0, 3)} ${phone.slice(3)}   ${birthDate}   ${shows}`,
  );
  console.log(`
Open http://localhost:${PUBLIC_PORT}

Sign in with a phone number and birth date:
${accounts.join("\n")}
Codes that a text message would bring are printed here.
Staff, over the API alone: ${Object.values(DEMO_STAFF).join(", ")}
`);
}

async function main() {
  const server = await createServer({
    dataDirectory: DATA_DIR,
    appDirectory: APP_DIR,
    deliverCode: (phone, code, purpose) => console.log(`Code for +${phone} (${purpose}): ${code}`),
    answerCodes: DEV_CODE !== "0",
    testControl: TEST_CONTROL === "1",
  });
  // Closing comes before the exit. As each listener runs once, repeating the same signal ends the
  // process at once if closing hangs.
  for (const signal of ["SIGINT", "SIGTERM"] as const)
    process.once(signal, () => server.close().then(() => process.exit(0)));
  await server.listen({ port: Number(PORT), host: HOST });
  printWelcome();
}

main().catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === "EADDRINUSE";
  console.error(isTaken ? `Port ${PORT} is taken. Choose another one: PORT=9000 npm start` : error);
  process.exit(1);
});
