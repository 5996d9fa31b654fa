/** The local backend; `adb reverse tcp:8080 tcp:8080` makes it reachable from a device. */
export const DEFAULT_API_URL: string = "http://localhost:8080/api/";
