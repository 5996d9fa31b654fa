/*
 * Shows a form in a modal that creates a department, or edits the given one, along with its
 * services. Saving runs in two steps: the department first, because new services need its id, then
 * the added and removed services side by side. A ref remembers what has been stored so far, so a
 * save that failed halfway can be repeated from the same open form. The success message and the
 * closing come only after both steps succeeded.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { HealthcareService, Organization } from "fhir/r4";
import { useRef } from "react";
import { type Control, useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { z } from "zod";
import { Form } from "#/components/foundation/Form";
import { FormInputWrapper } from "#/components/foundation/FormInputWrapper";
import { answerOf, succeeds } from "#/components/foundation/succeeds";
import { TextInput } from "#/components/foundation/TextInput";
import { FormButtons } from "#/components/inputs/FormButtons";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { Switch } from "#/components/inputs/Switch";
import { Modal } from "#/components/overlays/Modal";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useConfig } from "#/core/hooks/useConfig";
import { compareObjects } from "#/fhir/compare";
import { displayCodeableConcept } from "#/fhir/display";
import {
  type DepartmentEntries,
  departmentEntries,
  editedDepartment,
  newService,
  serviceChanges,
} from "./department";

interface DepartmentFormProps {
  /** Absent to create one. */
  item?: Organization;
  /** Of the department that is edited. */
  services?: HealthcareService[];
  /** Stores the department; answers with the id of a new one. */
  onSave: (department: Organization) => unknown;
  onServiceAdd: (service: HealthcareService) => unknown;
  onServiceDelete?: (service: HealthcareService) => unknown;
}

interface DepartmentAddProps extends DepartmentFormProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

/** Creates or edits a department together with the services that it offers. */
export function DepartmentAdd({ show, setShow, ...form }: DepartmentAddProps) {
  const { t } = useTranslation();
  return (
    <Modal
      show={show}
      setShow={setShow}
      title={t(
        form.item
          ? "feature_organization.department_add.title.edit"
          : "feature_organization.department_add.title.add",
      )}
    >
      <DepartmentForm {...form} onClose={() => setShow(false)} />
    </Modal>
  );
}

/**
 * At least one service has to be picked, while name and code may be empty strings as far as this
 * check goes.
 */
const SCHEMA = z.object({
  name: z.string(),
  code: z.string(),
  services: z.array(z.string()).nonempty(),
  active: z.boolean(),
});

/**
 * The default values and the ref below take their props on the first render. Services that the
 * caller adds to its own list during a save therefore change neither the entries nor what they are
 * compared with.
 */
function DepartmentForm({
  item,
  services = [],
  onSave,
  onServiceAdd,
  onServiceDelete,
  onClose,
}: DepartmentFormProps & { onClose: () => void }) {
  const { t } = useTranslation();
  const { organization } = useConfig();
  const { options } = useCodeSystem("service-type");
  const { control, handleSubmit } = useForm<DepartmentEntries, unknown, DepartmentEntries>({
    defaultValues: departmentEntries(item, services),
    resolver: zodResolver(SCHEMA),
    mode: "onChange",
  });

  // What a first try has stored, a second one neither creates again nor leaves out.
  const stored = useRef({ department: item, services });

  async function saveDepartment(entries: DepartmentEntries) {
    // Undefined until a new department has been stored once; after that, it is the one from the
    // former try.
    const { department } = stored.current;
    const edited = editedDepartment(department, entries, organization);
    // Applies to creation alone: if a former try stored the department and the entries still give
    // the same one, its id is enough to go on with the services. With `item` given, the department
    // is sent on each try.
    if (!item && department && compareObjects(edited, department)) return department.id;
    const answer = await answerOf(() => onSave(edited));
    // False stands for a failed save; without an id, the caller stops before touching any service.
    if (answer === false) return undefined;
    // A known id stays; only a new department takes its id from the answer.
    const id = department?.id ?? String(answer);
    stored.current.department = { ...edited, id };
    return id;
  }

  // Brings the stored services in line with the picked codes and tells whether all of it worked.
  // If codes a and b are added and b fails, a is already in the ref, so the next try is compared
  // with a list that contains it.
  async function saveServices(departmentId: string, codes: string[]) {
    const { added, removed } = serviceChanges(stored.current.services, codes);
    // The calls start here, without waiting for one another; the promises are awaited together at
    // the end.
    const additions = added.map(async (code) => {
      const service = newService(departmentId, code, displayCodeableConcept(code, options));
      if (!(await succeeds(() => onServiceAdd(service)))) return false;
      // Reads the ref after the wait, since parallel calls may have changed the list meanwhile; a
      // copy taken before would lose their results.
      stored.current.services = [...stored.current.services, service];
      return true;
    });
    const removals = removed.map(async (service) => {
      if (!(await succeeds(() => onServiceDelete?.(service)))) return false;
      // Compares by identity, so `removed` has to hold the very objects of the stored list.
      stored.current.services = stored.current.services.filter((other) => other !== service);
      return true;
    });
    // A single failure makes the answer false but doesn't undo the others. With nothing to change,
    // the list is empty and the answer is true.
    return (await Promise.all([...additions, ...removals])).every(Boolean);
  }

  async function save(entries: DepartmentEntries) {
    const id = await saveDepartment(entries);
    // On failure the form stays open with its entries, ready for another try.
    if (!id || !(await saveServices(id, entries.services))) return;
    Toast.show({
      type: "success",
      text1: t(
        item
          ? "feature_organization.department_add.success.edit"
          : "feature_organization.department_add.success.add",
      ),
    });
    onClose();
  }

  return (
    <Form id="featureorganization-departmentadd-form">
      <FormField
        control={control}
        name="name"
        input={TextInput}
        bordered
        id="featureorganization-departmentadd-name"
        label={t("feature_organization.department_add.name.label")}
        placeholder={t("feature_organization.department_add.name.placeholder")}
      />
      <FormField
        control={control}
        name="code"
        input={TextInput}
        bordered
        id="featureorganization-departmentadd-code"
        label={t("feature_organization.department_add.code.label")}
        placeholder={t("feature_organization.department_add.code.placeholder")}
      />
      <FormField
        control={control}
        name="services"
        input={SelectMultiple<string>}
        bordered
        id="featureorganization-departmentadd-services"
        label={t("feature_organization.department_add.services.label")}
        placeholder={t("feature_organization.department_add.services.placeholder")}
        options={options}
      />
      <FormInputWrapper borderless input={false} label={t("feature_organization.department_add.active")}>
        <StateSwitch control={control} />
      </FormInputWrapper>
      <FormButtons
        id="featureorganization-departmentadd-cancelsave"
        control={control}
        onCancel={onClose}
        onSave={handleSubmit(save)}
      />
    </Form>
  );
}

type DepartmentControl = Control<DepartmentEntries, unknown, DepartmentEntries>;

/**
 * Takes the control instead of a value, so that the label can follow the switch between active and
 * inactive.
 */
function StateSwitch({ control }: { control: DepartmentControl }) {
  const { t } = useTranslation();
  const isActive = useFormValue(control, "active");
  return (
    <FormField
      control={control}
      name="active"
      input={Switch}
      id="featureorganization-departmentadd-active"
      label={t(isActive ? "active" : "inactive")}
    />
  );
}
