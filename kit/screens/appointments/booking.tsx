/*
 * Reduces the agenda to one button that starts a booking, with the dialogs of useAgendaHost drawn
 * beside it.
 */
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { Colleague } from "../../host/Colleague";
import { useAgendaHost } from "../../host/useAgendaHost";
import type { Screen } from "../../screen";

function Booking() {
  const { actions, dialogs } = useAgendaHost();
  return (
    <>
      <Button title="Book" onPress={() => actions.onAdd()} />
      {dialogs}
    </>
  );
}

export const screen: Screen = {
  title: "Booking",
  tenants: ["ehr"],
  // Colleague has to enclose Booking, because the hook is called inside Booking.
  Component: () => (
    <Container>
      <Colleague>
        <Booking />
      </Colleague>
    </Container>
  ),
};
