import { biometricsSettings } from "#/config/settings";

/** What an answer holds of use here; a refused request's holds none of it. */
interface BiometricsAnswer {
  DetectedFaces?: { FaceRects?: unknown[] };
  Extract?: { Template?: string };
  Match?: { Score?: number };
}

/** Goes straight to the service: a user's token and the queue of writes are no business of it. */
async function ask(path: string, body: object): Promise<BiometricsAnswer> {
  const { BIOMETRICS_API_URL, BIOMETRICS_API_KEY } = biometricsSettings;
  const response = await fetch(BIOMETRICS_API_URL + path, {
    method: "POST",
    headers: { "Content-Type": "application/json", "Ocp-Apim-Subscription-Key": BIOMETRICS_API_KEY },
    body: JSON.stringify(body),
  });
  return response.json();
}

/** Pictures and templates travel as base64 text. */
const actions = {
  detect: (picture: string) => ask("/face_detect", { Check: { Image: picture } }),
  extract: (picture: string) =>
    ask("/extract", { Extract: { Type: "FACE", Format: "BIOPASS", Artifact: picture } }),
  match: (stored: string, taken: string) =>
    ask("/match", { Match: { Type: "FACE", Format: "BIOPASS", Artifact_A: stored, Artifact_B: taken } }),
};

/** The service's operations, the same for the whole life of a screen. */
export const useActions = () => actions;
