/*
 * Lays out a practitioner's page as one scrolling column: the doctor's card, a biography, the
 * contact points and titled sections for qualifications and reviews. The card and the contact part
 * read the practitioner passed in; the rest is fixed text or a bare title.
 */
import type { Practitioner } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ScrollView, View } from "react-native";
import { Doctor } from "#/components/cards/Doctor";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Telecom } from "#/components/organization/Telecom";

/**
 * Root of the ids on this page, each with its own ending, such as -card or -reviews-section.
 */
const ID = "organization-adminhealthcareproviderdoctordetail";

/** A doctor's page in outline; its fixed texts hold places for what is to come. */
export function AdminHealthcareProviderDoctorDetail({ doctor }: { doctor: Practitioner }) {
  const { t } = useTranslation();
  // The card has the index 0 because it stands alone here and not in a list.
  return (
    <ScrollView>
      <View style={{ gap: space.md }}>
        <Doctor id={`${ID}-card`} index={0} item={doctor} />
        <Section
          id={`${ID}-biography-section`}
          titleText={t("organization.admin_healthcare_provider_doctor_detail.biography.title")}
        >
          <Typography>Photographer, person, model</Typography>
        </Section>
        <Telecom id={`${ID}-contactinformation-section`} telecom={doctor.telecom} />
        <Section
          id={`${ID}-qualifications-section`}
          titleText={t("organization.admin_healthcare_provider_doctor_detail.qualifications.title")}
        />
        <Section
          id={`${ID}-reviews-section`}
          titleText={t("organization.admin_healthcare_provider_doctor_detail.reviews.title")}
        />
        <Typography>Calendar</Typography>
      </View>
    </ScrollView>
  );
}
