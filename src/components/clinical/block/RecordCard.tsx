import type { ReactNode } from "react";
import { Alert } from "#/components/foundation/Alert";
import { Badge } from "#/components/foundation/Badge";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Card } from "#/components/foundation/Card";
import { EntryGroup } from "#/components/foundation/EntryGroup";
import { space } from "#/components/foundation/spacing";
import { SubmissionContext } from "#/components/foundation/submission";
import { useLatest } from "#/components/foundation/useLatest";
import { useRunning } from "#/components/foundation/useRunning";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { useRecordCard } from "./useRecordCard";

interface Props {
  card: Pick<ReturnType<typeof useRecordCard>, "editable" | "message" | "actions" | "frame">;
  /** Element ids, where they aren't made from the card's stem. */
  id?: string;
  titleId?: string;
  actionsId?: string;
  /** Beside the number of a card that can only be read. */
  addon?: ReactNode;
  children: ReactNode;
}

/** The frame of every clinical record: its number, its cancel, save and delete buttons, and what went wrong. */
export function RecordCard({ card, addon, children, ...ids }: Props) {
  const { index, id, titleId, actionsId } = { ...card.frame, ...ids };
  const { isLarge } = useWindowSize();
  const { run } = useRunning();
  const { onSave, ...others } = card.actions;
  const actions = { ...others, onSave: onSave && (() => run(onSave)) };
  const submission = useLatest(actions.onSave);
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
          addon={card.editable ? <CancelSaveDelete icons id={actionsId} {...actions} /> : addon}
          bodyStyle={BODY}
        >
          {card.message && <Alert color="error" text={card.message.content} />}
          {children}
          {!isLarge && card.editable && actions.onSave && (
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
