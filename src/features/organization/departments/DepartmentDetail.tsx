/*
 * Shows a department with a banner, a tab for its members and one for its services, and hosts the
 * dialogs that change them. One state names the open dialog, and a second one holds the member
 * whose profile is shown. The lists are not kept here: changes go out through the callbacks, and
 * the new data comes back as props. The selected member is the exception, as it is a copy that has
 * to be renewed after a save.
 */
import type { HealthcareService, Organization, Practitioner, PractitionerRole } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { ActiveBadge } from "#/components/cards/ActiveBadge";
import { DetailBanner } from "#/components/cards/DetailBanner";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { Department } from "#/components/organization/Department";
import { DoctorProfile } from "#/components/organization/doctor/DoctorProfile";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";
import { Modal } from "#/components/overlays/Modal";
import { Tabs } from "#/components/tabs/Tabs";
import { DepartmentAdd } from "./DepartmentAdd";
import { DepartmentMemberAdd } from "./DepartmentMemberAdd";
import { DepartmentServiceAdd } from "./DepartmentServiceAdd";
import { MemberList } from "./MemberList";
import { practitionerOf } from "./member";
import { ServiceList } from "./ServiceList";

export interface DepartmentDetailProps {
  department: Organization;
  /** With their practitioners. */
  members?: PractitionerRole[];
  /** Who may become a member. */
  candidates: Practitioner[];
  services?: HealthcareService[];
  /**
   * Gets an edited department, never a new one, because the edit dialog is always given the
   * current department. An answer of false keeps that dialog open.
   */
  onSave: (department: Organization) => unknown;
  /**
   * Called once the user has confirmed, not by the delete button itself.
   */
  onDelete: (department: Organization) => unknown;
  onMemberAdd: (member: PractitionerRole) => unknown;
  /** Gets the member with the changed practitioner. */
  onMemberUpdate: (member: PractitionerRole) => unknown;
  onServiceAdd: (service: HealthcareService) => unknown;
  /**
   * Serves both the service list and the edit dialog, where a service is removed by unpicking it.
   */
  onServiceDelete: (service: HealthcareService) => unknown;
}

/** One department, who works there and what it offers. */
export function DepartmentDetail({
  department,
  members = [],
  candidates,
  services = [],
  onSave,
  onDelete,
  onMemberAdd,
  onMemberUpdate,
  onServiceAdd,
  onServiceDelete,
}: DepartmentDetailProps) {
  const { t } = useTranslation();
  // A single name instead of four flags, so no two of these dialogs can be open together;
  // undefined means that none is.
  const [dialog, setDialog] = useState<"edit" | "delete" | "member" | "service">();
  // Holds the member as it was when picked. New `members` props don't update it.
  const [selected, setSelected] = useState<PractitionerRole>();
  // The profile modal depends on this value, so it stays shut for a member whose practitioner
  // can't be found.
  const doctor = selected && practitionerOf(selected);
  // Makes the show and setShow props for one dialog: while the state is "edit", shown("edit")
  // gives show as true and the other three give false.
  const shown = (name: typeof dialog) => ({
    show: dialog === name,
    setShow: (show: boolean) => setDialog(show ? name : undefined),
  });

  // Stores a changed doctor through the member that refers to it, and answers whether that worked.
  async function saveDoctor(resource: Practitioner) {
    if (!selected) return false;
    // Copies the member and its reference and swaps the embedded practitioner alone, so the
    // objects in the `members` prop stay untouched.
    const member = { ...selected, practitioner: { ...selected.practitioner, resource } };
    const isStored = await succeeds(() => onMemberUpdate(member));
    // Compares with the selection at the time the save ends: if member 7 was saved and member 8 is
    // open by then, 8 stays. For the same member, the new copy makes the modal show the saved
    // values.
    if (isStored) setSelected((current) => (current?.id === member.id ? member : current));
    return isStored;
  }

  // A department without an active flag counts as active in the badge; only an explicit false
  // makes it inactive.
  return (
    <View style={styles.parts}>
      <DetailBanner
        item={department}
        title={department.name}
        addon={
          <>
            <ActiveBadge id={`${department.id}-status`} isActive={department.active !== false} />
            <Button
              id={`${department.id}-edit`}
              type="clear"
              icon="edit"
              color="secondary"
              onPress={() => setDialog("edit")}
            />
            <Button
              id={`${department.id}-delete`}
              type="clear"
              icon="delete"
              removes={false}
              color="warning"
              onPress={() => setDialog("delete")}
            />
          </>
        }
      />
      <Tabs
        id="featureorganization-departmentdetail-tabs"
        items={{
          "feature_organization.department_detail.members": (
            <MemberList
              departmentId={department.id}
              data={members}
              onAdd={() => setDialog("member")}
              onDetail={setSelected}
            />
          ),
          "feature_organization.department_detail.services": (
            <ServiceList data={services} onAdd={() => setDialog("service")} onDelete={onServiceDelete} />
          ),
        }}
      />
      <DepartmentAdd
        {...shown("edit")}
        item={department}
        services={services}
        onSave={onSave}
        onServiceAdd={onServiceAdd}
        onServiceDelete={onServiceDelete}
      />
      <CancelConfirmation
        {...shown("delete")}
        title={t("feature_organization.department_detail.cancel_confirmation")}
        onConfirm={() => onDelete(department)}
      >
        <Department id="featureorganization-departmentdetail-delete" index={0} item={department} />
      </CancelConfirmation>
      <DepartmentMemberAdd
        {...shown("member")}
        department={department}
        members={members}
        candidates={candidates}
        onSave={onMemberAdd}
      />
      <DepartmentServiceAdd
        {...shown("service")}
        department={department}
        services={services}
        onSave={onServiceAdd}
      />
      <Modal
        fullScreen
        show={Boolean(doctor)}
        setShow={(show) => !show && setSelected(undefined)}
        title={t("feature_organization.department_detail.member_detail")}
      >
        {selected && doctor && <DoctorProfile doctor={doctor} roles={[selected]} onSave={saveDoctor} />}
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({ parts: { gap: space.xl } });
