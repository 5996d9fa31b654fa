/*
 * Draws the list inside a real header provider and checks searching, pressing and the empty state.
 * The search field belongs to the header and not to the list, so `Watch` hands the header's
 * functions out to the tests.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Communication } from "fhir/r4";
import { HeaderProvider } from "#/components/shell/HeaderProvider";
import { useHeader } from "#/components/shell/headerContext";
import { draw } from "#/testing/draw";
import { NotificationList } from "./NotificationList";

/**
 * Leaving out `received` makes a notification unread.
 */
const notification = (id: string, about: string, text: string, received?: string): Communication => ({
  resourceType: "Communication",
  status: "completed",
  id,
  about: [{ reference: about }],
  payload: [{ contentString: text }],
  received,
});
const data = [
  notification("n1", "Invoice/i1", "invoice_issued"),
  notification("n2", "Appointment/a1", "appointment_confirmed", "2026-01-01T10:00:00Z"),
];

let header: ReturnType<typeof useHeader>;

/**
 * Draws nothing; it has to stand inside the provider to reach the same header as the list, and
 * renews `header` on each drawing.
 */
function Watch() {
  header = useHeader();
  return null;
}

function renderList(notifications: Communication[], onDetail = jest.fn()) {
  draw(
    <HeaderProvider>
      <Watch />
      <NotificationList data={notifications} onDetail={onDetail} />
    </HeaderProvider>,
  );
  return onDetail;
}

test("the header's search finds what the cards say, and a press hands over the record as it came", () => {
  const onDetail = renderList(data);
  expect(screen.getByTestId("n2")).toBeTruthy();

  // The stored text is the code "invoice_issued", which doesn't contain "an invoice". A match
  // therefore proves that the wording on the card is searched.
  act(() => header.setSearch("an invoice"));
  expect(screen.queryByTestId("n2")).toBeNull();
  act(() => header.setSearch("nothing like it"));
  expect(screen.getByText("No result")).toBeVisible();
  act(() => header.setSearch("an invoice"));
  fireEvent.press(screen.getByTestId("n1"));
  expect(onDetail).toHaveBeenCalledWith(data[0]);
});

test("without notifications the list says so and offers no filters", () => {
  renderList([]);
  expect(screen.getByText("No data")).toBeTruthy();
  // "Unread" is the name of a filter choice, so its absence shows that the filter button is
  // missing.
  expect(screen.queryByText("Unread")).toBeNull();
});
