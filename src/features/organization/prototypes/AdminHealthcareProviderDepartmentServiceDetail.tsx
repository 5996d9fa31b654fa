/*
 * Shows a healthcare service's name, first type and first speciality in three text inputs, with a
 * link to the service list below. Each input shows what was typed into it or, while untouched, the
 * value from the record. The typed values stay in this component's state and are not passed to the
 * caller.
 */
import type { HealthcareService } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Container } from "#/components/foundation/Container";
import { Form } from "#/components/foundation/Form";
import { PressableBox } from "#/components/foundation/PressableBox";
import { space } from "#/components/foundation/spacing";
import { TextInput } from "#/components/foundation/TextInput";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";

interface ServiceDetailProps {
  /**
   * Without a service the name input starts empty, and labelOf is called with undefined for the
   * other two.
   */
  service?: HealthcareService;
  onServiceList: () => void;
}

const ID = "organization-adminhealthcareproviderdepartmentservicedetail";

/** A service in outline: what is typed never reaches the record. */
export function AdminHealthcareProviderDepartmentServiceDetail({
  service,
  onServiceList,
}: ServiceDetailProps) {
  const { t } = useTranslation();
  // Gives the text of a coded concept. The optional chaining below also passes undefined when the
  // type or specialty list is absent or empty, and further list items are not shown.
  const labelOf = useLocalized(codeableConceptDisplay);
  // A missing key means untouched, an empty string means emptied. As ?? skips just null and
  // undefined, a service named Imaging with typed.name "" shows an empty input, whereas || would
  // bring Imaging back. Each change merges into the latest state, so the other inputs keep their
  // values.
  const [typed, setTyped] = useState<{ name?: string; type?: string; speciality?: string }>({});

  return (
    <Container id={`${ID}-container`} style={{ gap: space.md }}>
      <Form id={`${ID}-form`}>
        <TextInput
          bordered
          id={`${ID}-name`}
          label={t("organization.admin_healthcare_provider_department_service_detail.name.label")}
          placeholder={t("organization.admin_healthcare_provider_department_service_detail.name.placeholder")}
          value={typed.name ?? service?.name ?? ""}
          onChange={(name) => setTyped((latest) => ({ ...latest, name }))}
        />
        <TextInput
          bordered
          id={`${ID}-type`}
          label={t("organization.admin_healthcare_provider_department_service_detail.type.label")}
          placeholder={t("organization.admin_healthcare_provider_department_service_detail.type.placeholder")}
          value={typed.type ?? labelOf(service?.type?.[0])}
          onChange={(type) => setTyped((latest) => ({ ...latest, type }))}
        />
        <TextInput
          bordered
          id={`${ID}-speciality`}
          label={t("organization.admin_healthcare_provider_department_service_detail.speciality.label")}
          placeholder={t(
            "organization.admin_healthcare_provider_department_service_detail.speciality.placeholder",
          )}
          value={typed.speciality ?? labelOf(service?.specialty?.[0])}
          onChange={(speciality) => setTyped((latest) => ({ ...latest, speciality }))}
        />
      </Form>
      <PressableBox role="link" onPress={onServiceList}>
        <Typography>AdminHealthcareProviderDepartmentServiceList</Typography>
      </PressableBox>
    </Container>
  );
}
