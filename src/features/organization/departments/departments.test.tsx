/*
 * Checks the department functions on plain records, then the dialog, the list and the detail by
 * drawing them and pressing their buttons. The drawn tests replace storing with mocks that reject,
 * resolve to false or answer late, and look at what the screen and the callbacks show afterwards.
 * They share one department and the helpers that build services and wait for pending updates.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { HealthcareService, Organization, PractitionerRole } from "fhir/r4";
import Toast from "react-native-toast-message";
import { draw, openAt } from "#/testing/draw";
import { DepartmentAdd } from "./DepartmentAdd";
import { DepartmentDetail } from "./DepartmentDetail";
import { DepartmentList } from "./DepartmentList";
import { departmentEntries, editedDepartment, newService, serviceChanges } from "./department";

// Without a factory, jest replaces each function of the module by a mock, which lets a test count
// the toasts.
jest.mock("react-native-toast-message");
// Calls would otherwise add up over the tests and upset the exact counts below.
beforeEach(() => jest.clearAllMocks());

/**
 * Has a second alias so that a changed code can be seen to leave it alone.
 */
const department: Organization = {
  resourceType: "Organization",
  id: "d1",
  name: "Cardiology",
  alias: ["CAR", "Heart"],
  partOf: { reference: "Organization/1" },
};
/**
 * The code is also the displayed name, so a service can be found on the screen by it. An undefined
 * id makes it a service that isn't stored yet.
 */
const service = (id: string | undefined, code: string): HealthcareService => ({
  ...newService("d1", code, code),
  id,
});
/**
 * Waits 50 ms of real time within act, so that promises settling meanwhile have their state
 * updates applied before the next expectation.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));
const press = async (id: string) => {
  fireEvent.press(screen.getByTestId(id));
  await settle();
};

test("a department changes in what was edited alone", () => {
  // Saving these unchanged must give back an equal record; the second case changes two entries and
  // expects the name and the second alias to stay.
  const entries = departmentEntries(department);
  expect(editedDepartment(department, entries)).toEqual(department);
  expect(editedDepartment(department, { ...entries, code: "CARD", active: false })).toEqual({
    ...department,
    alias: ["CARD", "Heart"],
    active: false,
  });
});

test("of two services of one type only the first goes", () => {
  // The choice lacks a, which services 1 and 3 both offer. The search for a service with that code
  // stops at the first match, so only service 1 is removed, while c is new and b stays.
  const services = [service("1", "a"), service("2", "b"), service("3", "a")];
  expect(serviceChanges(services, ["c", "b"])).toEqual({ added: ["c"], removed: [services[0]] });
});

test("a department that couldn't be stored keeps the dialog open and its services unsent", async () => {
  const calls: string[] = [];
  // The first save fails and any later one succeeds, so one mock serves both halves of the test.
  const onSave = jest.fn().mockRejectedValueOnce(new Error("offline")).mockResolvedValue(true);
  const setShow = jest.fn();
  draw(
    <DepartmentAdd
      show
      setShow={setShow}
      item={department}
      services={[service("1", "a")]}
      onSave={onSave}
      onServiceAdd={() => calls.push("add")}
      onServiceDelete={() => calls.push("delete")}
    />,
  );
  fireEvent.changeText(screen.getByDisplayValue("Cardiology"), "Heart clinic");
  await settle();
  await press("featureorganization-departmentadd-cancelsave-save");
  await waitFor(() => expect(onSave).toHaveBeenCalledTimes(1));
  // The failed save must leave the dialog open and tell of the error exactly once.
  expect(setShow).not.toHaveBeenCalled();
  expect(Toast.show).toHaveBeenCalledTimes(1);
  expect(Toast.show).toHaveBeenCalledWith(expect.objectContaining({ type: "error" }));

  // Saves again without typing anew: the edited name must have survived the failure for the
  // expectation below to hold.
  await press("featureorganization-departmentadd-cancelsave-save");
  await waitFor(() => expect(setShow).toHaveBeenCalledWith(false));
  expect(onSave).toHaveBeenLastCalledWith({ ...department, name: "Heart clinic" });
  // Service a was neither dropped nor joined by another, so neither of the two saves may send a
  // service.
  expect(calls).toEqual([]);
});

test("removing a new service leaves the other new ones, and one that couldn't be removed comes back", async () => {
  openAt(1400);
  // Two services have no id. Comparing ids alone would take them for the same one, and removing x
  // would take y along.
  const services = [service(undefined, "x"), service(undefined, "y"), service("z", "z")];
  const members: PractitionerRole[] = [];
  // Answers go by the order of calls: the first removal is stored, each later one isn't. The
  // presses below must therefore keep their order, x before z.
  const onServiceDelete = jest.fn().mockResolvedValueOnce(true).mockResolvedValue(false);
  // Hands out the same arrays at each call, so the data behind the list doesn't change while
  // services are removed.
  const getDetail = () => ({ members, services });
  const unused = jest.fn();
  draw(
    <DepartmentList
      data={[department]}
      candidates={[]}
      getDetail={getDetail}
      onUpdate={unused}
      onDelete={unused}
      onMemberAdd={unused}
      onMemberUpdate={unused}
      onProfileUpdate={unused}
      onServiceAdd={unused}
      onServiceDelete={onServiceDelete}
    />,
    { tenant: { type: "ehr" } },
  );
  await press("feature_organization.department_detail.services1");
  // Both new services have this id on their button, so the first match is x. The press isn't
  // awaited, and z is pressed before the test waits for any answer.
  fireEvent.press(screen.getAllByTestId("featureorganization-servicelist-undefined")[0]);
  await press("featureorganization-servicelist-z");
  // x is gone for good, y was never touched, and z is back because its removal resolved to false.
  expect(screen.queryAllByText("x")).toHaveLength(0);
  expect(screen.queryAllByText("y")).not.toHaveLength(0);
  expect(screen.queryAllByText("z")).not.toHaveLength(0);
});

test("a late answer about one member leaves the next one's dialog open", async () => {
  openAt(1400);
  const member = (id: string): PractitionerRole => {
    // One qualification, even an empty one, gives the test something to delete in the member's
    // dialog.
    const doctor = {
      resourceType: "Practitioner",
      id,
      name: [{ family: id }],
      qualification: [{ code: {} }],
    };
    const practitioner = { reference: `Practitioner/${id}`, resource: doctor };
    return { resourceType: "PractitionerRole", id, practitioner };
  };
  // Does nothing until onMemberUpdate is called, which puts the resolver of its promise here. The
  // test can then answer at the moment it chooses.
  let answer = (_: boolean) => {};
  const onMemberUpdate = jest.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
  const unused = jest.fn();
  draw(
    <DepartmentDetail
      department={department}
      members={[member("Abena"), member("Biya")]}
      candidates={[]}
      onSave={unused}
      onDelete={unused}
      onMemberAdd={unused}
      onMemberUpdate={onMemberUpdate}
      onServiceAdd={unused}
      onServiceDelete={unused}
    />,
    { tenant: { type: "ehr" } },
  );
  // Deletes a qualification of Abena, which leaves the update pending, then closes that dialog and
  // opens Biya's. Only then does the answer arrive; it belongs to a dialog that is already closed
  // and mustn't close the one now open.
  await press("d1-Abena");
  await press("doctorprofile-addqualification-cancelsave-delete");
  await press("closeButton");
  await press("d1-Biya");
  answer(true);
  await settle();
  expect(onMemberUpdate).toHaveBeenCalledTimes(1);
  expect(screen.getByTestId("ui-doctorprofile-doctor")).toHaveTextContent(/Biya/i);
});
