import type { ComponentType } from "react";
import type { TenantType } from "#/core/tenant";

/** A screen that no route shows. Each file of screens/<feature>/ exports one as `screen`. */
export interface Screen {
  title: string;
  /** Whose users see it. */
  tenants: readonly [TenantType, ...TenantType[]];
  /** Takes its data and callbacks from `useHost`. */
  Component: ComponentType;
}
