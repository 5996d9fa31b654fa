/*
 * Dialog in which a pharmacy's dispense is made, changed or deleted. The items to edit are derived
 * from the stored dispense or the prescription and copied into a draft, which the cards change one
 * place at a time. Title, total and the state of the save button are worked out from that draft on
 * each render. Saving hands the store an update function for the list, and the dialog closes only
 * once that has succeeded.
 */
import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { Modal } from "#/components/overlays/Modal";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { generalActions } from "#/core/stores";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import { useMoneyText } from "../useMoneyText";
import { DispenseItemCard } from "./DispenseItemCard";
import { dispensedText, dispenseEntries } from "./dispenseItems";
import type { ListStore } from "./ListStore";
import { MedicationDispense } from "./MedicationDispense";
import {
  completedDispense,
  dispenseTotal,
  exceedsPrescription,
  isComplete,
  itemsToEdit,
  remainingQuantities,
  selectedItems,
} from "./medicationDispenses";

interface MedicationDispenseAddProps {
  /** The prescription. */
  request?: Fhir.MedicationRequest;
  /** The dispense being edited; absent for a new one. */
  item?: Fhir.MedicationDispense;
  /** All that was handed out of the prescription. */
  existingDispenses?: readonly Fhir.MedicationDispense[];
  /** The dialog stays until it has stored the change. */
  setData: ListStore<Fhir.MedicationDispense>;
  show: boolean;
  setShow: (show: boolean) => void;
}

const ID = "ui-medicationdispenseadd";

/** Records what a pharmacy hands out of a prescription. */
export function MedicationDispenseAdd(props: MedicationDispenseAddProps) {
  const { request, item, existingDispenses, setData, show, setShow } = props;
  const { t } = useTranslation();
  const moneyText = useMoneyText();
  const itemsText = useLocalized(dispensedText);
  const codes = useCodeSystem("medication-codes");
  // Kept beside the draft because each card also needs its item as it was before editing. The two
  // lists are matched by index, so items must not be reordered, added or removed in the draft.
  const stored = itemsToEdit(item, request);
  // Outlasts the closed dialog.
  const { draft, change, reset } = useDraftOf(stored, (items) => ({ items }));
  const { items } = draft;
  // Looked up by prescription. The same quantities limit the inputs on the cards and are checked
  // again when saving.
  const remaining = remainingQuantities(request, existingDispenses, item);
  const total = moneyText({ value: dispenseTotal(items) });

  // Because the draft survives closing, leaving out the reset would bring the abandoned entries
  // back at the next opening.
  function close() {
    setShow(false);
    reset();
  }

  async function save() {
    // Too large a quantity doesn't disable the save button; it is reported on pressing, and
    // nothing is stored.
    if (exceedsPrescription(items, remaining)) {
      Toast.show({ type: "error", text1: t("ui.medication_dispense_add.exceeds_prescription") });
      return;
    }
    const performer = generalActions.getUserRole()?.reference;
    const dispense = completedDispense({ items, total, performer, stored: item });
    // Works on the list the store passes in, not on one captured at render. An edited dispense
    // takes the place of the one with its id, so the order stays; a new one goes to the end, also
    // when there is no list yet.
    const put = (list: Fhir.MedicationDispense[] = []) =>
      item ? list.map((other) => (other.id === item.id ? dispense : other)) : [...list, dispense];
    // After a failure the dialog and its draft stay, so the user can try again.
    if (!(await succeeds(() => setData(put)))) return;
    close();
  }

  // Matches by id alone, and closes only after the store has taken the shorter list.
  async function remove({ id }: Fhir.MedicationDispense) {
    if (await succeeds(() => setData((list = []) => list.filter((other) => other.id !== id)))) close();
  }

  // The modal gets setShow itself, not close, so dismissing it that way leaves the draft alone.
  // Cancelling and a successful save or delete go through close, which resets it. Without onSave
  // the button is disabled, which is how incomplete items or unclear numbers hold back saving.
  return (
    <Modal
      fullScreen
      scrollEnabled={false}
      fitted
      show={show}
      setShow={setShow}
      title={t("ui.medication_dispense_add.title")}
    >
      <View style={styles.editor}>
        <MedicationDispense
          id={`${ID}-header`}
          item={item}
          date={undefined}
          title={itemsText({ extension: selectedItems(items) })}
          total={total}
          actions={{
            onSave: isComplete(items) && !holdsUnclear(items) ? save : undefined,
            onCancel: close,
            onDelete: remove,
          }}
        />
        <ScrollView
          {...elementId(`${ID}-form`)}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.items}
        >
          {items.map((line, index) => (
            <DispenseItemCard
              // biome-ignore lint/suspicious/noArrayIndexKey: the items keep their places
              key={index}
              id={`${ID}-${index}`}
              item={line}
              stored={stored[index]}
              onChange={(changed) =>
                change({ items: items.map((other, place) => (place === index ? changed : other)) })
              }
              codes={codes}
              remaining={remaining.get(dispenseEntries(line).prescription ?? "")}
            />
          ))}
        </ScrollView>
      </View>
    </Modal>
  );
}

/**
 * The editor may shrink below the height of its content, so the form scrolls inside it while the
 * header card stays in view.
 */
const styles = StyleSheet.create({
  editor: { flexShrink: 1, minHeight: 0, gap: space.md },
  items: { gap: space.md },
});
