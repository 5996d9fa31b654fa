import { lazy, Suspense, useEffect, useState } from "react";
import { general$, saveStores } from "#/core/stores";
import { SuspenseFallback } from "#/features/startUp/SuspenseFallback";
import { Language } from "./Language";

/** Fetched while the language is being chosen, which nothing else should hold up. */
const loadIntroduction = () => import("./Onboarding");
const Introduction = lazy(() => loadIntroduction().then((module) => ({ default: module.Onboarding })));

/** What a new installation shows before its first page. */
export function FirstUse() {
  const [step, setStep] = useState<"language" | "introduction">("language");

  useEffect(() => {
    loadIntroduction().catch((error) => console.warn("Introduction not fetched yet:", error));
  }, []);

  /** Saved at once: whoever closes the page right after it isn't asked again. */
  function end() {
    general$.isFirstUse.set(false);
    saveStores();
  }

  if (step === "language") return <Language onContinue={() => setStep("introduction")} />;
  return (
    <Suspense fallback={<SuspenseFallback />}>
      <Introduction onPrevious={() => setStep("language")} onSkip={end} onFinish={end} />
    </Suspense>
  );
}
