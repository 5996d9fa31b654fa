import type { ReactNode } from "react";
import { DictationScope } from "#/components/dictation/DictationScope";
import { Alert } from "#/components/foundation/Alert";
import { Badge } from "#/components/foundation/Badge";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { EntryGroup } from "#/components/foundation/EntryGroup";
import { ReadRecord } from "#/components/foundation/ReadRecord";
import { ReadingContext } from "#/components/foundation/reading";
import { space } from "#/components/foundation/spacing";
import { SubmissionContext } from "#/components/foundation/submission";
import { useLatest } from "#/components/foundation/useLatest";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { useRecordCard } from "./useRecordCard";

interface Props {
  card: Pick<ReturnType<typeof useRecordCard>, "editable" | "message" | "frame" | "reference"> & {
    /** Without them the host takes every change at once. */
    actions?: ReturnType<typeof useRecordCard>["actions"];
  };
  /** Element ids, where they aren't made from the card's stem. */
  id?: string;
  titleId?: string;
  actionsId?: string;
  /** Below the facts of a card that can only be read. */
  addon?: ReactNode;
  /** To the reader, several of its kind stand side by side. */
  isTile?: boolean;
  children: ReactNode;
}

/** A clinical record: a form while it can be edited, else the facts it holds. */
export function RecordCard({ card, addon, isTile, children, ...ids }: Props) {
  const frame = { ...card.frame, ...ids };
  if (card.editable) {
    return (
      <EditedRecord card={card} frame={frame}>
        {children}
      </EditedRecord>
    );
  }
  const { actionsId: _actionsId, ...read } = frame;
  return (
    <ReadRecord {...read} addon={addon} isTile={isTile}>
      {children}
    </ReadRecord>
  );
}

interface EditedRecordProps extends Pick<Props, "card" | "children"> {
  frame: Props["card"]["frame"];
}

/** Its number, its cancel, save and delete buttons, and what went wrong. */
function EditedRecord({ card, frame, children }: EditedRecordProps) {
  const { index, id, titleId, actionsId } = frame;
  const { isLarge } = useWindowSize();
  const { actions } = card;
  const submission = useLatest(actions?.onSave);
  return (
    <EntryGroup>
      <SubmissionContext value={submission}>
        <Card
          size="sm"
          id={id}
          title={
            index !== undefined && (
              <Badge type="outline" id={titleId} value={`#${index + 1}`} containerStyle={START} />
            )
          }
          addon={actions && <CancelSaveDelete icons id={actionsId} {...actions} />}
          bodyStyle={BODY}
        >
          {card.message && <Alert color="error" text={card.message.content} />}
          <ReadingContext value="inputs">
            <DictationScope of={card.reference}>{children}</DictationScope>
          </ReadingContext>
          {!isLarge && actions?.onSave && (
            // A card is longer than a phone's window, and its icons are out of the thumb's reach.
            <CancelSaveDelete onCancel={actions.onCancel} onSave={actions.onSave} />
          )}
        </Card>
      </SubmissionContext>
    </EntryGroup>
  );
}

const START = { alignSelf: "flex-start" } as const;
const BODY = { gap: space.md, marginTop: space.sm };

/** The block's id for a card, with the card's place once more. */
export const cardIdOf = (id?: string, index?: number) =>
  id && index !== undefined ? `${id}-card-${index}` : id;
