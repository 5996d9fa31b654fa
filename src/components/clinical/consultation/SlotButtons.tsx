/*
 * Puts a button on the page for each of two things that can fill a section of the notes, and keeps
 * the form behind it mounted beside it. Pressing a button sets the caller's show flag through
 * setShow; the form gets the same flag and reports a choice back through the callbacks it was
 * handed. Both buttons share SlotButton, whose icon tells an empty slot from a filled one.
 */
import type { PlanDefinition, Questionnaire, QuestionnaireResponse } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { HealthTemplateForm, type HealthTemplateFormProps } from "../templates/HealthTemplateForm";
import { OrderSetForm, type OrderSetFormProps } from "../templates/OrderSetForm";
import { sectionId } from "./sectionId";

type HealthTemplateProps = Omit<HealthTemplateFormProps, "onSelect"> & {
  data?: Questionnaire[];
  response?: QuestionnaireResponse;
  /**
   * Takes the place of the form's own onSelect, which is left out of the type above so that a
   * caller can't pass both.
   */
  onSave: HealthTemplateFormProps["onSelect"];
};

/** Opens the health template that guides a section of the notes. */
export function ConsultationHealthTemplate({ onSave, ...form }: HealthTemplateProps) {
  const { t } = useTranslation();
  const { editable, response, setShow } = form;
  // A reader without edit rights still gets the button if there is a response to look at; an empty
  // slot shows nothing to them.
  if (!editable && !response) return null;
  return (
    <>
      <HealthTemplateForm {...form} onSelect={onSave} />
      <SlotButton
        id={sectionId("presentillness-healththemplate")}
        title={t("feature_consultation.ehr_consultation_detail.health_template")}
        isFilled={!!response}
        onPress={() => setShow(true)}
      />
    </>
  );
}

type OrderSetProps = OrderSetFormProps & { editable?: boolean; item?: PlanDefinition };

/** Opens the order set from which a section's orders come. */
export function ConsultationOrderSet({ editable, ...form }: OrderSetProps) {
  const { t } = useTranslation();
  // The item stays in the form's props, because the form gets it as well as the button; editable
  // is taken out and decides only here.
  if (!editable && !form.item) return null;
  return (
    <>
      <OrderSetForm {...form} />
      <SlotButton
        id={sectionId("drugprescriptions-orderset")}
        title={t("feature_consultation.ehr_consultation_detail.order_set")}
        isFilled={!!form.item}
        onPress={() => form.setShow(true)}
      />
    </>
  );
}

interface SlotButtonProps {
  id: string;
  title: string;
  isFilled: boolean;
  onPress: () => void;
}

const SlotButton = ({ isFilled, ...button }: SlotButtonProps) => (
  <Button {...button} type="clear" color="secondary" icon={isFilled ? "export-square" : "add-circle"} />
);
