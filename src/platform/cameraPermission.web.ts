/** A browser asks by itself once the camera's picture is wanted. */
export const askForCamera = async () => true;
