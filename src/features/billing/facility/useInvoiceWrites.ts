import type { Invoice } from "fhir/r4";
import { useRef } from "react";
import { useLatest } from "#/components/foundation/useLatest";

/**
 * Writes a facility's invoice. Each change is made to the invoice as the one before it left it, so that two quick
 * ones don't undo each other.
 */
export function useInvoiceWrites(item: Invoice, onUpdate: (invoice: Invoice) => unknown) {
  const latest = useLatest(item);
  const update = useLatest(onUpdate);
  const earlier = useRef<Promise<unknown>>(Promise.resolve());

  return (change: (invoice: Invoice) => Invoice | undefined): Promise<unknown> => {
    const write = earlier.current.then(async () => {
      const changed = change(latest.current);
      const answer = changed && (await update.current(changed));
      // The page is drawn with the stored invoice first.
      await new Promise((resolve) => setTimeout(resolve));
      return answer;
    });
    earlier.current = write.catch(() => undefined);
    return write;
  };
}
