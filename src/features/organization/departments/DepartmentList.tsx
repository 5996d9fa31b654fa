/*
 * Lists departments with a detail view beside them, and keeps a local copy of the opened one so
 * that changes show without waiting for new page data. The page's callbacks travel through a
 * context, because the detail component gets nothing but its record. LocalDepartment wraps them:
 * the edited department replaces the local one after a successful save, while member and service
 * changes go through useLocalList together with the call that stores them.
 */
import type { HealthcareService, Organization, Practitioner, PractitionerRole } from "fhir/r4";
import { createContext, useContext, useMemo } from "react";
import { Container } from "#/components/foundation/Container";
import { succeeds } from "#/components/foundation/succeeds";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { Department } from "#/components/organization/Department";
import { useResettingState } from "#/core/hooks/useResettingState";
import { getReferenceId } from "#/fhir/references";
import { DepartmentDetail, type DepartmentDetailProps } from "./DepartmentDetail";
import { practitionerOf } from "./member";
import { useLocalList } from "./useLocalList";

/**
 * Leaves out what LocalDepartment supplies itself: the record, its two lists and the save of the
 * department.
 */
type Callbacks = Omit<DepartmentDetailProps, "department" | "members" | "services" | "onSave">;

interface DepartmentHost extends Callbacks {
  /** Answers at once, with the members' practitioners. */
  getDetail: (department: Organization) => { members: PractitionerRole[]; services: HealthcareService[] };
  onUpdate: (department: Organization) => unknown;
  /** Gets the practitioner of an updated member. */
  onProfileUpdate: (practitioner: Practitioner) => unknown;
}

interface DepartmentListProps extends DepartmentHost {
  data: Organization[];
  onAdd?: () => void;
}

/** The detail beside the list is given its record alone, and must outlast new callbacks. */
const HostContext = createContext<DepartmentHost | undefined>(undefined);

/**
 * A missing name compares as empty text, which avoids a failure on undefined.
 */
const byName = (a: Organization, b: Organization) => (a.name ?? "").localeCompare(b.name ?? "");

export function DepartmentList({ data, onAdd, ...host }: DepartmentListProps) {
  return (
    <HostContext value={host}>
      <Container id="organization-departmentlist-container">
        <MasterDetailWrapper
          id="organization-departmentlist"
          data={data}
          searchedTexts={Department.texts}
          onAdd={onAdd}
          CardComponent={Department}
          DetailComponent={SelectedDepartment}
          sortOptions={[{ key: "name", label: "name", compare: byName }]}
        />
      </Container>
    </HostContext>
  );
}

/**
 * Defined at module level because a component created inside DepartmentList would be a new type on
 * each render, and React would remount the detail and lose its state.
 */
function SelectedDepartment({ item }: { item: Organization }) {
  const host = useContext(HostContext);
  return host && <LocalDepartment item={item} {...host} />;
}

/** Shows at once what is changed here, until the page gives the department again. */
function LocalDepartment({
  item,
  candidates,
  getDetail,
  onUpdate,
  onProfileUpdate,
  onMemberAdd,
  onMemberUpdate,
  onServiceAdd,
  onServiceDelete,
  ...callbacks
}: DepartmentHost & { item: Organization }) {
  const [department, setDepartment] = useResettingState(item);
  // Pages may answer with new lists each time, which take the place of the local ones.
  const detail = useMemo(() => getDetail(item), [getDetail, item]);
  // A page should keep the identity of getDetail: a function made anew in each render runs the
  // memo again, and the fresh lists replace the local changes.
  const members = useLocalList(detail.members);
  const services = useLocalList(detail.services);

  // The answer goes back to the edit form, which takes false as a failed save and stays open.
  async function update(edited: Organization) {
    const isStored = await succeeds(() => onUpdate(edited));
    if (isStored) setDepartment(edited);
    return isStored;
  }

  // The list needs the practitioner's data to show the member, so the local copy gets the
  // candidate embedded. The page gets the plain member with its reference alone.
  function addMember(member: PractitionerRole) {
    const id = getReferenceId(member.practitioner);
    const resource = candidates.find((candidate) => candidate.id === id);
    const practitioner = { ...member.practitioner, resource };
    return members.add({ ...member, practitioner }, () => onMemberAdd(member));
  }

  /** New members have no id yet; nobody is in a department twice. */
  function updateMember(member: PractitionerRole) {
    const person = member.practitioner?.reference;
    const former = members.list.find(({ id, practitioner }) =>
      member.id ? id === member.id : practitioner?.reference === person,
    );
    const practitioner = practitionerOf(member);
    return members.replace(former ?? member, member, async () => {
      // Member and practitioner are saved side by side, and both must succeed for a true answer.
      // One may thus be stored although the other failed. Without a practitioner, the second save
      // has nothing to send.
      const saves = [() => onMemberUpdate(member), () => practitioner && onProfileUpdate(practitioner)];
      return (await Promise.all(saves.map(succeeds))).every(Boolean);
    });
  }

  return (
    <DepartmentDetail
      {...callbacks}
      department={department}
      members={members.list}
      candidates={candidates}
      services={services.list}
      onSave={update}
      onMemberAdd={addMember}
      onMemberUpdate={updateMember}
      onServiceAdd={(service) => services.add(service, () => onServiceAdd(service))}
      onServiceDelete={(service) => services.remove(service, () => onServiceDelete(service))}
    />
  );
}
