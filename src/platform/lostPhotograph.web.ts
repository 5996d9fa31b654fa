/** A browser's page and its forms outlive the camera. */
export const dropLostPhotograph = async (): Promise<boolean> => false;
