/*
 * Turns clinical FHIR resources into the cards of a patient's record. A callback per resource type
 * picks the title, subtitle, icon and date out of the resource, and recordCard makes a card from
 * what it returns. Display helpers reduce codes and categories to text, so the callbacks mostly
 * choose fields. Two small factories serve the cards that differ in nothing but their icon.
 */
import type * as Fhir from "fhir/r4";
import { View } from "react-native";
import { recordCard } from "#/components/cards/recordCard";
import { momentText, timeFromNow } from "#/components/cards/recordTexts";
import { Badge } from "#/components/foundation/Badge";
import { Typography } from "#/components/foundation/Typography";
import { isWithdrawnVisit } from "#/fhir/consultationStatus";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay, labelsOf } from "#/fhir/display";
import { examinationName } from "#/fhir/orderNames";
import { performedStart } from "#/fhir/performedTime";
import { allergenOf } from "#/fhir/reactions";

/**
 * Category codes double as translation keys: ["food", "medication"] becomes the two translated
 * words joined by a comma. Without a category the subtitle stays undefined.
 */
export const Allergy = recordCard<Fhir.AllergyIntolerance>((allergy, { t }) => ({
  icon: "folder-favorite",
  title: codeableConceptDisplay(allergenOf(allergy)),
  subtitle: allergy.category?.map((kind) => t(kind)).join(", "),
  date: formatDate(allergy.recordedDate, "LLL"),
}));

export const Condition = recordCard<Fhir.Condition>(({ code, category, recordedDate }) => ({
  icon: "shield-security",
  title: codeableConceptDisplay(code),
  subtitle: labelsOf(category),
  date: momentText(recordedDate),
}));

/**
 * The title takes the first text that isn't empty: the types, then the reasons, then the class.
 * The class is a single Coding, so it is wrapped as { coding: [class] } to suit the helper for
 * concepts. The badge appears just for statuses that isWithdrawnVisit accepts, with the status
 * code as its translation key.
 */
export const Consultation = recordCard<Fhir.Encounter>(
  ({ type, reasonCode, class: setting, period, status }, { t, id }) => ({
    id,
    icon: "folder-favorite",
    prepend: status && isWithdrawnVisit({ status }) && (
      <View style={PUSHED_RIGHT}>
        <Badge type="outline" status="error" value={t(status)} />
      </View>
    ),
    title: (
      <Typography family="SEMIBOLD" numberOfLines={2}>
        {labelsOf(type) || labelsOf(reasonCode) || codeableConceptDisplay({ coding: setting && [setting] })}
      </Typography>
    ),
    date: timeFromNow(period?.start),
  }),
  { waits: true },
);

/**
 * Declared below its use, which works because the callback above reads it only once it is given a
 * consultation, after this module has loaded.
 */
const PUSHED_RIGHT = { marginLeft: "auto" } as const;

export const CarePlan = recordCard<Fhir.CarePlan>(({ description, category, created }) => ({
  title: description,
  subtitle: labelsOf(category),
  date: momentText(created),
}));

export const FamilyMemberHistory = recordCard<Fhir.FamilyMemberHistory>(({ name, relationship, date }) => ({
  icon: "shield-security",
  title: name,
  subtitle: codeableConceptDisplay(relationship),
  date: momentText(date),
}));

export const Immunization = recordCard<Fhir.Immunization>(({ vaccineCode, manufacturer, recorded }) => ({
  icon: "immunization",
  title: codeableConceptDisplay(vaccineCode),
  subtitle: manufacturer?.display,
  date: momentText(recorded),
}));

/**
 * Only the first category is shown, and the date comes from effectiveDateTime alone, not from the
 * other forms of time that FHIR allows here.
 */
const observationCard = (icon: "folder-favorite" | "vital-sign") =>
  recordCard<Fhir.Observation>(({ code, category, effectiveDateTime }) => ({
    icon,
    title: codeableConceptDisplay(code),
    subtitle: codeableConceptDisplay(category?.[0]),
    date: momentText(effectiveDateTime),
  }));

export const Observation = observationCard("folder-favorite");
/**
 * The very same component under a second name, so it takes an Observation resource, and a change
 * to one card changes both.
 */
export const Symptom = Observation;
export const VitalSign = observationCard("vital-sign");

/**
 * FHIR can give the performed time as a date or a period, among others, which is why the whole
 * procedure goes to performedStart. Its category is one concept, not a list, hence no labelsOf.
 */
export const Procedure = recordCard<Fhir.Procedure>((procedure) => ({
  icon: "shield-security",
  title: codeableConceptDisplay(procedure.code),
  subtitle: codeableConceptDisplay(procedure.category),
  date: momentText(performedStart(procedure)),
}));

/**
 * The date is the expiry of the batch, not the day of recording.
 */
export const Medication = recordCard<Fhir.Medication>(({ code, form, batch }) => ({
  title: codeableConceptDisplay(code),
  subtitle: codeableConceptDisplay(form),
  date: momentText(batch?.expirationDate),
}));

export const LabRequest = recordCard<Fhir.ServiceRequest>((request) => ({
  icon: "lab-analysis",
  title: examinationName(request),
  subtitle: request.requester?.display,
  date: momentText(request.authoredOn),
}));

export const ImagingRequest = recordCard<Fhir.ServiceRequest>((request) => ({
  icon: "radiology",
  title: examinationName(request),
  subtitle: request.requester?.display,
}));

const referralCard = (icon: "hospital-active" | "user") =>
  recordCard<Fhir.ServiceRequest>((request) => ({
    icon,
    title: examinationName(request),
    subtitle: labelsOf(request.category),
    date: momentText(request.authoredOn),
  }));

export const HospitalizationRequest = referralCard("hospital-active");
export const SpecialistReferral = referralCard("user");

/**
 * The description serves as a translation key and is translated only when there is one.
 */
export const Task = recordCard<Fhir.Task>(({ code, description, authoredOn }, { t }) => ({
  title: codeableConceptDisplay(code),
  subtitle: description && t(description),
  date: momentText(authoredOn),
}));

export const Review = recordCard<Fhir.QuestionnaireResponse>(({ source, questionnaire, authored }) => ({
  title: source?.reference,
  subtitle: questionnaire,
  date: momentText(authored),
}));
