import type { HealthcareService, Organization } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { Modal } from "#/components/overlays/Modal";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { displayCodeableConcept } from "#/fhir/display";
import { newService, offeredCodes } from "./department";

interface ServiceFormProps {
  department: Organization;
  services: HealthcareService[];
  onSave: (service: HealthcareService) => unknown;
}

interface DepartmentServiceAddProps extends ServiceFormProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

/** Adds services to what a department offers. */
export function DepartmentServiceAdd({ show, setShow, ...form }: DepartmentServiceAddProps) {
  const { t } = useTranslation();
  return (
    <Modal
      fullScreen
      show={show}
      setShow={setShow}
      title={t("feature_organization.department_service_add.title")}
    >
      <ServiceForm {...form} onClose={() => setShow(false)} />
    </Modal>
  );
}

function ServiceForm({
  department: { id = "" },
  services,
  onSave,
  onClose,
}: ServiceFormProps & { onClose: () => void }) {
  const { t } = useTranslation();
  const { options } = useCodeSystem("service-type");
  const [chosen, setChosen] = useState<string[]>([]);
  const offered = new Set(offeredCodes(services));
  const offerable = Object.fromEntries(Object.entries(options).filter(([code]) => !offered.has(code)));

  async function save() {
    for (const code of chosen) {
      const service = newService(id, code, displayCodeableConcept(code, options));
      // Those before it are stored, and no longer offered.
      if (!(await succeeds(() => onSave(service)))) return;
      setChosen((current) => current.filter((other) => other !== code));
    }
    Toast.show({ type: "success", text1: t("feature_organization.department_service_add.success") });
    onClose();
  }

  return (
    <Form id="featureorganization-departmentserviceadd-form">
      <SelectMultiple
        bordered
        id="featureorganization-departmentserviceadd-services"
        label={t("feature_organization.department_service_add.services.label")}
        placeholder={t("feature_organization.department_service_add.services.placeholder")}
        options={offerable}
        value={chosen}
        onChange={setChosen}
      />
      <CancelSaveDelete
        id="featureorganization-departmentserviceadd-cancelsavedelete"
        onCancel={onClose}
        onSave={chosen.length > 0 ? save : undefined}
      />
    </Form>
  );
}
