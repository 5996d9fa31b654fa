import Toast from "react-native-toast-message";
import { useRunning } from "#/components/foundation/useRunning";

/** Where a form's values go; the answer is a message for the user when they were refused. */
export type Submit<Values> = (values: Values) => Promise<string | undefined>;

/** Sends one submission at a time and shows why it was refused. */
export function useSubmission<Values>(send: Submit<Values>) {
  const { isRunning, run } = useRunning();

  const submit = (values: Values) =>
    run(async () => {
      // What was wrong with the last attempt would seem to be said of this one.
      Toast.hide();
      const refusal = await send(values);
      if (refusal) Toast.show({ type: "error", text1: refusal });
      return !refusal;
    });

  return { isRunning, submit };
}
