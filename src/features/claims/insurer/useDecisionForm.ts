import { useState } from "react";
import { type DefaultValues, type FieldValues, useForm } from "react-hook-form";
import type { RuleResult } from "#/components/billing/claims/ruleResult";
import { succeeds } from "#/components/foundation/succeeds";

interface Decision<Entries, Body> {
  empty: Entries;
  /** Tells what is sent, or why nothing is. */
  build: (entries: Entries) => RuleResult<Body> | undefined;
  onSubmit: (body: Body) => unknown;
  onClose: () => void;
}

/** The entries of a dialog that sends one decision. They last until it was accepted or the dialog is closed. */
export function useDecisionForm<Entries extends FieldValues, Body>(decision: Decision<Entries, Body>) {
  const { empty, build, onSubmit, onClose } = decision;
  const { control, handleSubmit, reset } = useForm<Entries>({
    defaultValues: empty as DefaultValues<Entries>,
  });
  const [error, setError] = useState<string>();

  function close() {
    reset(empty);
    setError(undefined);
    onClose();
  }

  const save = handleSubmit(async (entries) => {
    const result = build(entries);
    setError(result?.error);
    const body = result?.body;
    if (body && (await succeeds(() => onSubmit(body)))) close();
  });

  return { control, error, close, save };
}
