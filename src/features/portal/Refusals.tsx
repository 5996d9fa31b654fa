import { useLoaded } from "#/components/foundation/useLoaded";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useValue } from "#/core/hooks/useValue";
import { refusedWrites$, unreadRefusals } from "#/core/refusedWrites";
import { general$ } from "#/core/stores";
import type { RefusalDialogProps } from "./RefusalDialog";

// Few ever see it.
const loadDialog = () => import("./RefusalDialog").then(({ RefusalDialog }) => RefusalDialog);

/** Tells the user of writes that had waited for a connection and were then refused. */
export function Refusals() {
  const { isLocked } = useAppLayout();
  const userId = useValue(general$.userProfile.id);
  const refusals = unreadRefusals(useValue(refusedWrites$), userId);
  if (!userId || isLocked || refusals.length === 0) return null;
  return <LoadedDialog refusals={refusals} />;
}

function LoadedDialog(props: RefusalDialogProps) {
  const RefusalDialog = useLoaded(loadDialog);
  return RefusalDialog && <RefusalDialog {...props} />;
}
