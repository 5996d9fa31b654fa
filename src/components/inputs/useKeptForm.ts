import { useEffect, useState } from "react";
import type { FieldValues, Path, PathValue, UseFormReturn } from "react-hook-form";
import { useKeptEntries } from "#/core/hooks/useKeptEntries";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { compareObjects } from "#/fhir/compare";

type Kept<Values extends FieldValues> = Pick<
  UseFormReturn<Values, unknown, FieldValues>,
  "formState" | "getValues" | "setValue" | "watch"
>;

/** Keeps the entries of a whole form through the end of a session; see `useKeptEntries`. */
export function useKeptForm<Values extends FieldValues>(
  name: string,
  { formState, getValues, setValue, watch }: Kept<Values>,
) {
  const hasExpired = useValue(general$.hasExpired) === true;
  const [unsent, setUnsent] = useState<Values>();
  const { defaultValues } = formState;

  useEffect(() => {
    if (!hasExpired) return;
    const follow = () => {
      const values = getValues();
      setUnsent(compareObjects(values, defaultValues) ? undefined : { ...values });
    };
    follow();
    // What was being sent when the session ended empties the form later.
    const following = watch(follow);
    return () => following.unsubscribe();
  }, [hasExpired]);

  useKeptEntries(name, hasExpired ? unsent : undefined, (kept) => {
    for (const [field, value] of Object.entries(kept)) {
      setValue(field as Path<Values>, value as PathValue<Values, Path<Values>>, CHANGED);
    }
  });
}

const CHANGED = { shouldDirty: true, shouldValidate: true };
