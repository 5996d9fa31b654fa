/*
 * Lists the insurer's policies and opens one in a full-screen modal with its subscriber. The
 * opened contract is itself the modal's switch: setting it shows the modal, clearing it hides it.
 * Whichever policy is opened, the subscriber is the same organization, found by a fixed id.
 */
import type { Contract } from "fhir/r4";
import { useState } from "react";
import { useRunning } from "#/components/foundation/useRunning";
import { Modal } from "#/components/overlays/Modal";
import { SubscriberPolicyDetail } from "#/features/organization/subscribers/SubscriberPolicyDetail";
import { SubscriberPolicyList } from "#/features/organization/subscribers/SubscriberPolicyList";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

/** Through whom the policies are run and sold, which the demo data don't tell. */
const PARTIES = [
  { display: "Bureau de Douala", identifier: { value: "NW-001" }, extension: [{ url: "administrator" }] },
  { display: "Courtage Littoral", identifier: { value: "NW-014" }, extension: [{ url: "intermediary" }] },
];

function Subscribers() {
  const policies = useHost("Contract");
  const organizations = useHost("Organization");
  const { run } = useRunning();
  // Keeps the contract object rather than its id, so a later change to that policy in the host
  // does not reach an open modal.
  const [opened, setOpened] = useState<Contract>();
  const subscriber = organizations.data.find(({ id }) => id === "organization-006");

  // A new policy starts as a bare contract with the status "offered". From the detail, only an
  // Organization is saved; for another resource type the handler answers false.
  return (
    <>
      <SubscriberPolicyList
        data={policies.data.map((policy) => ({ ...policy, authority: PARTIES }))}
        onDetail={setOpened}
        onAdd={() => run(() => policies.onAdd({ resourceType: "Contract", status: "offered" }))}
      />
      <Modal
        fullScreen
        size="lg"
        show={!!opened}
        setShow={() => setOpened(undefined)}
        title={subscriber?.name}
      >
        {subscriber && opened && (
          <SubscriberPolicyDetail
            subscriber={subscriber}
            policies={[opened]}
            onPolicyDetail={() => undefined}
            onSave={(saved) => saved.resourceType === "Organization" && organizations.onSave(saved)}
          />
        )}
      </Modal>
    </>
  );
}

export const screen: Screen = {
  title: "Subscribers and policies",
  tenants: ["insurer"],
  Component: Subscribers,
};
