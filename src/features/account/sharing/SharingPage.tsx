/*
 * Shows who may see a patient's record: a switch for sharing as a whole, the access requests and
 * the facilities. `useSharing` brings the data and the handlers, `useRecordOwner` the words for
 * whose record it is, and the page hands both down. The parts get the same `isBusy`, so one
 * running change counts for all of them.
 */
import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Card } from "#/components/foundation/Card";
import { Section } from "#/components/foundation/Section";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { PageContent } from "#/features/PageContent";
import { AnsweredSwitch } from "../AnsweredSwitch";
import { SettingsPage } from "../SettingsPage";
import { AccessRequests } from "./AccessRequests";
import { SharingFacilities } from "./SharingFacilities";
import { useRecordOwner } from "./useRecordOwner";
import { useSharing } from "./useSharing";

/**
 * This title is set without `whose`, as the owner is only looked up in `RecordSharing`. The
 * heading inside the page does name the person.
 */
export function SharingPage() {
  const { t } = useTranslation();
  useAppTitle(t("record_sharing.patient.title"));
  const { patientId } = useLocalSearchParams<{ patientId?: string }>();
  // One person's consent must never be shown, or changed, under another's name.
  return <RecordSharing key={patientId} patientId={patientId} />;
}

function RecordSharing({ patientId }: { patientId?: string }) {
  const { t } = useTranslation();
  const sharing = useSharing(patientId);
  const { state, isBusy } = sharing;
  const { whose, isLoaded: isOwnerKnown } = useRecordOwner(patientId);
  // Used for both waits, the early return and the one inside `PageContent`, so that passing from
  // one to the other doesn't change the picture.
  const skeleton = (
    <SettingsPage>
      <SkeletonDetail />
    </SettingsPage>
  );
  // The state alone isn't enough to draw: requests that came later would push the facilities down,
  // and the texts would change once the name is known. If the state is there but the owner isn't,
  // the skeleton stays. Without `state.data` this line steps aside, so that `PageContent` can deal
  // with a query that is still loading or has failed.
  if (state.data && !(sharing.isComplete && isOwnerKnown)) return skeleton;

  // `active` comes from the loaded state, and both the global switch and the facilities follow it.
  // While busy, the global switch gets no handler at all.
  return (
    <PageContent query={state} skeleton={skeleton}>
      {({ active }) => (
        <SettingsPage id="patient-sharing-container">
          <Section
            borderless
            size="sm"
            id="patient-sharing-intro"
            titleText={t("record_sharing.patient.title", whose)}
            bodyStyle={styles.intro}
          >
            <Typography>{t("record_sharing.patient.intro", whose)}</Typography>
            <Typography size="sm">{t("record_sharing.patient.legal", whose)}</Typography>
            <Card id="patient-sharing-global">
              <AnsweredSwitch
                id="patient-sharing-global-switch"
                label={t("record_sharing.patient.global", whose)}
                checked={active}
                onChange={isBusy ? undefined : sharing.setActive}
              />
            </Card>
          </Section>
          <AccessRequests
            requests={sharing.requests}
            whose={whose}
            isBusy={isBusy}
            onDecide={sharing.decide}
          />
          <SharingFacilities
            facilities={sharing.facilities}
            whose={whose}
            isActive={active}
            isBusy={isBusy}
            onMayRead={sharing.setMayRead}
            onRevoke={sharing.revoke}
          />
        </SettingsPage>
      )}
    </PageContent>
  );
}

const styles = StyleSheet.create({
  intro: { gap: space.md },
});
