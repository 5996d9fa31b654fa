import { useRef, useState } from "react";
import { useHeldDialog } from "#/components/foundation/saving";
import { succeeds } from "#/components/foundation/succeeds";
import { useRunning } from "#/components/foundation/useRunning";
import { biometricsSettings } from "#/config/settings";
import { base64Of } from "./dataUrl";
import { faceCaptureErrorKey } from "./faceCaptureErrorKey";

interface Examiner<Finding> {
  /** What a picture counts as where there is no service to ask. */
  unexamined: Finding;
  /** Asks the service about the picture, given as base64 text. */
  examine: (picture: string) => Promise<Finding>;
}

interface Taken<Finding> {
  /** A data URL. */
  picture: string;
  finding: Finding;
}

/** Takes and examines pictures of a face. What one of them gave never counts for the next. */
export function useFacePicture<Finding>({ unexamined, examine }: Examiner<Finding>) {
  const [step, setStep] = useState<"capturing" | "examining">();
  const [taken, setTaken] = useState<Taken<Finding>>();
  const [error, setError] = useState<string>();
  const [isConfirmed, setIsConfirmed] = useState(false);
  const { isRunning: isConfirming, run } = useRunning();
  useHeldDialog(isConfirming);
  const latestPicture = useRef<string>(undefined);

  function clear(picture?: string) {
    latestPicture.current = picture;
    setStep(undefined);
    setTaken(undefined);
    setError(undefined);
    setIsConfirmed(false);
  }

  function fail(reason: unknown) {
    console.warn("[biometry] face capture failed", reason);
    setStep(undefined);
    setError(faceCaptureErrorKey(reason));
  }

  async function receive(picture: string) {
    clear(picture);
    if (!biometricsSettings.BIOMETRICS_ON) return setTaken({ picture, finding: unexamined });
    setStep("examining");
    try {
      const finding = await examine(base64Of(picture));
      if (latestPicture.current !== picture) return;
      setStep(undefined);
      setTaken({ picture, finding });
    } catch (reason) {
      if (latestPicture.current === picture) fail(reason);
    }
  }

  return {
    taken,
    /** A translation key. */
    error,
    isConfirmed,
    isExamining: step === "examining",
    isBusy: step !== undefined,
    clear,
    start() {
      clear();
      setStep("capturing");
    },
    /** Hands the outcome on, once; the caller answers `false` where it wasn't kept. */
    confirm: (action: () => unknown) => run(async () => setIsConfirmed(await succeeds(action))),
    isConfirming,
    camera: { show: step === "capturing", onCapture: receive, onFailure: fail },
  };
}
