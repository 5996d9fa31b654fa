import { general$ } from "../stores";
import { useValue } from "./useValue";

const DEFAULT_LENGTH = 6;

/** How many digits the tenant's PINs and one-time codes have. */
export const usePinCodeLength = () =>
  useValue(general$.tenantSettings)?.extraSettings?.pinCodeLength || DEFAULT_LENGTH;
