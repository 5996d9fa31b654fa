import { type ComponentType, lazy, Suspense } from "react";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useValue } from "#/core/hooks/useValue";
import { refusedWrites$, unreadRefusals } from "#/core/refusedWrites";
import { general$ } from "#/core/stores";
import type { RefusalDialogProps } from "./RefusalDialog";

// Few ever see it. What couldn't be loaded now is told at the next start.
const RefusalDialog = lazy(
  (): Promise<{ default: ComponentType<RefusalDialogProps> }> =>
    import("./RefusalDialog").then(
      (module) => ({ default: module.RefusalDialog }),
      () => ({ default: () => null }),
    ),
);

/** Tells the user of writes that had waited for a connection and were then refused. */
export function Refusals() {
  const { isLocked } = useAppLayout();
  const userId = useValue(general$.userProfile.id);
  const refusals = unreadRefusals(useValue(refusedWrites$), userId);
  if (!userId || isLocked || refusals.length === 0) return null;
  return (
    <Suspense fallback={null}>
      <RefusalDialog refusals={refusals} />
    </Suspense>
  );
}
