import { useRunning } from "#/components/foundation/useRunning";
import { Switch, type SwitchProps } from "#/components/inputs/Switch";

/** Moves only once the server has answered, and shows until then that it was pressed. */
export function AnsweredSwitch({ onChange, ...props }: SwitchProps) {
  const { isRunning, run } = useRunning();
  return (
    <Switch {...props} loading={isRunning} onChange={onChange && ((wanted) => run(() => onChange(wanted)))} />
  );
}
