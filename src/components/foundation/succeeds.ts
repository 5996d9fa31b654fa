/** Whether an action went well: it failed if it rejects or answers false. Whoever did it tells the user why. */
export async function succeeds(action: () => unknown): Promise<boolean> {
  try {
    return (await action()) !== false;
  } catch (error) {
    console.warn("Not done:", error);
    return false;
  }
}
