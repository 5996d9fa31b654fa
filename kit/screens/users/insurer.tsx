/*
 * Shows one user of the insurer: the first by name, since useUserHost returns the users sorted.
 */
import { InsurerFacilityUserDetail } from "#/features/users/insurer/InsurerFacilityUserDetail";
import type { Screen } from "../../screen";
import { useUserHost } from "./useUserHost";

function InsurerUser() {
  const [user] = useUserHost("tenant-insurer").users;
  return <InsurerFacilityUserDetail user={user} />;
}

export const screen: Screen = { title: "An insurer's user", tenants: ["insurer"], Component: InsurerUser };
