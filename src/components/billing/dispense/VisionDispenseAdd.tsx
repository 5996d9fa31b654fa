/*
 * Dialog in which an optician's delivery for a prescription is made, changed or deleted; the
 * result is kept as an invoice. The stored invoice is turned into draft entries, which the frame,
 * product and treatment parts share and change through one callback. On saving, visionDispense
 * builds the invoice from the entries, the prescription and the stored version, and the store gets
 * a function that works it into the list. The dialog closes after the store has succeeded.
 */
import type { VisionPrescription } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { DictationScope } from "#/components/dictation/DictationScope";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { Modal } from "#/components/overlays/Modal";
import { useLocalized } from "#/core/hooks/useLocalized";
import { generalActions } from "#/core/stores";
import { formatMoney } from "#/fhir/money";
import { getReferenceString } from "#/fhir/references";
import { isActiveInvoice } from "../invoiceSteps";
import type { ListStore } from "./ListStore";
import { Treatments } from "./Treatments";
import { VisionDispense } from "./VisionDispense";
import { Frame, Product } from "./VisionParts";
import {
  isValidDispense,
  type VisionDispenseInvoice,
  visionDispense,
  visionEntries,
  visionTotal,
} from "./visionDispenses";

export interface VisionDispenseAddProps {
  /** The prescription. */
  request: VisionPrescription;
  /** The dispense being edited; absent for a new one. */
  item?: VisionDispenseInvoice;
  /** The dialog stays until it has stored the change. */
  setData: ListStore<VisionDispenseInvoice>;
  show: boolean;
  setShow: (show: boolean) => void;
}

/** Records what an optician delivers for a prescription. */
export function VisionDispenseAdd({ request, item, setData, show, setShow }: VisionDispenseAddProps) {
  const { t } = useTranslation();
  const moneyText = useLocalized(formatMoney);
  const { draft: entries, change, isEdited, reset } = useDraftOf(item, visionEntries);
  // A new dispense can always be edited, a stored one only while its invoice is active.
  const isEditable = !item || isActiveInvoice(item);
  // Leaving the callback out is what locks the parts: the treatments, for one, then lose their add
  // and delete buttons and show plain text.
  const onChange = isEditable ? change : undefined;

  // Also handed to the modal as its setShow, where the argument is ignored: a dismissal there
  // hides the dialog and drops the draft, just as cancelling does.
  function close() {
    setShow(false);
    reset();
  }

  async function save() {
    const performer = generalActions.getUserRole()?.reference;
    const dispense = visionDispense({ entries, request, performer, stored: item });
    // The list comes from the store at the time of the update and may be absent. A stored dispense
    // is swapped by id and keeps its place; a new one is appended.
    const put = (list: VisionDispenseInvoice[] = []) =>
      item ? list.map((other) => (other.id === item.id ? dispense : other)) : [...list, dispense];
    // On failure neither the success message nor the closing follows, and the entries stay for
    // another try.
    if (!(await succeeds(() => setData(put)))) return;
    Toast.show({ type: "success", text1: t("feature_vision.vision_prescription_add.success") });
    close();
  }

  // Only the id is needed from the dispense, and the draft is dropped once the deletion has been
  // stored.
  async function remove({ id }: VisionDispenseInvoice) {
    if (await succeeds(() => setData((list = []) => list.filter((other) => other.id !== id)))) close();
  }

  // The total is worked out from the draft and passed explicitly, since the header card would
  // otherwise show the stored invoice's own. Saving needs both an edit and valid entries, so
  // opening a dispense and changing nothing leaves the button disabled. The dictation scope is
  // tied to the prescription's reference and covers only the treatments.
  return (
    <Modal
      fullScreen
      cancelConfirmation
      scrollEnabled={false}
      fitted
      show={show}
      setShow={close}
      title={t("ui.vision_dispense_add.title")}
    >
      <View style={styles.editor}>
        <VisionDispense
          item={item}
          request={request}
          total={moneyText(visionTotal(entries, item))}
          actions={{
            onSave: isEdited && isValidDispense(entries) ? save : undefined,
            onCancel: close,
            onDelete: remove,
          }}
        />
        <ScrollView
          {...elementId("ui-visiondispenseadd-form")}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.parts}
        >
          <Frame entries={entries} onChange={onChange} />
          <Product entries={entries} onChange={onChange} />
          <DictationScope of={getReferenceString(request)}>
            <Treatments
              value={entries.treatments}
              currency={entries.currency}
              onChange={onChange && ((treatments) => onChange({ treatments }))}
            />
          </DictationScope>
        </ScrollView>
      </View>
    </Modal>
  );
}

/**
 * Lets the editor shrink to the dialog's height, which leaves the scrolling to the parts below the
 * header.
 */
const styles = StyleSheet.create({
  editor: { flexShrink: 1, minHeight: 0, gap: space.md },
  parts: { gap: space.lg },
});
