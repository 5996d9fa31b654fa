import { useMemo } from "react";
import { useTranslation } from "react-i18next";

/**
 * Gives `fn` back as a new function whenever the language changes or a table of labels arrives. Whatever writes
 * dates, amounts or the names of codes comes into a component this way: the React Compiler keeps what a function
 * answered until the function or its arguments change.
 */
export function useLocalized<Arguments extends unknown[], Answer>(
  fn: (...args: Arguments) => Answer,
): (...args: Arguments) => Answer {
  // The compiler would see that the answer doesn't use `t`, and keep the function for good.
  "use no memo";
  const { t } = useTranslation();
  return useMemo(
    () =>
      (...args) =>
        fn(...args),
    [fn, t],
  );
}
