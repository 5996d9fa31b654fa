/*
 * Gathers three entries to the agenda's forms on one page, with actions and dialogs from the same
 * useAgendaHost call.
 */
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { Form } from "#/components/foundation/Form";
import { Colleague } from "../../host/Colleague";
import { useAgendaHost } from "../../host/useAgendaHost";
import type { Screen } from "../../screen";

function Forms() {
  // onAdd is wrapped at the button so that no press argument reaches it; addSchedule and addSlots
  // receive whatever Button passes.
  const { actions, addSchedule, addSlots, dialogs } = useAgendaHost();
  return (
    <Form>
      <Button title="Book an appointment" onPress={() => actions.onAdd()} />
      <Button title="Open times of a schedule" onPress={addSchedule} />
      <Button title="Open a part of a day" onPress={addSlots} />
      {dialogs}
    </Form>
  );
}

export const screen: Screen = {
  title: "Forms",
  tenants: ["ehr"],
  Component: () => (
    <Container>
      <Colleague>
        <Forms />
      </Colleague>
    </Container>
  ),
};
