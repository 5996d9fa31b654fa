import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { getExtension } from "#/fhir/extensions";

/** Whether the signed-in user has locked the application with a PIN. */
export const usePinSet = (): boolean =>
  getExtension(useValue(general$.userProfile), "pin-enabled")?.valueBoolean === true;
