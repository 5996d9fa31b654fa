import { Camera } from "expo-camera";
import { onErrand } from "./errands";

/** Asks the user where they haven't decided yet; tells whether the camera may be used. */
export const askForCamera = async () => (await onErrand(Camera.requestCameraPermissionsAsync)).granted;
