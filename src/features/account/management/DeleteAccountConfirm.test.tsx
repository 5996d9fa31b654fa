import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { Client } from "#/core/Client";
import { draw } from "#/testing/draw";
import { DeleteAccountConfirm } from "./DeleteAccountConfirm";

const answer = (status: number) => async () => new Response("{}", { status });
const noAnswer = async () => {
  throw new TypeError("Failed to fetch");
};

it.each([
  ["a wrong code", answer(422), /^Invalid or expired code/],
  ["a server in trouble", answer(503), /^Something went wrong/],
  ["no connection", noAnswer, /^No connection/],
])("tells %s by its name and deletes nothing", async (_name, fetch, text) => {
  const show = jest.spyOn(Toast, "show").mockImplementation();
  show.mockClear();
  const onDeleted = jest.fn();
  const client = new Client({ baseUrl: "https://api.example/", tenantId: "t", type: "patient", fetch });
  draw(<DeleteAccountConfirm show setShow={jest.fn()} initialCode="123456" onDeleted={onDeleted} />, {
    client,
  });
  fireEvent.press(screen.getByRole("button", { name: "Delete permanently" }));
  await waitFor(() =>
    expect(show).toHaveBeenCalledWith({ type: "error", text1: expect.stringMatching(text) }),
  );
  expect(onDeleted).not.toHaveBeenCalled();
});
