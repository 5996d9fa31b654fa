/*
 * Presents a test order in tabs, with the doctor above a carousel of fields. The fields are
 * ordinary inputs fed straight from the order, and an attempt to change one raises an alert
 * instead of storing anything. Titles and labels are translated here, while the name of the
 * service comes from the order's code.
 */
import type { PractitionerRole, ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { TextInput } from "#/components/foundation/TextInput";
import { DoctorBanner } from "#/components/organization/doctor/DoctorBanner";
import { DateInput } from "#/components/pickers/DateInput";
import { Tabs } from "#/components/tabs/Tabs";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { systemAlert } from "#/platform/systemAlert";
import { CarouselSection } from "./CarouselSection";

interface TestDispenseDetailProps {
  data: ServiceRequest;
  /**
   * Serves the banner alone; no field is filled from it.
   */
  doctorRole: PractitionerRole;
}

/**
 * Shared by both kinds of field. As nothing is stored, their values go on coming from the order.
 */
const refuseChange = () => systemAlert("It is a TextIput View mode");

/** A test order to look at, in fields that keep their values. */
export function TestDispenseDetail({ data, doctorRole }: TestDispenseDetailProps) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  // Title and field carry the same label, since CarouselSection shows the title of the page in
  // view above all pages.
  const service = {
    title: t("feature_record.test_dispense_detail.service.label"),
    component: (
      <TextInput
        label={t("feature_record.test_dispense_detail.service.label")}
        placeholder={t("feature_record.test_dispense_detail.service.placeholder")}
        value={labelOf(data.code)}
        onChange={refuseChange}
      />
    ),
  };
  const expiry = {
    title: t("feature_record.test_detail.expiry_date.label"),
    component: (
      <DateInput
        label={t("feature_record.test_detail.expiry_date.label")}
        placeholder={t("feature_record.test_dispense_detail.expiry_date.placeholder")}
        value={data.authoredOn ?? ""}
        onChange={refuseChange}
      />
    ),
  };
  // The keys of items are translation keys and name the tabs.
  return (
    <Tabs
      items={{
        "feature_record.test_dispense_detail.details": (
          <View style={styles.details}>
            <Section size="sm">
              <DoctorBanner role={doctorRole} />
            </Section>
            <CarouselSection sections={[service, expiry, service, service]} />
          </View>
        ),
        "feature_record.test_dispense_detail.results": <View />,
      }}
    />
  );
}

/**
 * Spaces the doctor's banner from the carousel, which sets its own inner gap.
 */
const styles = StyleSheet.create({ details: { gap: space.md } });
