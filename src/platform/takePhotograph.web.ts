import type { PickedFile } from "./pickFiles";

/** A phone's browser offers the camera wherever an image can be chosen. */
export const takePhotograph: (() => Promise<PickedFile | undefined>) | undefined = undefined;
