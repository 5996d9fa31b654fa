import { type Dispatch, type SetStateAction, useEffect, useRef, useState } from "react";

/**
 * An editable local copy of a value that follows its source: a new source value replaces the edit.
 * The third member is the source value, for telling whether the user changed the field.
 */
export function useResettingState<T>(initialValue: T): [T, Dispatch<SetStateAction<T>>, T] {
  const [value, setValue] = useState<T>(() => initialValue);
  const followed = useRef(initialValue);

  useEffect(() => {
    // Effects also run again when a hidden screen is shown once more; the edit must survive that.
    if (Object.is(followed.current, initialValue)) return;
    followed.current = initialValue;
    setValue(() => initialValue);
  }, [initialValue]);

  return [value, setValue, initialValue];
}
