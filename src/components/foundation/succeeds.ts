/**
 * Whether a host did what it was asked for. It fails by rejecting, or by answering later with nothing or false, as
 * requests do that have told the user of their failure; a host that answers nothing at once has done it.
 */
export async function succeeds(action: () => unknown): Promise<boolean> {
  try {
    const answer = action();
    return answer === undefined || Boolean(await answer);
  } catch (error) {
    console.warn(`Not done: ${error}`);
    return false;
  }
}
