/*
 * Puts the providers in a full-screen modal as a list with details and sends the confirmed one to
 * the caller's `onSelect`. The way there is `select`, which the modal supplies through the
 * Selection context and the detail reads back. Pressing the detail's button opens a confirmation
 * with the provider's card, and confirming it runs `select`. Whether the modal shows is state of
 * the caller, while whether the question shows is state of the detail.
 */
import type * as Fhir from "fhir/r4";
import { createContext, useContext, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Organization } from "#/components/cards/catalogueCards";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { answerOf } from "#/components/foundation/succeeds";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { facilityTexts } from "#/components/organization/facilityTexts";
import { OrganizationProfile } from "#/components/organization/OrganizationProfile";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";
import { Modal } from "#/components/overlays/Modal";
import { useLocalized } from "#/core/hooks/useLocalized";
import { showDone } from "#/core/showOutcome";

interface AssignProviderProps {
  show: boolean;
  setShow: (show: boolean) => void;
  providers: readonly Fhir.Organization[];
  onSelect: (organization: Fhir.Organization) => Promise<unknown>;
}

/** The lists draw the detail themselves, without a way to hand it more than the record. */
const Selection = createContext<AssignProviderProps["onSelect"]>(async () => undefined);

/** Lets the patient choose who carries out an order. */
export function AssignProvider({ show, setShow, providers, onSelect }: AssignProviderProps) {
  const { t } = useTranslation();
  const searchedTexts = useLocalized(facilityTexts);

  // Wraps the caller's `onSelect`, and this wrapper is what the context carries. An answer of
  // exactly `false` leaves the modal open and is handed on to the confirmation. Any other answer,
  // `undefined` included, closes the modal and is then reported as done.
  async function select(organization: Fhir.Organization) {
    const answer = await answerOf(() => onSelect(organization));
    if (answer === false) return false;
    setShow(false);
    showDone(answer, t("ui.assign_provider.success"));
  }

  return (
    <Modal
      show={show}
      setShow={setShow}
      title={t("ui.assign_provider.title")}
      size="lg"
      fullScreen
      scrollEnabled={false}
    >
      <Selection value={select}>
        <MasterDetailWrapper
          searchedTexts={searchedTexts}
          data={providers}
          CardComponent={Organization}
          DetailComponent={ProviderDetail}
        />
      </Selection>
    </Modal>
  );
}

function ProviderDetail({ item: organization }: { item: Fhir.Organization }) {
  // Needs a Selection above it: the context's default resolves without assigning anyone, so a
  // detail drawn elsewhere would confirm to no effect.
  const onSelect = useContext(Selection);
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  return (
    <View style={styles.detail}>
      <Button
        type="outline"
        color="secondary"
        title={t("select")}
        onPress={() => setIsAsking(true)}
        containerStyle={styles.select}
      />
      <OrganizationProfile organization={organization} operatingHours={[]} />
      <CancelConfirmation
        show={isAsking}
        setShow={setIsAsking}
        title={t("ui.assign_provider.confirmation")}
        onConfirm={() => onSelect(organization)}
      >
        <Organization item={organization} isPressable={false} />
      </CancelConfirmation>
    </View>
  );
}

const styles = StyleSheet.create({ detail: { gap: space.md }, select: { alignSelf: "flex-end" } });
