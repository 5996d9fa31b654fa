import { Button, type ButtonProps } from "./Button";
import { succeeds } from "./succeeds";
import { useRunning } from "./useRunning";

type ActionButtonProps = Omit<ButtonProps, "onPress" | "loading"> & {
  /** Answers as hosts do. */
  onPress: () => unknown;
};

/** Has its host do something, once at a time. */
export function ActionButton({ onPress, ...button }: ActionButtonProps) {
  const { isRunning, run } = useRunning();
  return <Button {...button} loading={isRunning} onPress={() => run(() => succeeds(onPress))} />;
}
