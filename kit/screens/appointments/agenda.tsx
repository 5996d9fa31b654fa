/*
 * Shows the agenda with its appointments, open slots and patients. One call of useAgendaHost
 * supplies the query, the list's callbacks and the dialogs.
 */
import { Container } from "#/components/foundation/Container";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { AppointmentList } from "#/features/appointments/staff/AppointmentList";
import { PageContent } from "#/features/PageContent";
import { Colleague } from "../../host/Colleague";
import { useAgendaHost } from "../../host/useAgendaHost";
import type { Screen } from "../../screen";

function Agenda() {
  const { agenda, actions, dialogs } = useAgendaHost();
  // The dialogs stand beside PageContent, so they don't depend on the query, while the list waits
  // for data.
  return (
    <>
      <PageContent query={agenda} skeleton={<SkeletonList />}>
        {(data) =>
          data && (
            <AppointmentList
              {...actions}
              data={data.appointments}
              slots={data.slots}
              patients={data.patients}
            />
          )
        }
      </PageContent>
      {dialogs}
    </>
  );
}

export const screen: Screen = {
  title: "Agenda",
  tenants: ["ehr"],
  // Agenda is a component of its own so that its hook runs beneath Colleague.
  Component: () => (
    <Container>
      <Colleague>
        <Agenda />
      </Colleague>
    </Container>
  ),
};
