import { PatientSecurity } from "./PatientSecurity";
import { useOwnPin } from "./useOwnPin";

/** The PIN setting of staff, which sends its requests itself. */
export const UserSecurity = () => <PatientSecurity bordered {...useOwnPin()} />;
