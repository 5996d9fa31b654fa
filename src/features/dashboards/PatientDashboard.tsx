/*
 * Lays out a patient's start page: a greeting, a banner, the next appointment, and three sections
 * of orders. The data and the callbacks come in as props, while the greeting reads the first name
 * from the store. The providers are not drawn here but handed to the toolbar. Two card renderers
 * serve the three order sections, and the window's size decides if parts stand side by side and
 * where the call to book appears.
 */
import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { Appointment } from "#/components/appointments/Appointment";
import { patientOf } from "#/components/appointments/calendarEntry";
import { Organization } from "#/components/cards/catalogueCards";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Test } from "#/components/orders/Test";
import { Treatment } from "#/components/orders/Treatment";
import { useToolbar } from "#/components/shell/useToolbar";
import { useNamesPatients } from "#/core/hooks/useNamesPatients";
import { useValue } from "#/core/hooks/useValue";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { general$ } from "#/core/stores";
import { partiesOf } from "#/features/records/orders/partiesOf";
import { FhirHumanName } from "#/fhir/humanName";
import type { Order, TreatmentOrder } from "#/fhir/orderWorkflow";
import { BookingCallOut } from "./BookingCallOut";
import { CarouselBanner } from "./CarouselBanner";
import { DashboardSection } from "./DashboardSection";
import { OrderSection } from "./OrderSection";

/**
 * Each list may be left out and then counts as empty, so its section still appears, with a
 * placeholder. The callbacks are all required.
 */
interface PatientDashboardProps {
  /**
   * Its absence changes the layout too: a small window then offers a booking in its place, and a
   * large one keeps the section with a placeholder.
   */
  nextAppointment?: Fhir.Appointment;
  ongoingTreatments?: readonly TreatmentOrder[];
  /** They wait for the patient's choice of who carries them out. */
  prescriptionsToAssign?: readonly (Fhir.ServiceRequest | TreatmentOrder)[];
  availableTests?: readonly Fhir.ServiceRequest[];
  /** Found by the header's search. */
  providers?: readonly Fhir.Organization[];
  onAppointmentBooking: () => void;
  /**
   * Offered only while there is a next appointment; without one the section gets no list button.
   */
  onAppointmentList: () => void;
  /**
   * Serves two sections, the ongoing treatments and the prescriptions to assign.
   */
  onTreatmentList: () => void;
  onTestList: () => void;
  onAppointmentDetail: (appointment: Fhir.Appointment) => void;
  onTreatmentDetail: (treatment: TreatmentOrder) => void;
  onTestDetail: (test: Fhir.ServiceRequest) => void;
  onProviderDetail: (provider: Fhir.Organization) => void;
}

