/*
 * Lets an insurer go through the claims received, open one, or enter one by hand. Claims, tasks
 * and the steps possible on a claim come from useClaimHost.
 */
import { useState } from "react";
import { View } from "react-native";
import { InsurerClaimAdd } from "#/features/claims/insurer/InsurerClaimAdd";
import { InsurerClaimDetail } from "#/features/claims/insurer/InsurerClaimDetail";
import { InsurerClaimList } from "#/features/claims/insurer/InsurerClaimList";
import { useClaimHost } from "../../host/useClaimHost";
import { BackButton } from "../../page/BackButton";
import type { Screen } from "../../screen";

/** What an insurer does with the claims that facilities send: review, decide, pay. */
function Claims() {
  const { claims, tasks, stepsFor, enter } = useClaimHost();
  const [openedId, setOpenedId] = useState<string>();
  const [isAdding, setIsAdding] = useState(false);
  // Looked up anew on each render, so a step taken on the claim shows in the open detail.
  const opened = claims.find(({ id }) => id === openedId);

  // The list gets the tasks of all claims, the detail just those that focus on its own: claim 12
  // takes the tasks whose focus is Claim/12.
  return (
    <View style={{ flex: 1, minHeight: 0 }}>
      {opened ? (
        <>
          <BackButton list="claims" onPress={() => setOpenedId(undefined)} />
          <InsurerClaimDetail
            claim={opened}
            tasks={tasks.filter(({ focus }) => focus?.reference === `Claim/${opened.id}`)}
            {...stepsFor(opened)}
          />
        </>
      ) : (
        <InsurerClaimList
          data={claims}
          tasks={tasks}
          onAdd={() => setIsAdding(true)}
          onDetail={({ id }) => setOpenedId(id)}
        />
      )}
      <InsurerClaimAdd show={isAdding} setShow={setIsAdding} onSave={enter} />
    </View>
  );
}

export const screen: Screen = { title: "Claims received", tenants: ["insurer"], Component: Claims };
