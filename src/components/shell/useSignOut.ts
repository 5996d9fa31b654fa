import { useClient } from "#/core/ClientProvider";
import { general$ } from "#/core/stores";

/** Signs out in any case: a failure keeps nobody in the signed-in pages. */
export function useSignOut() {
  const { signOut } = useClient();
  return () => {
    signOut().catch((error) => console.error("Sign out error:", error));
    general$.userProfile.delete();
  };
}
