import type { ChoicePlace } from "#/components/foundation/useRecordChoice";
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

/** The rights that an assistant needs for this. */
export const rightsTo = (name: AreaName, actions: readonly Action[]): string[] =>
  actions.flatMap((action) => AREAS[name].codes[action]);

interface Granted {
  actions: readonly Action[];
  isAll: boolean;
}

/** What these rights let an assistant do in an area. */
export const grantedBy = (rights: readonly string[], name: AreaName): Granted => ({
  actions: ACTIONS.filter((action) => rights.includes(AREAS[name].codes[action][0])),
  isAll: rightsTo(name, ACTIONS).every((code) => rights.includes(code)),
});

const present = (codes: readonly (string | undefined)[] = []) => codes.filter((code) => code !== undefined);

/** The rights in one area that the assistant's record holds. */
export const rightsIn = (name: AreaName): ChoicePlace<UserRecord> => ({
  name,
  read: (assistant) => {
    const own = rightsTo(name, ACTIONS);
    return present(getUserPermissions(assistant)).filter((code) => own.includes(code));
  },
  write: (assistant, rights) => withRights(assistant, name, rights),
});

/** In this area the assistant then has these rights and no others. */
export function withRights(stored: UserRecord, name: AreaName, rights: readonly string[]): UserRecord {
  // What writes the codes does so in place.
  const assistant = { ...stored, extension: stored.extension?.map((extension) => ({ ...extension })) };
  const own = rightsTo(name, ACTIONS);
  const others = present(getUserPermissions(assistant)).filter((code) => !own.includes(code));
  setUserPermissions(assistant, [...others, ...rights]);
  if (rights.length > 0) addFeature(assistant, AREAS[name].feature);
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
