import { getExtensionCodes } from "#/fhir/extensions";
import {
  getUserFeatures,
  getUserPermissions,
  setUserFeatures,
  setUserPermissions,
} from "#/fhir/profileExtensions";
import type { PermissionCode } from "#/fhir/roles";
import type { UserRecord } from "../userRecord";

const ACTIONS = ["add", "edit", "delete"] as const;
export type Action = (typeof ACTIONS)[number];

interface Area {
  title: string;
  /** Without this one the assistant would not even see the area. */
  feature: string;
  texts: Record<Action, string>;
  codes: Record<Action, readonly [PermissionCode, ...PermissionCode[]]>;
  /** Labels of the switch for all three. */
  allOn: string;
  allOff: string;
}

/** What a doctor can let an assistant do. */
export const AREAS = {
  availability: {
    title: "feature_user.doctor_assistant_form.availability_management",
    feature: "appointments",
    texts: {
      add: "feature_user.doctor_assistant_form.availability_add_permission",
      edit: "feature_user.doctor_assistant_form.availability_edit_permission",
      delete: "feature_user.doctor_assistant_form.availability_delete_permission",
    },
    codes: {
      add: ["availability:add"],
      edit: ["availability:modify"],
      delete: ["availability:delete"],
    },
    allOn: "activate_all",
    allOff: "deactivate_all",
  },
  appointment: {
    title: "feature_user.doctor_assistant_form.appointment_management",
    feature: "appointments",
    texts: {
      add: "feature_user.doctor_assistant_form.appointment_add_permission",
      edit: "feature_user.doctor_assistant_form.appointment_edit_permission",
      delete: "feature_user.doctor_assistant_form.appointment_delete_permission",
    },
    codes: {
      add: ["appointment:add"],
      edit: ["appointment:modify", "appointment:reschedule", "appointment:confirm"],
      delete: ["appointment:cancel"],
    },
    allOn: "feature_user.doctor_assistant_form.active_all",
    allOff: "feature_user.doctor_assistant_form.inactive_all",
  },
  consultation: {
    title: "feature_user.doctor_assistant_form.consultation_management",
    feature: "consultations",
    texts: {
      add: "feature_user.doctor_assistant_form.consultation_add_permission",
      edit: "feature_user.doctor_assistant_form.consultation_edit_permission",
      delete: "feature_user.doctor_assistant_form.consultation_delete_permission",
    },
    codes: {
      add: ["consultation:start"],
      edit: ["consultation:modify"],
      delete: ["consultation:cancel"],
    },
    allOn: "activate_all",
    allOff: "deactivate_all",
  },
} as const satisfies Record<string, Area>;

export type AreaName = keyof typeof AREAS;

const codesOf = (area: Area, actions: readonly Action[]): string[] =>
  actions.flatMap((action) => area.codes[action]);

export interface Granted {
  actions: readonly Action[];
  isAll: boolean;
}

/** What the assistant may do in an area, as their record says. */
export function grantedTo(assistant: UserRecord, name: AreaName): Granted {
  const area = AREAS[name];
  const held = getUserPermissions(assistant) ?? [];
  return {
    actions: ACTIONS.filter((action) => held.includes(area.codes[action][0])),
    isAll: codesOf(area, ACTIONS).every((code) => held.includes(code)),
  };
}

export const grant = (actions: readonly Action[]): Granted => ({
  actions,
  isAll: actions.length === ACTIONS.length,
});

export const EVERYTHING = grant(ACTIONS);
export const NOTHING = grant([]);

const present = (codes: readonly (string | undefined)[] = []) => codes.filter((code) => code !== undefined);

/** In this area the assistant may then do this and nothing else. */
export function withRights(stored: UserRecord, name: AreaName, { actions }: Granted): UserRecord {
  // What writes the codes does so in place.
  const assistant = { ...stored, extension: stored.extension?.map((extension) => ({ ...extension })) };
  const area = AREAS[name];
  const own = codesOf(area, ACTIONS);
  const others = present(getUserPermissions(assistant)).filter((code) => !own.includes(code));
  setUserPermissions(assistant, [...others, ...codesOf(area, actions)]);
  if (actions.length > 0) addFeature(assistant, area.feature);
  return assistant;
}

/** None is ever taken away, as other rights may need it. Servers send the features as one list or one by one. */
function addFeature(assistant: UserRecord, feature: string) {
  const listed = getUserFeatures(assistant);
  const single = getExtensionCodes(assistant, "features");
  if ([...present(listed), ...single].includes(feature)) return;
  if (listed) setUserFeatures(assistant, [...present(listed), feature]);
  else if (single.length > 0) assistant.extension?.push({ url: "features", valueCode: feature });
}
