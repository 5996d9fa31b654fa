import { Camera } from "expo-camera";

/** Asks the user where they haven't decided yet; tells whether the camera may be used. */
export const askForCamera = async () => (await Camera.requestCameraPermissionsAsync()).granted;
