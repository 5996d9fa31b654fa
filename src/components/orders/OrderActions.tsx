/*
 * Draws the foot of an order's card and the badge with its status. The shape of `actions` decides
 * the foot: an assignment gives one button that opens the choice of provider, anything else gives
 * the two steps that `stepsOf` finds for the current status. A step without `confirm` runs at
 * once, while one with it opens a modal first and runs from there. No status is kept here, so new
 * buttons appear once the caller passes a changed order.
 */
import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { Modal } from "#/components/overlays/Modal";
import {
  getWorkflowStatus,
  isForbidden,
  isWithdrawn,
  type Order,
  WORKFLOW_STATUS_COLORS,
  type WorkflowStatus,
} from "#/fhir/orderWorkflow";
import { AssignProvider } from "./AssignProvider";
import {
  type Assignment,
  isAssignment,
  type ProviderActions,
  type Step,
  stepsOf,
  type WorkflowActions,
} from "./workflowActions";

export function WorkflowBadge({ order }: { order?: Order }) {
  const { t } = useTranslation();
  const status = getWorkflowStatus(order);
  // "Request" beside "Do not take" would ask for it after all.
  if (isForbidden(order) && !isWithdrawn(order)) return null;
  // A status missing from the colour table still gets a badge, in the "warning" look.
  return (
    <Badge
      type="outline"
      value={t(status)}
      status={WORKFLOW_STATUS_COLORS[status as WorkflowStatus] ?? "warning"}
    />
  );
}

interface AreaProps<Actions> {
  order: Order;
  actions: Actions;
  /** The same order's card without actions, shown where a step asks first. */
  preview: ReactNode;
  /** Nothing has been handed out yet, so the treatment can't be over. */
  cannotEnd?: boolean;
}

/** What can be done next with an order, at the foot of its card. */
export function OrderActions({ actions, ...area }: AreaProps<WorkflowActions>) {
  return (
    <View style={styles.area}>
      <Divider />
      {isAssignment(actions) ? <Assign {...actions} /> : <Steps {...area} actions={actions} />}
    </View>
  );
}

function Assign({ providers = [], onAssignProvider }: Assignment) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  // `isAssignment` checks that the key is there, not that it holds a function, so
  // `onAssignProvider` may still be undefined here and is called with `?.`. The providers default
  // to an empty list for the same kind of caller.
  return (
    <>
      <Button
        type="clear"
        color="secondary"
        icon="organization"
        title={t("ui.treatment.assign_provider")}
        onPress={() => setIsChoosing(true)}
      />
      <AssignProvider
        show={isChoosing}
        setShow={setIsChoosing}
        providers={providers}
        onSelect={async (organization) => onAssignProvider?.(organization)}
      />
    </>
  );
}

/**
 * The keys are the values of `Step["confirm"]`, since the modal looks its texts up by `asked`. A
 * new kind of confirmation needs an entry here as well.
 */
const CONFIRMATIONS = {
  cancel: {
    title: "ui.treatment.confirm_cancel.cancel.title",
    body: "ui.treatment.confirm_cancel.cancel.body",
  },
  reject: {
    title: "ui.treatment.confirm_cancel.reject.title",
    body: "ui.treatment.confirm_cancel.reject.body",
  },
  end: { title: "ui.treatment.confirm_cancel.end.title", body: "ui.treatment.confirm_cancel.end.body" },
} as const;

function Steps({ order, actions, preview, cannotEnd = false }: AreaProps<ProviderActions>) {
  const { t } = useTranslation();
  const { isRunning, run } = useRunning();
  // The step last run without a question. It isn't cleared afterwards, so it counts only together
  // with `isRunning`.
  const [pressed, setPressed] = useState<Step>();
  const [asked, setAsked] = useState<Step["confirm"]>();
  const { left, right } = stepsOf(getWorkflowStatus(order));

  // A step that asks leaves `pressed` and `run` alone; its action starts in `confirm`. Otherwise
  // the step is noted before the run, so that the loading sign lands on the button that was
  // pressed.
  function press(step: Step) {
    if (step.confirm) return setAsked(step.confirm);
    setPressed(step);
    run(actions[step.action]);
  }

  // The question stays open while the action runs and closes only on success, so after a failure
  // the user can confirm again or cancel.
  async function confirm(step: Step) {
    if (await succeeds(actions[step.action])) setAsked(undefined);
  }

  // Steps are compared by identity, which works because `stepsOf` returns the same constant
  // objects on each render. While "accept" runs, its button shows loading and "reject" is
  // disabled.
  const button = (step: Step, look: Pick<Parameters<typeof Button>[0], "icon" | "color">) => {
    const isBlocked = step.confirm === "end" && cannotEnd;
    return (
      <Button
        {...look}
        type="clear"
        title={t(step.label)}
        loading={isRunning && pressed === step}
        disabled={isBlocked || (isRunning && pressed !== step)}
        onPress={() => press(step)}
        containerStyle={styles.step}
      />
    );
  };
  // Looked up anew on each render, so the question follows the order's status. If "reject" is
  // asked and the order meanwhile becomes accepted, neither step matches and `onSave` is undefined
  // instead of running a step that no longer applies. With nothing asked this finds a step without
  // `confirm`, such as "accept", which does no harm as it is read only inside the modal.
  const confirmed = [left, right].find(({ confirm }) => confirm === asked);

  return (
    <View style={styles.steps}>
      {button(left, { icon: "delete", color: "warning" })}
      <Divider vertical />
      {button(right, { icon: "play", color: "secondary" })}
      {asked && (
        <Modal
          show
          setShow={() => setAsked(undefined)}
          size="sm"
          title={t(CONFIRMATIONS[asked].title)}
          bodyStyle={styles.question}
        >
          <Typography style={styles.body}>{t(CONFIRMATIONS[asked].body)}</Typography>
          {asked === "end" && actions.hasUnsaved && (
            <Typography role="alert" color="warning" style={styles.body}>
              {t("ui.treatment.confirm_cancel.end.unsaved")}
            </Typography>
          )}
          {preview}
          <CancelSaveDelete
            saveTitle={t("ui.treatment.confirm_cancel.confirm")}
            onCancel={() => setAsked(undefined)}
            onSave={confirmed && (() => confirm(confirmed))}
          />
        </Modal>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: space.sm },
  steps: { flexDirection: "row", alignItems: "center" },
  step: { flex: 1 },
  question: { gap: space.md },
  body: { textAlign: "center" },
});
