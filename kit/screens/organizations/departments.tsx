/*
 * Lists the departments of the configured organization and lets the user change them, their
 * members and their services. A department is an Organization whose partOf refers to the
 * configured one, and four host collections supply the records. The list's add button only raises
 * a flag, which shows the separate form.
 */
import type { Organization } from "fhir/r4";
import { useState } from "react";
import { useConfig } from "#/core/hooks/useConfig";
import { DepartmentAdd } from "#/features/organization/departments/DepartmentAdd";
import { DepartmentList } from "#/features/organization/departments/DepartmentList";
import { getReferenceString } from "#/fhir/references";
import { resolved } from "../../host/resolved";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

function Departments() {
  const { organization } = useConfig();
  const departments = useHost("Organization");
  const members = useHost("PractitionerRole");
  const services = useHost("HealthcareService");
  const practitioners = useHost("Practitioner");
  const [isAdding, setIsAdding] = useState(false);

  // Joins a department to its roles and services by comparing reference strings exactly. Each
  // matching role is copied before its practitioner is resolved, so the host's own role keeps the
  // plain reference.
  const detailOf = (department: Organization) => {
    const reference = getReferenceString(department);
    return {
      members: members.data
        .filter((role) => role.organization?.reference === reference)
        .map((role) => ({ ...role, practitioner: resolved(role.practitioner) })),
      services: services.data.filter(({ providedBy }) => providedBy?.reference === reference),
    };
  };

  return (
    <>
      <DepartmentList
        data={departments.data.filter(({ partOf }) => partOf?.reference === organization?.reference)}
        candidates={practitioners.data}
        getDetail={detailOf}
        onAdd={() => setIsAdding(true)}
        onUpdate={departments.onUpdate}
        onDelete={departments.onDelete}
        onMemberAdd={members.onAdd}
        onMemberUpdate={members.onUpdate}
        onProfileUpdate={practitioners.onUpdate}
        onServiceAdd={services.onAdd}
        onServiceDelete={services.onDelete}
      />
      <DepartmentAdd
        show={isAdding}
        setShow={setIsAdding}
        onSave={async (department) => {
          const stored = await departments.onAdd(department);
          // The form receives the id of the stored department, or false when the host stored
          // nothing.
          return stored ? stored.id : false;
        }}
        onServiceAdd={services.onAdd}
      />
    </>
  );
}

export const screen: Screen = { title: "Departments", tenants: ["ehr"], Component: Departments };
