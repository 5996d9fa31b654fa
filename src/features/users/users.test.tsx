import { act, fireEvent, screen } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { AppLayoutContext, useAppLayout } from "#/components/shell/layoutContext";
import { general$ } from "#/core/stores";
import { draw, openAt } from "#/testing/draw";
import { FacilityUserAdd } from "./FacilityUserAdd";
import { FacilityUserDetail } from "./FacilityUserDetail";
import { UserProfile } from "./staff/UserProfile";
import type { UserRecord } from "./userRecord";

jest.mock("react-native-toast-message");
// The toast mock is shared by all tests here, so calls left from one would count in the next.
beforeEach(() => jest.clearAllMocks());

const field = (label: string) => screen.getByLabelText(label);
/**
 * An async act lets pending promises finish and the state updates that follow from them be
 * rendered.
 */
const settle = () => act(async () => undefined);

test("a failed change can be saved again, and changes made at once don't undo each other", async () => {
  const user: UserRecord = { resourceType: "User", id: "u1", firstName: "Ada", lastName: "Nkolo" };
  // The first save is refused by answering false, and all later ones succeed.
  const onUpdate = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  draw(<FacilityUserDetail user={user} onUpdate={onUpdate} />, {
    tenant: { type: "ehr" },
    searchResources: jest.fn().mockResolvedValue([]),
  });
  await settle();
  const given = "featureuser-facilityuserdetail-userprofile-given-cancelsavedelete-save";
  const family = "featureuser-facilityuserdetail-userprofile-family-cancelsavedelete-save";
  fireEvent.changeText(field("First name"), "Adèle");
  fireEvent.press(screen.getByTestId(given));
  await settle();
  // After the refusal the field keeps what was typed, while the heading still shows the stored
  // name.
  expect(field("First name")).toHaveProp("value", "Adèle");
  expect(screen.getByText("Ada Nkolo")).toBeVisible();

  fireEvent.changeText(field("Last name"), "Biya");
  // Both saves are pressed without settling between them, so the second starts before the first
  // has been answered. Built on the record as it was drawn, it would send "Ada" again and undo the
  // first.
  fireEvent.press(screen.getByTestId(given));
  fireEvent.press(screen.getByTestId(family));
  await settle();
  expect(onUpdate).toHaveBeenLastCalledWith({ ...user, firstName: "Adèle", lastName: "Biya" });
  expect(screen.getByText("Adèle Biya")).toBeVisible();
});

function Add({ onSave }: { onSave: jest.Mock }) {
  // The layout context decides which features are on offer. Billing is among them so that the test
  // can show it isn't given to a biologist.
  const link = (label: string) => ({ href: "/", icon: "user", label }) as const;
  const features = { patients: link("Patients"), laboratory: link("Laboratory"), billing: link("Billing") };
  return (
    <AppLayoutContext value={{ ...useAppLayout(), features }}>
      <FacilityUserAdd show setShow={jest.fn()} onSave={onSave} />
    </AppLayoutContext>
  );
}

test("a new user gets the features of their role, and a password that was typed the same twice", async () => {
  const onSave = jest.fn().mockRejectedValueOnce(new Error("refused")).mockResolvedValue(true);
  draw(<Add onSave={onSave} />, {
    tenant: { type: "ehr" },
    searchResources: jest.fn().mockResolvedValue([]),
  });
  await settle();
  fireEvent.press(screen.getByTestId("featureuser-facilityuseradd-roles-add"));
  await settle();
  fireEvent.press(screen.getByText("Biologist"));
  fireEvent.press(screen.getByTestId("featureuser-facilityuseradd-roles-apply"));
  const entries = {
    "Last name": "Nkolo",
    "E-mail address": " ada@example.com ",
    "Phone number": "671234567",
    Password: "Secret#123",
    "Confirm password": "Secret#124",
  };
  // Each entry settles before the next one, so that every change starts from a form that holds the
  // earlier ones.
  for (const [label, text] of Object.entries(entries)) {
    fireEvent.changeText(field(label), text);
    await settle();
  }
  expect(screen.getByText("Passwords did not match")).toBeVisible();
  // Looked up anew at each use, since the button's state changes between the uses.
  const save = () => screen.getByTestId("featureuser-facilityuseradd-cancelsavedelete-save");
  expect(save()).toBeDisabled();

  fireEvent.changeText(field("Confirm password"), "Secret#123");
  await settle();
  fireEvent.press(save());
  await settle();
  // The rejected save must leave the form filled, so that the same entries can be sent by a second
  // press.
  expect(Toast.show).toHaveBeenCalledWith(expect.objectContaining({ type: "error" }));
  expect(field("Last name")).toHaveProp("value", "Nkolo");

  fireEvent.press(save());
  await settle();
  // The spaces around the e-mail address are gone and the phone number has gained its "237 "
  // prefix. Department and gender weren't entered; they are what the form starts with.
  expect(onSave).toHaveBeenLastCalledWith({
    lastName: "Nkolo",
    roles: ["Biologist"],
    features: ["patients", "laboratory"],
    department: "",
    active: true,
    email: "ada@example.com",
    phoneNumber: "237 671234567",
    gender: "male",
    password: "Secret#123",
  });
  expect(Toast.show).toHaveBeenLastCalledWith({ type: "success", text1: "User created successfully" });
});

test("a doctor's saved biography is the one to change next, also when the page is opened again", async () => {
  const embedded = (url: string, resource: object) => ({ url, valueReference: { reference: url, resource } });
  const user: UserRecord = {
    resourceType: "User",
    id: "u1",
    extension: [
      embedded("practitioner", { resourceType: "Practitioner", id: "p1" }),
      embedded("role", { resourceType: "PractitionerRole", id: "r1" }),
    ],
  };
  // useOwnPost takes both records from this store. As they are embedded, the page opens without
  // loading.
  general$.userProfile.set(user);
  openAt(1400);
  // The handler reads this variable when it is called, so a later assignment changes how the next
  // save is answered.
  let answered = Promise.resolve();
  const open = async () => {
    draw(<UserProfile user={user} onSave={() => answered} />, { tenant: { type: "ehr" } });
    await act(async () => fireEvent.press(screen.getByText("Doctor's profile")));
    return screen.getByLabelText("Biography");
  };
  const save = "ui-doctorprofile-biography-cancelsave-save";
  fireEvent.changeText(await open(), "Twenty years");
  fireEvent.press(screen.getByTestId(save));
  await settle();
  expect(screen.getByTestId(save)).toBeDisabled();

  let answer = () => {};
  // Keeps the second save open until answer is called, which leaves time to type on while it is
  // under way.
  answered = new Promise((resolve) => (answer = resolve));
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText("Biography"), text);
  type("Thirty years");
  fireEvent.press(screen.getByTestId(save));
  type("Thirty years here");
  await settle();
  answer();
  await settle();
  // The answer belongs to the text that was sent and must not overwrite what was typed since.
  expect(screen.getByLabelText("Biography")).toHaveProp("value", "Thirty years here");
  screen.unmount();
  // Opened anew, the page shows the text that was saved, which keep wrote into the store; the
  // unsaved " here" went with the old page.
  expect(await open()).toHaveProp("value", "Thirty years");
});
