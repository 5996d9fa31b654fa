import { waitFor } from "@testing-library/react-native";
import { joinTabs } from "#/platform/tabs";
import { shareSession } from "./sharedSession";
import { general$, loadStores, saveStores } from "./stores";

jest.mock("#/platform/tabs", () => ({ joinTabs: jest.fn(() => ({ tell: jest.fn(), leave: jest.fn() })) }));

test("a session that ended in another tab stays ended, though this one was just saving it", async () => {
  await loadStores();
  general$.set((state) => ({
    ...state,
    authState: { loginId: "l", token: "t" },
    userProfile: { id: "ada" },
  }));
  await saveStores();
  const leave = shareSession(() => undefined);
  const [hear] = jest.mocked(joinTabs).mock.calls[0];

  hear(undefined);
  await waitFor(() => expect(general$.authState.token.get()).toBeUndefined());
  expect(general$.userProfile.get()).toBeUndefined();
  leave();
});
