import type { Invoice } from "fhir/r4";
import { useLayoutEffect, useRef } from "react";
import { useLatest } from "#/components/foundation/useLatest";

/**
 * Writes a facility's invoice. Each change is made to the invoice as the one before it left it, so that two quick
 * ones don't undo each other.
 */
export function useInvoiceWrites(item: Invoice, onUpdate: (invoice: Invoice) => unknown) {
  const latest = useRef(item);
  const update = useLatest(onUpdate);
  const earlier = useRef<Promise<unknown>>(Promise.resolve());

  useLayoutEffect(() => {
    latest.current = item;
  }, [item]);

  return (change: (invoice: Invoice) => Invoice | undefined): Promise<unknown> => {
    const write = earlier.current.then(async () => {
      const changed = change(latest.current);
      const answer = changed && (await update.current(changed));
      if (answer) latest.current = changed;
      return answer;
    });
    earlier.current = write.catch(() => undefined);
    return write;
  };
}
