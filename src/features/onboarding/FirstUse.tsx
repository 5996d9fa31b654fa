import { useState } from "react";
import { useClient } from "#/core/ClientProvider";
import { general$, saveStores } from "#/core/stores";
import { Language } from "./Language";
import { Onboarding } from "./Onboarding";

/** What a new installation shows before its first page. */
export function FirstUse() {
  const { setLanguage } = useClient();
  const [step, setStep] = useState<"language" | "introduction">("language");

  /** Saved at once: whoever closes the page right after it isn't asked again. */
  function end() {
    general$.isFirstUse.set(false);
    saveStores();
  }

  function introduce(code: string) {
    setStep("introduction");
    setLanguage(code);
  }

  if (step === "language") return <Language onContinue={introduce} />;
  return <Onboarding onPrevious={() => setStep("language")} onSkip={end} onFinish={end} />;
}
