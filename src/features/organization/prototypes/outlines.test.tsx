/*
 * Checks two rules of the outlined pages: a dialog keeps its entries while hidden, and an emptied
 * input doesn't fall back to the record's value.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { draw } from "#/testing/draw";
import { AdminHealthcareProviderDepartmentServiceDetail } from "./AdminHealthcareProviderDepartmentServiceDetail";
import { AdminInsurerAdd } from "./AdminInsurerAdd";

test("a dialog opens again with what was entered", async () => {
  const setShow = jest.fn();
  const dialog = (show: boolean) => <AdminInsurerAdd show={show} setShow={setShow} />;
  draw(dialog(true));
  fireEvent.changeText(screen.getByLabelText("Title"), "Nkol Santé");
  // The async act waits for the updates that the press sets off.
  await act(async () => {
    fireEvent.press(screen.getByTestId("organization-admininsureradd-save"));
  });
  expect(setShow).toHaveBeenCalledWith(false);
  // The mocked setShow changes nothing by itself, so the test hides and shows the dialog by
  // rerendering the same component.
  screen.rerender(dialog(false));
  screen.rerender(dialog(true));
  expect(screen.getByDisplayValue("Nkol Santé")).toBeOnTheScreen();
});

test("a service's field can be emptied", () => {
  draw(
    <AdminHealthcareProviderDepartmentServiceDetail
      service={{ resourceType: "HealthcareService", name: "Imaging" }}
      onServiceList={jest.fn()}
    />,
  );
  fireEvent.changeText(screen.getByDisplayValue("Imaging"), "");
  expect(screen.queryByDisplayValue("Imaging")).toBeNull();
});
