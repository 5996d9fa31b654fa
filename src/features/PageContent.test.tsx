/*
 * Drives PageContent through a small page whose query reads from a mocked function, so each test
 * decides what its readings give. A reading that fails before there are data must show the failure
 * text, and one that fails later must leave the data in place and raise a toast. The tests queue
 * their answers before drawing, then settle the pending promises before looking at the screen.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { Typography } from "#/components/foundation/Typography";
import { useQuery } from "#/core/hooks/useQuery";
import { network$ } from "#/core/network";
import { draw } from "#/testing/draw";
import { PageContent } from "./PageContent";

jest.mock("react-native-toast-message");

const read = jest.fn<Promise<string | undefined>, []>();
/**
 * Set anew on each render of Page, so a test can start a reading without pressing anything on the
 * screen.
 */
let refetch: () => unknown;

function Page() {
  const query = useQuery(read);
  refetch = query.refetch;
  return (
    <PageContent query={query} skeleton={<Typography>Loading</Typography>}>
      {(data) => <Typography>{data}</Typography>}
    </PageContent>
  );
}

// Also discards answers still queued with the Once methods, so none reaches the next test, and
// sets the toast count back to zero.
beforeEach(() => jest.resetAllMocks());

/**
 * The empty async act lets promises that have already settled run their handlers and the resulting
 * renders finish.
 */
const settle = () => act(async () => undefined);

test("a page that can't be read says so until a retry succeeds, and keeps its data through later failures", async () => {
  read.mockRejectedValueOnce(new Error("offline")).mockResolvedValueOnce("Malaria test");
  draw(<Page />);
  expect(screen.getByText("Loading")).toBeVisible();
  await settle();
  expect(screen.getByText(/could not be loaded/)).toBeVisible();
  expect(Toast.show).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText("Retry"));
  await settle();
  expect(screen.getByText("Malaria test")).toBeVisible();

  // Queued only now, since the two earlier answers are used up by the first reading and the retry.
  read.mockRejectedValueOnce(new Error("offline"));
  await act(async () => void (await refetch()));
  expect(screen.getByText("Malaria test")).toBeVisible();
  expect(Toast.show).toHaveBeenCalledTimes(1);
});

test("a page that wasn't read without a connection comes with it", async () => {
  read.mockRejectedValueOnce(new Error("offline")).mockResolvedValueOnce("Malaria test");
  // Set before drawing, so that the first reading fails while offline; going online later, without
  // a press on Retry, must bring the second answer.
  network$.set({ isConnected: false });
  draw(<Page />);
  await settle();
  await act(async () => network$.set({ isConnected: true }));
  expect(screen.getByText("Malaria test")).toBeVisible();
});

test("an answer without data says that there are none", async () => {
  read.mockResolvedValueOnce(undefined);
  draw(<Page />);
  await settle();
  expect(screen.getByText("No data")).toBeVisible();
});
