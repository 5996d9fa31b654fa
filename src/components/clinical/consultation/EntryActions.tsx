import { CancelSaveDelete, type CancelSaveDeleteProps } from "#/components/foundation/CancelSaveDelete";
import { concealed } from "#/components/foundation/concealed";

type Props = Pick<CancelSaveDeleteProps, "id" | "onCancel" | "onSave">;

/** Cancel and save beside an entry; their room is kept, so that the text doesn't jump at the first key. */
export function EntryActions({ id, ...actions }: Props) {
  const isOffered = !!actions.onSave || !!actions.onCancel;
  return (
    <CancelSaveDelete
      icons
      id={id && `${id}-cancelsavedelete`}
      aria-hidden={!isOffered}
      style={!isOffered && concealed}
      {...actions}
    />
  );
}
