/*
 * Switches between the administrators' list and a detail page. Just a flag is kept, since the
 * detail page takes no props and needs no user from here.
 */
import { useState } from "react";
import { AdminUserDetail } from "#/features/users/admin/AdminUserDetail";
import { AdminUserList } from "#/features/users/admin/AdminUserList";
import type { Screen } from "../../screen";

function OperatorUsers() {
  const [isOpen, setIsOpen] = useState(false);
  return isOpen ? <AdminUserDetail /> : <AdminUserList onAdminUserDetail={() => setIsOpen(true)} />;
}

export const screen: Screen = { title: "The operator's users", tenants: ["admin"], Component: OperatorUsers };
