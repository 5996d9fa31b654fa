import { getPendingResultAsync } from "expo-image-picker";
import { deleteOwnCopies } from "./ownCopies";

/**
 * Whether Android ended the application while the camera was open. The form that the photograph was for is gone then,
 * and no copy of the picture may stay.
 */
export async function dropLostPhotograph(): Promise<boolean> {
  const pending = await getPendingResultAsync();
  if (!pending) return false;
  deleteOwnCopies();
  return true;
}
