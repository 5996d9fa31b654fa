import { useState } from "react";
import { general$, saveStores } from "#/core/stores";
import { Language } from "./Language";
import { Onboarding } from "./Onboarding";

/** What a new installation shows before its first page. */
export function FirstUse() {
  const [step, setStep] = useState<"language" | "introduction">("language");

  /** Saved at once: whoever closes the page right after it isn't asked again. */
  function end() {
    general$.isFirstUse.set(false);
    saveStores();
  }

  if (step === "language") return <Language onContinue={() => setStep("introduction")} />;
  return <Onboarding onPrevious={() => setStep("language")} onSkip={end} onFinish={end} />;
}
