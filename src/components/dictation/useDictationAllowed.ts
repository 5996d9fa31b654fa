import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";

/** Dictation is for staff: a patient's tenant never offers it. */
export function useDictationAllowed() {
  const tenantType = useValue(general$.tenantSettings)?.type;
  return tenantType === "ehr" || tenantType === "insurer" || tenantType === "admin";
}