/** What a patient has to see or do next. */
export function PatientDashboard({
  nextAppointment,
  ongoingTreatments = [],
  prescriptionsToAssign = [],
  availableTests = [],
  providers = [],
  onAppointmentBooking,
  onAppointmentList,
  onTreatmentList,
  onTestList,
  onAppointmentDetail,
  onTreatmentDetail,
  onTestDetail,
  onProviderDetail,
}: PatientDashboardProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // Registers the providers as a group of the toolbar, with the card that draws them and what
  // opens one.
  useToolbar({
    type: "dashboard",
    groups: [
      {
        label: "healthcare_providers",
        data: providers,
        CardComponent: Organization,
        // The cast rests on this group's data being organizations and nothing else.
        onDetail: (provider) => onProviderDetail(provider as Fhir.Organization),
      },
    ],
  });

  // Joined just to collect the patients below; each section still gets its own list.
  const orders = [...ongoingTreatments, ...prescriptionsToAssign, ...availableTests];
  // Gets the id of the patient of each order and of the next appointment, with undefined where
  // there is none. The answer holds for the whole page, so either all cards carry a patient's name
  // or none does.
  const namesPatients = useNamesPatients([
    ...orders.map((order) => partiesOf(order).patient?.id),
    nextAppointment && patientOf(nextAppointment)?.id,
  ]);
  // Gives undefined when patients need not be named, which leaves the card without a subtitle.
  const ownerOf = (order: Order) =>
    namesPatients ? FhirHumanName.fullName(partiesOf(order).patient?.name) : undefined;

  // Placed in one of two spots. A large window has it beside the banner; a small one shows it
  // instead of the next appointment, and leaves it out when there is an appointment.
  const callOut = <BookingCallOut onBook={onAppointmentBooking} />;
  // Used for ongoing treatments and for those prescriptions that are not service requests.
  const treatmentCard = (treatment: TreatmentOrder, index: number) => (
    <Treatment
      index={index}
      item={treatment}
      subtitle={ownerOf(treatment)}
      onPress={() => onTreatmentDetail(treatment)}
    />
  );
  // Used for available tests and for prescriptions whose resourceType is ServiceRequest; the check
  // on that field also narrows the type for each renderer.
  const testCard = (test: Fhir.ServiceRequest, index: number) => (
    <Test index={index} item={test} subtitle={ownerOf(test)} onPress={() => onTestDetail(test)} />
  );
  // A plain column with gaps in a small window; the added style turns it into a row in a large
  // one.
  const row = [styles.row, isLarge && styles.sideBySide];

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.parts}>
      <Greeting />
      {isLarge ? (
        <View style={[row, styles.top]}>
          <View style={styles.half}>{callOut}</View>
          <View style={styles.half}>
            <CarouselBanner />
          </View>
        </View>
      ) : (
        <CarouselBanner />
      )}
      <View style={row}>
        {nextAppointment || isLarge ? (
          <DashboardSection
            title={t("feature_dashboard.patient_dashboard.my_next_appointment")}
            onList={nextAppointment && onAppointmentList}
            placeholder={{ text: "no_appointment", icons: ["calendar"] }}
          >
            {nextAppointment && (
              <Appointment
                item={nextAppointment}
                title={
                  namesPatients && (
                    <Typography>{FhirHumanName.fullName(patientOf(nextAppointment)?.name)}</Typography>
                  )
                }
                onPress={() => onAppointmentDetail(nextAppointment)}
              />
            )}
          </DashboardSection>
        ) : (
          callOut
        )}
        <OrderSection
          title={t("feature_dashboard.patient_dashboard.ongoing_treatments")}
          onList={onTreatmentList}
          placeholder={{ text: "no_treatment", icons: ["medication-request"] }}
          orders={ongoingTreatments}
          renderOrder={treatmentCard}
        />
      </View>
      <View style={row}>
        <OrderSection
          title={t("feature_dashboard.patient_dashboard.prescriptions_to_assign")}
          onList={onTreatmentList}
          placeholder={{ text: "no_prescriptions", icons: ["medication-request", "vision-prescription"] }}
          orders={prescriptionsToAssign}
          renderOrder={(order, index) =>
            order.resourceType === "ServiceRequest" ? testCard(order, index) : treatmentCard(order, index)
          }
        />
        <OrderSection
          title={t("feature_dashboard.patient_dashboard.available_results")}
          onList={onTestList}
          placeholder={{ text: "no_result", icons: ["radiology", "lab-analysis"] }}
          orders={availableTests}
          renderOrder={testCard}
        />
      </View>
    </ScrollView>
  );
}

/**
 * Addresses the patient by first name. Without a name in the store the comma is left out too, so
 * the greeting still reads as a whole.
 */
function Greeting() {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const firstName = useValue(general$.userProfile.firstName);
  // Given to the outer and the inner text alike, so the name is as large as the words before it.
  const size = { fontSize: isLarge ? 25 : 20 };
  return (
    // The header of a large window has the page's title.
    <Typography role="heading" aria-level={isLarge ? 2 : 1} style={size}>
      {t("feature_dashboard.patient_dashboard.greetings")}
      {firstName ? ", " : null}
      <Typography family="SEMIBOLD" style={size}>
        {firstName}
      </Typography>
    </Typography>
  );
}

const styles = StyleSheet.create({
  parts: { gap: space.lg, paddingBottom: space.xl },
  row: { gap: space.lg },
  sideBySide: { flexDirection: "row" },
  top: { minHeight: 250 },
  half: { flex: 1 },
});
