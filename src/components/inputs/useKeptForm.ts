import { useEffect, useState } from "react";
import type { FieldValues, UseFormReturn } from "react-hook-form";
import { useKeptEntries } from "#/core/hooks/useKeptEntries";
import { signedInUser } from "#/core/stores";
import { compareObjects } from "#/fhir/compare";

type Kept<Values extends FieldValues> = Pick<
  UseFormReturn<Values, unknown, FieldValues>,
  "formState" | "getValues" | "reset" | "watch"
>;

/** With photographs a form is too much to be kept with every key. */
const PAUSE = 500;

/**
 * Keeps the entries of a whole form through a reload, as when a phone ends the page to open its camera, and through
 * the end of a session; see `useKeptEntries`. Whoever goes to another page gives them up.
 */
export function useKeptForm<Values extends FieldValues>(
  name: string,
  { formState, getValues, reset, watch }: Kept<Values>,
  /** What the entries belong to besides their user: they never come back for anything else. */
  source?: unknown,
) {
  const [unsent, setUnsent] = useState<Values>();
  const { defaultValues, isSubmitting } = formState;

  // What is being sent outlives a reload by itself: beside it the entries would invite to send them twice.
  const forget = useKeptEntries(
    name,
    isSubmitting ? undefined : unsent,
    // Against the defaults, so that the form counts as changed and can be sent.
    (kept) => reset({ ...getValues(), ...kept }, { keepDefaultValues: true }),
    source,
  );

  useEffect(() => {
    const follow = () => {
      const values = getValues();
      setUnsent(compareObjects(values, defaultValues) ? undefined : { ...values });
    };
    let pause = setTimeout(follow, PAUSE);
    const following = watch(() => {
      clearTimeout(pause);
      pause = setTimeout(follow, PAUSE);
    });
    return () => {
      clearTimeout(pause);
      following.unsubscribe();
    };
  }, [defaultValues]);

  useEffect(() => {
    const owner = signedInUser();
    return () => {
      if (signedInUser() === owner) forget();
    };
  }, []);
}
