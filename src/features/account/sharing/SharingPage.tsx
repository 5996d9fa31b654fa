import { useLocalSearchParams } from "expo-router";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Card } from "#/components/foundation/Card";
import { Section } from "#/components/foundation/Section";
import { SkeletonDetail } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { PageContent } from "#/features/PageContent";
import { directoryService } from "#/services/directoryService";
import { visibleSharingFacilities } from "#/services/sharingService";
import { AnsweredSwitch } from "../AnsweredSwitch";
import { SettingsPage } from "../SettingsPage";
import { AccessRequests } from "./AccessRequests";
import { SharingFacilities } from "./SharingFacilities";
import { useSharing } from "./useSharing";

export function SharingPage() {
  const { t } = useTranslation();
  useAppTitle(t("record_sharing.patient.title"));
  const { patientId } = useLocalSearchParams<{ patientId?: string }>();
  // One person's consent must never be shown, or changed, under another's name.
  return <RecordSharing key={patientId} patientId={patientId} />;
}

function RecordSharing({ patientId }: { patientId?: string }) {
  const { t } = useTranslation();
  const { state, requests, isBusy, setActive, setMayRead, revoke, decide } = useSharing(patientId);
  const directory = useQuery((fhirSync) => directoryService.getFacilities(fhirSync)());

  return (
    <PageContent
      query={state}
      skeleton={
        <SettingsPage>
          <SkeletonDetail />
        </SettingsPage>
      }
    >
      {({ active, facilities }) => (
        <SettingsPage id="patient-sharing-container">
          <Section
            borderless
            size="sm"
            id="patient-sharing-intro"
            titleText={t("record_sharing.patient.title")}
            bodyStyle={styles.intro}
          >
            <Typography>{t("record_sharing.patient.intro")}</Typography>
            <Typography size="sm">{t("record_sharing.patient.legal")}</Typography>
            <Card id="patient-sharing-global">
              <AnsweredSwitch
                id="patient-sharing-global-switch"
                label={t("record_sharing.patient.global")}
                checked={active}
                onChange={isBusy ? undefined : setActive}
              />
            </Card>
          </Section>
          <AccessRequests requests={requests} isBusy={isBusy} onDecide={decide} />
          <SharingFacilities
            facilities={visibleSharingFacilities(facilities, directory.data)}
            isActive={active}
            isBusy={isBusy}
            onMayRead={setMayRead}
            onRevoke={revoke}
          />
        </SettingsPage>
      )}
    </PageContent>
  );
}

const styles = StyleSheet.create({
  intro: { gap: space.md },
});
