/*
 * Lets the user pick a questionnaire and fill it in, or shows a given response for reading or
 * editing. Both the card's button and the detail form hand their answers through a context to
 * `choose`, which asks first if another template holds unsaved answers, and then to `store`.
 * Storing a first response notes the orders that come with it, saves the response, and then
 * creates the orders one by one. Answers and missing orders are both kept in the shared unsaved
 * work, so a failure in either step leaves something to retry.
 */
import type { PlanDefinition, Questionnaire, QuestionnaireResponse } from "fhir/r4";
import { createContext, useContext, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { useRunning } from "#/components/foundation/useRunning";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";
import { Modal } from "#/components/overlays/Modal";
import { getResources } from "#/core/localRecords";
import { templateOf } from "#/fhir/questionnaireAnswers";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { isEntryUnsaved, tell, useUnsavedWork } from "../block/unsavedWork";
import { DefinitionCard } from "../questionnaire/DefinitionCard";
import { definitionTexts } from "../questionnaire/definitionTexts";
import { QuestionnaireForm } from "../questionnaire/QuestionnaireForm";
import { QuestionnaireResponseForm } from "../questionnaire/QuestionnaireResponseForm";
import { answersKey, useTypedAnswers } from "../questionnaire/useTypedAnswers";
import { UnfinishedOrders } from "./UnfinishedOrders";
import { type OrderHost, useOrderCreation } from "./useOrderCreation";

export interface HealthTemplateFormProps extends OrderHost {
  /** The templates to choose from. */
  data?: Questionnaire[];
  /** What is filled in already. */
  response?: QuestionnaireResponse;
  /**
   * Counts for a given response whose template is found; without the template the response is
   * shown for reading. A first response can be filled in regardless.
   */
  editable?: boolean;
  /** Stores the response; false when it couldn't be stored. */
  onSelect: (response: QuestionnaireResponse) => unknown;
  /** The orders that come with the template of a first response. */
  orderSetOf?: (response: QuestionnaireResponse) => PlanDefinition | undefined;
  show: boolean;
  /**
   * Called here with false, after everything is stored or when the user closes the form.
   */
  setShow: (show: boolean) => void;
}

interface Choosing {
  draftId?: string;
  isRunning: boolean;
  /** Answers false when it failed. */
  store: (response: QuestionnaireResponse) => Promise<unknown>;
}

/**
 * The list gives its card and detail components no props for storing, so they get them from here.
 * Outside a provider the default answers false, meaning nothing was stored.
 */
const ChoosingContext = createContext<Choosing>({ isRunning: false, store: async () => false });

/** Chooses a health template and fills it in, or shows what was filled in. */
export function HealthTemplateForm(props: HealthTemplateFormProps) {
  const { data = [], response, editable = false, onSelect, orderSetOf, show, setShow, draftId } = props;
  const { t } = useTranslation();
  const { isRunning: isWaiting, run } = useRunning();
  const orders = useOrderCreation(props);
  // `isWaiting` covers the steps this form runs itself. `orders.isRunning` comes from the entry's
  // pending saves, which may have been started before this form was drawn.
  const isRunning = isWaiting || orders.isRunning;
  // `useOrderCreation` uses the same unsaved work, under a key of its own, so answers and missing
  // orders don't overwrite each other.
  const work = useUnsavedWork();
  /** Chosen, though something was typed in another template. */
  const [choice, setChoice] = useState<QuestionnaireResponse>();
  // The offered templates come first. Local records are searched when the response's template
  // isn't among them, for instance when `data` is left out.
  const template = response && (templateOf(response, data) ?? templateOf(response, storedTemplates()));

  /** What was typed in other templates. A section takes one. */
  const othersThan = (answered: QuestionnaireResponse) =>
    data
      .filter(({ id }) => !response && id !== templateOf(answered, data)?.id)
      .map((template) => answersKey(template, draftId))
      .filter((key) => {
        // A template nobody has typed in may have no entry, which counts as nothing to lose.
        const entry = work.entries[key].get();
        return entry && isEntryUnsaved(work, key, entry);
      });

  // With a response given, `othersThan` is empty and this goes straight to `store`. Otherwise,
  // with "3" typed in habits, using fever sets `choice`, which opens the confirmation, and answers
  // false so that the caller doesn't take fever's answers as stored. Confirming calls `store`
  // directly, since coming back here would ask again.
  async function choose(answered: QuestionnaireResponse) {
    if (othersThan(answered).length === 0) return store(answered);
    setChoice(answered);
    return false;
  }

  /** The dialog keeps the answers until they are stored. */
  async function store(answered: QuestionnaireResponse) {
    // The keys are collected before anything is awaited, so a template first typed in during the
    // save isn't taken back.
    const others = othersThan(answered);
    return run(async () => {
      const select = () => onSelect(answered);
      // Runs even without an order set: the empty list then replaces any orders noted for a
      // template that was refused before.
      const begin = () => orders.begin(orderSetOf?.(answered), select);
      // A response that exists already brings no new orders, so it is just stored. On failure this
      // ends before the other templates' answers are taken back and before any order is created.
      if (!(await succeeds(response ? select : begin))) return false;
      for (const key of others) tell(work, key, { type: "taken back" });
      // Also runs after an edit, so orders left over from earlier are tried again; with none left
      // it succeeds at once.
      if (await succeeds(orders.complete)) {
        Toast.show({ type: "success", text1: t("feature_questionnaire.health_template_form.success") });
        setShow(false);
      }
      // True even if an order failed, because the response itself is stored. With three orders and
      // the second failing, the form stays open without a toast, and two orders remain missing.
      return true;
    });
  }

  /** What is being typed stays to be saved. */
  const retry = () =>
    run(async () => {
      // Doesn't close the form, unlike `store`, since answers may still be in the middle of being
      // typed.
      if (!(await succeeds(orders.complete))) return;
      Toast.show({ type: "success", text1: t("feature_questionnaire.order_set_form.success") });
    });

  function close() {
    // Without a response the noted orders belong to nothing, so they are dropped unless a save is
    // pending. With one they are kept, and the retry is offered again next time.
    if (!response) orders.giveUp();
    setShow(false);
  }

  return (
    <Modal
      fullScreen
      size="lg"
      show={show}
      setShow={close}
      isSaving={isRunning}
      title={template?.title || t("feature_questionnaire.health_template_form.title")}
    >
      {response && orders.isUnfinished && (
        <View style={styles.unfinished}>
          <UnfinishedOrders
            id="featurequestion-healthtemplateform-retry"
            isRunning={isRunning}
            onRetry={retry}
          />
        </View>
      )}
      <ChoosingContext value={{ draftId, isRunning, store: choose }}>
        {!response ? (
          <MasterDetailWrapper
            data={data}
            searchedTexts={definitionTexts}
            CardComponent={HealthTemplateFormItem}
            DetailComponent={Filling}
          />
        ) : editable && template ? (
          <QuestionnaireForm item={template} response={response} onConfirm={choose} draftId={draftId} />
        ) : (
          <QuestionnaireResponseForm item={response} template={template} />
        )}
      </ChoosingContext>
      <CancelConfirmation
        show={!!choice}
        setShow={() => setChoice(undefined)}
        title={t("ui.modal.cancel_confirmation")}
        onConfirm={() => choice && store(choice)}
      />
    </Modal>
  );
}

const storedTemplates = () =>
  Object.values(getResources("Questionnaire")).filter((template) => template !== undefined);

/**
 * Defined outside the form so that its identity stays the same between renders; a component made
 * anew each time would be remounted.
 */
function Filling({ item }: { item: Questionnaire }) {
  const { store, draftId } = useContext(ChoosingContext);
  return <QuestionnaireForm item={item} onConfirm={store} draftId={draftId} />;
}

/** A template that can be taken with what is typed in it so far, and filled in later. */
function HealthTemplateFormItem(card: ResourceCardProps<Questionnaire>) {
  const { t } = useTranslation();
  // `store` is the form's `choose` here, so pressing "Use" can lead to the confirmation too.
  const { store, isRunning, draftId } = useContext(ChoosingContext);
  // Takes the same draft id as the form in `Filling`, which is how the card can hand over what was
  // typed there.
  const { typed, save } = useTypedAnswers(card.item, undefined, draftId);
  return (
    <DefinitionCard
      {...card}
      action={{
        name: "use",
        title: t("feature_questionnaire.health_template_form.use"),
        loading: isRunning,
        disabled: holdsUnclear(typed),
        // `save` passes the typed answers to `store`, whose false tells it that they weren't
        // stored.
        onPress: () => save(store),
      }}
    />
  );
}

const styles = StyleSheet.create({ unfinished: { gap: space.lg, marginBottom: space.lg } });
