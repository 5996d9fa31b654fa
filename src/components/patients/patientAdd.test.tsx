import { act, fireEvent, renderHook, screen } from "@testing-library/react-native";
import type { Patient } from "fhir/r4";
import { biometricsSettings } from "#/config/settings";
import * as reader from "#/platform/fingerprintReader";
import { draw, inApp } from "#/testing/draw";
import { withBiometricPhoto } from "./biometricPhoto";
import { faceCaptureErrorKey } from "./biometry/faceCaptureErrorKey";
import { useFacePicture } from "./biometry/useFacePicture";
import { intakeAddress, NO_PATIENT, toPatient } from "./newPatient";
import { PatientAdd } from "./PatientAdd";
import { PatientSelect } from "./PatientSelect";

const ADA: Patient = { resourceType: "Patient", id: "ada", name: [{ given: ["Ada"], family: "Ngo" }] };

describe("adding a patient who has a record elsewhere", () => {
  const onSave = jest.fn();
  // The search finds Ada in each of these tests; `existing` alone decides whether the facility has
  // her already.
  const onSearch = jest.fn().mockResolvedValue(ADA);
  const setShow = jest.fn();
  // Clears the recorded calls but keeps the implementations, so `onSearch` goes on finding Ada.
  beforeEach(() => jest.clearAllMocks());

  // The async `act` lets the promises that a press sets off settle before the next expectation.
  const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)));
  async function search(existing: string[] = []) {
    draw(<PatientAdd show {...{ setShow, onSave, onSearch, existing }} />, { tenant: { type: "ehr" } });
    await press("ui-patientadd-external-submit");
  }

  test("tells that the facility has them already", async () => {
    await search(["ada"]);
    expect(screen.getByText("Patient already registered in this facility")).toBeOnTheScreen();
  });

  test("closes the dialog once they were taken in, and not before", async () => {
    await search();
    // The first attempt answers false, which must keep the dialog open. The second falls back to
    // the bare mock's undefined, which counts as success.
    onSave.mockResolvedValueOnce(false);
    await press("ui-biometryfaceenroll-proceed");
    expect(setShow).not.toHaveBeenCalled();
    await press("ui-biometryfaceenroll-proceed");
    expect(onSave).toHaveBeenLastCalledWith(ADA);
    expect(setShow).toHaveBeenCalledWith(false);
  });

  test("takes nobody in whose fingerprint wasn't taken", async () => {
    await search();
    // Proceeds without a capture beforehand.
    await press("ui-biometryfingerprintverify-proceed");
    expect(onSave).not.toHaveBeenCalled();
  });

  test("takes them in once by their fingerprint, and again after a failure", async () => {
    jest.spyOn(console, "warn").mockImplementation();
    // The replaced reader hands over an image at once, so that the capture button works without a
    // device.
    jest.replaceProperty(reader, "fingerprintReader", {
      takeFingerprint: (_, { onFingerCapture }) => onFingerCapture(["image"]),
    });
    await search();
    await press("ui-biometryfingerprintverify-capture");
    // The promise's executor runs immediately and puts its `reject` here, so the test decides when
    // the saving fails.
    let fail = (_reason: Error) => {};
    onSave.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
    await press("ui-biometryfingerprintverify-proceed");
    // The first saving is still pending, so this second press must not start another.
    await press("ui-biometryfingerprintverify-proceed");
    expect(onSave).toHaveBeenCalledTimes(1);
    // After the failure the dialog stays open and the button has to work again: the next press
    // saves with the mock's default answer and closes it.
    await act(async () => fail(new Error("offline")));
    expect(setShow).not.toHaveBeenCalled();
    await press("ui-biometryfingerprintverify-proceed");
    expect(setShow).toHaveBeenCalledWith(false);
    jest.restoreAllMocks();
  });
});

test("a facility's picker chooses the patient that it took in, as the server stored them", async () => {
  // The server's answer differs from what was sent by `active`, while the id handed to `onChange`
  // is "ada".
  const stored = { ...ADA, id: "ada", active: true };
  const mutate = jest.fn().mockResolvedValue(stored);
  // The facility's own list is empty, so Ada isn't registered there yet; every other path answers
  // with her record, as the search needs.
  const get = async (path: string) => (path === "ehr/patients" ? [] : ADA);
  const onChange = jest.fn();
  draw(<PatientSelect addable value="" onChange={onChange} />, {
    tenant: { type: "ehr" },
    get,
    mutate,
  } as never);
  // The dialog's modules are loaded on demand, which takes a busy machine some seconds.
  fireEvent.press(await screen.findByTestId("ui-patientselect-add", {}, { timeout: 20_000 }));
  await act(async () => fireEvent.press(screen.getByTestId("ui-patientadd-external-submit")));
  await act(async () => fireEvent.press(screen.getByTestId("ui-biometryfaceenroll-proceed")));
  expect(mutate).toHaveBeenCalledWith("ehr/patients", "PUT", ADA);
  expect(onChange).toHaveBeenCalledWith("ada");
});

