/** Role → group → feature → whether the role may use it. */
export type PermissionMatrix = Record<string, Record<string, Record<string, boolean>>>;

export const ROLES = [
  "admin",
  "doctor",
  "nurse",
  "receptionist",
  "assistant",
  "cashier",
  "pharmacist",
] as const;
type Role = (typeof ROLES)[number];

const EVERYONE: readonly Role[] = ROLES;

/** The features by group, each with the roles that have it while the tenant hasn't decided. */
export const FEATURES: Record<string, Record<string, readonly Role[]>> = {
  patients: {
    view: EVERYONE,
    create: ["admin", "doctor", "receptionist", "assistant", "cashier"],
    edit: ["admin", "doctor", "nurse", "receptionist"],
  },
  consultations: {
    view: EVERYONE,
    create: ["admin", "doctor"],
    prescribe: ["admin", "doctor"],
    order_exams: ["admin", "doctor", "nurse"],
  },
  billing: {
    view_invoices: ["admin", "doctor", "receptionist", "cashier", "pharmacist"],
    create_invoice: ["admin", "doctor", "receptionist", "cashier"],
  },
  admin: {
    manage_users: ["admin"],
    view_analytics: ["admin", "doctor"],
    manage_permissions: ["admin"],
  },
};

const mapValues = <From, To>(record: Record<string, From>, change: (value: From) => To): Record<string, To> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));

export const DEFAULT_PERMISSIONS: PermissionMatrix = Object.fromEntries(
  ROLES.map((role) => [
    role,
    mapValues(FEATURES, (features) => mapValues(features, (holders) => holders.includes(role))),
  ]),
);

export interface Cell {
  role: string;
  group: string;
  feature: string;
}

/** Whoever took it from the administrators could never give it back. */
export const isLocked = ({ role, group, feature }: Cell) =>
  role === "admin" && group === "admin" && feature === "manage_permissions";

export const isAllowed = (matrix: PermissionMatrix, { role, group, feature }: Cell): boolean =>
  matrix[role]?.[group]?.[feature] === true;

/** What the matrix holds beside the cell stays, known or not. */
export function withPermission(matrix: PermissionMatrix, cell: Cell, allowed: boolean): PermissionMatrix {
  if (isLocked(cell)) return matrix;
  const { role, group, feature } = cell;
  const groups = matrix[role];
  return { ...matrix, [role]: { ...groups, [group]: { ...groups?.[group], [feature]: allowed } } };
}
