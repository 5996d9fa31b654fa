interface FingerprintReader {
  takeFingerprint: (
    settings: { capture: string; output: string; fingers: number },
    listeners: { onStatusChanged: (status: string) => void; onFingerCapture: (images: unknown[]) => void },
  ) => void;
}

/**
 * The reader that a facility's device comes with. No package speaks to all of them, so a build for such devices
 * names its own here. The fingerprint that unlocks a phone is its owner's, not the patient's.
 */
export const fingerprintReader = undefined as FingerprintReader | undefined;