test("a list of patients that can't be read is asked for again", async () => {
  // Only the first request fails. The retry button has to trigger a second one, whose list then
  // shows the name.
  const get = jest.fn().mockRejectedValueOnce(new Error("offline")).mockResolvedValue([ADA]);
  draw(<PatientSelect value="ada" onChange={jest.fn()} />, { tenant: { type: "ehr" }, get } as never);
  fireEvent.press(await screen.findByTestId("ui-pagecontent-retry"));
  expect(await screen.findByText(/Ada NGO/)).toBeOnTheScreen();
});

describe("a new patient", () => {
  // The blanks around and between the first names are deliberate: they must yield two given names
  // without empty ones.
  const entries = { ...NO_PATIENT, firstName: " Ana Sofia ", lastName: "Abé", phoneNumber: "237 612345678" };

  test("gets a record of what was entered, and no more", () =>
    expect(toPatient({ ...entries, birthdate: "2001-02-03" })).toEqual({
      resourceType: "Patient",
      name: [{ family: "Abé", given: ["Ana", "Sofia"] }],
      gender: "female",
      birthDate: "2001-02-03",
      telecom: [{ use: "mobile", system: "phone", value: "237 612345678" }],
    }));

  // The first case drops a blank district and capitalises the country; the second has a region
  // only and falls back to "CM".
  test.each([
    [{ city: " Buea ", district: " ", region: "" }, "cm", { city: "Buea", country: "CM" }],
    [{ city: "", district: "", region: "Centre" }, undefined, { state: "Centre", country: "CM" }],
  ])("lives at %j in %s", (place, country, address) =>
    expect(intakeAddress(place, country)).toEqual([{ use: "home", type: "physical", ...address }]),
  );
});

test("a new picture of a face takes the place of the old one alone", () => {
  // Only the picture titled "cropped" is to be replaced; "badge" has to survive, and the new
  // entries follow it.
  const photo = [{ title: "cropped", data: "old" }, { title: "badge" }];
  // The stored data is what follows the comma of the data URL, here "bmV3".
  const enrolment = { cropped: "data:image/jpeg;base64,bmV3", template: "T" };
  expect(withBiometricPhoto({ ...ADA, photo }, enrolment).photo).toEqual([
    { title: "badge" },
    { title: "template", data: "T" },
    { title: "cropped", contentType: "image/png", data: "bmV3" },
  ]);
});

// Failures arrive as a code, an object with a name, an `Error` or something else entirely. What
// isn't recognised, such as the number 7, reads as "failed".
test.each([
  ["generic/operation_canceled", "not_captured"],
  [{ name: "NotAllowedError" }, "permission"],
  [new Error("no face detected"), "failed"],
  [7, "failed"],
])("a capture that fails with %p reads %s", (error, key) =>
  expect(faceCaptureErrorKey(error)).toBe(`ui.biometry_face_enroll.errors.${key}`),
);

test("the answer about an earlier picture never counts for the next one", async () => {
  jest.replaceProperty(biometricsSettings, "BIOMETRICS_ON", true);
  jest.spyOn(console, "warn").mockImplementation();
  // Keeps the `resolve` of each examination under its picture, so that the answers can be given in
  // any order. The key is the part after the data URL's comma, "first" or "second".
  const answers: Record<string, (isMatch: boolean) => void> = {};
  const examine = (picture: string) =>
    new Promise<boolean>((resolve) => {
      answers[picture] = resolve;
    });
  const { result } = renderHook(() => useFacePicture({ unexamined: true, examine }), { wrapper: inApp() });
  await act(async () => void result.current.camera.onCapture("data:image/png;base64,first"));
  await act(async () => void result.current.camera.onCapture("data:image/png;base64,second"));
  // The first picture has been replaced by now, so its answer must leave nothing taken.
  await act(async () => answers.first(true));
  expect(result.current.taken).toBeUndefined();
  // This answer is the opposite of the first one, so the finding shows which of the two was used.
  await act(async () => answers.second(false));
  expect(result.current.taken).toMatchObject({ finding: false });
  // Starting again discards the picture taken before together with its finding.
  act(() => result.current.start());
  expect(result.current.taken).toBeUndefined();
  jest.restoreAllMocks();
});
