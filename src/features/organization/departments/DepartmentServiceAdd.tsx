/*
 * Lets the user pick several service types that a department doesn't offer yet and stores a
 * service for each. ChoiceDialog holds the picked codes; save works through them in order and
 * shortens the choice as it goes, so a retry starts at the code that failed.
 */
import type { HealthcareService, Organization } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { succeeds } from "#/components/foundation/succeeds";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { displayCodeableConcept } from "#/fhir/display";
import { ChoiceDialog, type DialogProps } from "./ChoiceDialog";
import { newService, offeredCodes } from "./department";

interface DepartmentServiceAddProps extends DialogProps {
  department: Organization;
  services: HealthcareService[];
  onSave: (service: HealthcareService) => unknown;
}

/** Adds services to what a department offers. */
export function DepartmentServiceAdd({
  department: { id = "" },
  services,
  onSave,
  ...dialog
}: DepartmentServiceAddProps) {
  const { t } = useTranslation();
  const { options } = useCodeSystem("service-type");
  // Codes already offered are taken out of the options, which prevents adding a service twice.
  const offered = new Set(offeredCodes(services));
  const offerable = Object.fromEntries(Object.entries(options).filter(([code]) => !offered.has(code)));

  // Waits for each service before starting the next, and stops at the first failure.
  async function save(codes: string[], keep: (rest: string[]) => void) {
    for (const [place, code] of codes.entries()) {
      const service = newService(id, code, displayCodeableConcept(code, options));
      if (!(await succeeds(() => onSave(service)))) return false;
      // With a, b and c picked and b failing, the choice was cut to b and c after a was stored, so
      // a isn't created again.
      keep(codes.slice(place + 1));
    }
    return true;
  }

  return (
    <ChoiceDialog<string[]>
      {...dialog}
      id="featureorganization-departmentserviceadd"
      title={t("feature_organization.department_service_add.title")}
      successMessage={t("feature_organization.department_service_add.success")}
      none={[]}
      onSave={save}
    >
      {(picker) => (
        <SelectMultiple
          {...picker}
          bordered
          id="featureorganization-departmentserviceadd-services"
          label={t("feature_organization.department_service_add.services.label")}
          placeholder={t("feature_organization.department_service_add.services.placeholder")}
          options={offerable}
        />
      )}
    </ChoiceDialog>
  );
}
