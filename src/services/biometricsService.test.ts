/*
 * Pins the whole HTTP request behind the three operations: address, method, headers and body. Each
 * table row calls one operation and states the path and body it should produce, while the shared
 * test replaces `fetch`, so nothing goes over the network.
 */
import { renderHook } from "@testing-library/react-native";
import { biometricsSettings } from "#/config/settings";
import { useActions } from "./biometricsService";

const { detect, extract, match } = renderHook(useActions).result.current;

it.each([
  {
    name: "a picture to look for faces in",
    ask: () => detect("cGljdHVyZQ=="),
    path: "/face_detect",
    body: { Check: { Image: "cGljdHVyZQ==" } },
  },
  {
    name: "a picture to make a template of",
    ask: () => extract("cGljdHVyZQ=="),
    path: "/extract",
    body: { Extract: { Type: "FACE", Format: "BIOPASS", Artifact: "cGljdHVyZQ==" } },
  },
  {
    name: "the stored template before the one just taken",
    ask: () => match("c3RvcmVk", "dGFrZW4="),
    path: "/match",
    body: { Match: { Type: "FACE", Format: "BIOPASS", Artifact_A: "c3RvcmVk", Artifact_B: "dGFrZW4=" } },
  },
])("sends the service $name, with its key alone", async ({ ask, path, body }) => {
  // `ask` reads the settings at the time of the call, so values set here count although the
  // operations were taken from the hook earlier.
  Object.assign(biometricsSettings, {
    BIOMETRICS_API_URL: "https://faces.example",
    BIOMETRICS_API_KEY: "key",
  });
  // Each row gets a new Response, as a response body can be read only once.
  const send = jest.spyOn(globalThis, "fetch").mockResolvedValue(new Response('{"Match":{"Score":55}}'));
  expect(await ask()).toEqual({ Match: { Score: 55 } });
  const [address, { method, headers, body: sent } = {}] = send.mock.lastCall ?? [];
  expect({ address, method, headers, body: JSON.parse(String(sent)) }).toEqual({
    address: `https://faces.example${path}`,
    method: "POST",
    headers: { "Content-Type": "application/json", "Ocp-Apim-Subscription-Key": "key" },
    body,
  });
});
