/*
 * Nests the signed-in pages in two wrappers: SignedInGuard is the outer one, so PinLock and the
 * pages are handed to it as children, and the pages in turn to PinLock. The name given to Pages is
 * that of the folder here with a layout of its own.
 */
import { SignedInGuard } from "#/features/auth/SignedInGuard";
import { PinLock } from "#/features/lock/PinLock";
import { Pages } from "#/features/PageGate";

export default function SignedInLayout() {
  return (
    <SignedInGuard>
      <PinLock>
        <Pages layouts={["records"]} />
      </PinLock>
    </SignedInGuard>
  );
}
