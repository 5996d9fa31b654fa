/*
 * Runs the clock module on two mocked clocks: elapsed drives both, while fault shifts only the one
 * that a user can set.
 */
import { readClock, serverTime } from "./serverClock";

const HOUR = 3_600_000;
const START = Date.parse("2030-01-01T08:00:00Z");

it("tells the server's time on a device whose clock is wrong, and nothing once that was put right", () => {
  let [elapsed, fault] = [0, -3 * HOUR];
  jest.spyOn(performance, "now").mockImplementation(() => elapsed);
  jest.spyOn(Date, "now").mockImplementation(() => START + elapsed + fault);
  const answerAfter = (journey: number) => {
    const [askedAt, sent] = [Date.now(), START + elapsed];
    elapsed += journey;
    readClock({ headers: new Headers({ date: new Date(sent).toUTCString() }) } as Response, askedAt);
  };

  expect(serverTime()).toBeUndefined();
  answerAfter(1_000);
  elapsed += HOUR;
  // The lead was measured a second after sending: 3 h less 1 s, hence the second missing here.
  expect(serverTime()).toBe(START + elapsed - 1_000);
  // Read only after the phone has slept.
  answerAfter(2 * HOUR);
  expect(serverTime()).toBe(START + elapsed - 1_000);

  // The clocks now part by 3 h more than at the reading, far beyond the tolerance of 2 s.
  fault = 0;
  expect(serverTime()).toBeUndefined();
  answerAfter(0);
  expect(serverTime()).toBe(START + elapsed);
});
