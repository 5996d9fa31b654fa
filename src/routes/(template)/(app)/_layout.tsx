import { Slot } from "expo-router";
import { SignedInGuard } from "#/features/auth/SignedInGuard";
import { PinLock } from "#/features/lock/PinLock";

export default function SignedInLayout() {
  return (
    <SignedInGuard>
      <PinLock>
        <Slot />
      </PinLock>
    </SignedInGuard>
  );
}
