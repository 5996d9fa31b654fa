/*
 * Starts the device's fingerprint reader on request and tells whether there is one; a capture
 * reaches the caller as a bare signal, without its images.
 */
import { useState } from "react";
import { fingerprintReader } from "#/platform/fingerprintReader";

const SETTINGS = { capture: "LEFT_HAND_FINGERS", output: "CAPTURE_AND_SEGMENTATION", fingers: 1 };

/** Takes fingerprints with the device's reader. The images stay out of the log. */
export function useFingerprint(onTaken?: () => void) {
  const [isMissing, setIsMissing] = useState(false);

  function capture() {
    // Judged anew at each capture. Without a reader the flag turns true and the optional call
    // below does nothing.
    setIsMissing(!fingerprintReader);
    fingerprintReader?.takeFingerprint(SETTINGS, {
      onStatusChanged: (status) => console.info(`onStatusChanged: ${status}`),
      onFingerCapture(images) {
        console.info(`onFingerCapture: ${images.length}`);
        onTaken?.();
      },
    });
  }

  return { capture, isMissing };
}
