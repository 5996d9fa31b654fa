/*
 * Draws the choice between two ways to an adult's record, a code sent to a phone or a declared
 * guardianship, and the fields that belong to the chosen way. It holds no state: each value comes
 * in with its setter, and the owner keeps them. The chosen way decides whether CodeHint or
 * DeclarationFields is drawn. Whether a declaration is complete isn't judged here; DependentAdd,
 * for one, learns that from resolveGuardianshipRequest when saving.
 */
import type { Attachment } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { AttachmentBlock } from "#/components/inputs/AttachmentBlock";
import { RadioButton } from "#/components/inputs/RadioButton";
import { Switch } from "#/components/inputs/Switch";
import { Select } from "#/components/pickers/Select";
import { useConfig } from "#/core/hooks/useConfig";
import type { SharingFacility } from "#/services/sharingService";
import { facilityOptions, formatPhone, type GuardianshipFormState } from "./guardianshipRequest";

/**
 * Shared by the components that pass the facilities down, so that the list and its loading state
 * travel together.
 */
export interface FacilityChoice {
  /** Where a guardianship can be declared; absent until they are known. */
  facilities?: SharingFacility[];
  /**
   * Needed beside the list, because an absent list alone doesn't tell whether it is still being
   * read.
   */
  facilitiesLoading: boolean;
}

interface GuardianshipFieldsProps extends FacilityChoice {
  /** Root of the fields' ids. */
  id: string;
  /**
   * Typed by the form state, so a way added there reaches these props as well. The radio button's
   * option keys must stay the same words, since its answer is cast to this type unchecked.
   */
  way: GuardianshipFormState["way"];
  setWay: (way: GuardianshipFormState["way"]) => void;
  /**
   * The empty string stands for no choice yet.
   */
  type: GuardianshipFormState["type"];
  setType: (type: GuardianshipFormState["type"]) => void;
  /**
   * Shown in the hint for the code only; a declaration doesn't use it.
   */
  phoneNumber?: string;
  attested: boolean;
  setAttested: (attested: boolean) => void;
  documents?: Attachment[];
  setDocuments: (documents: Attachment[]) => void;
  /**
   * Holds a key of what facilityOptions returns, as that is what the select reports.
   */
  facility: string;
  setFacility: (facility: string) => void;
  /** Leaves out heading and explanation. */
  headless?: boolean;
}

/** The two ways to an adult's record. */
export function GuardianshipFields({ headless = false, ...fields }: GuardianshipFieldsProps) {
  const { t } = useTranslation();
  // `fields` still holds all that is taken out here, so DeclarationFields gets the complete set by
  // spreading it. Only `headless` has been split off, which its props leave out.
  const { id, way, setWay, phoneNumber } = fields;
  return (
    <View style={styles.column}>
      {!headless && (
        <>
          <Typography role="heading" size="lg" family="SEMIBOLD" color="primary">
            {t("feature_record.dependent_add.guardianship.title")}
          </Typography>
          <Typography size="sm">{t("feature_record.dependent_add.guardianship.explanation")}</Typography>
        </>
      )}
      <RadioButton
        borderless
        id={`${id}-way`}
        vertical
        label={t("feature_record.dependent_add.guardianship.way.label")}
        options={{
          code: t("feature_record.dependent_add.guardianship.way.code"),
          guardianship: t("feature_record.dependent_add.guardianship.way.declared"),
        }}
        value={way}
        onChange={(code) => setWay(code as GuardianshipFormState["way"])}
      />
      {way === "code" ? <CodeHint phoneNumber={phoneNumber} /> : <DeclarationFields {...fields} />}
    </View>
  );
}

/**
 * Explains the code and, if a number is known, shows where it goes. Without a number, or with an
 * empty one, just the explanation remains. The number can be selected, and formatPhone changes
 * only how it is displayed.
 */
function CodeHint({ phoneNumber }: { phoneNumber?: string }) {
  const { t } = useTranslation();
  // The border's colour depends on the theme, so it is added while drawing and isn't part of the
  // static styles.
  const { theme } = useConfig();
  return (
    <>
      <Typography size="sm">{t("feature_record.dependent_add.guardianship.way.code_hint")}</Typography>
      {phoneNumber ? (
        <View style={[styles.box, { borderColor: theme.divider }]}>
          <Typography size="sm">{t("feature_record.dependent_add.guardianship.way.code_sent_to")}</Typography>
          <Typography selectable family="SEMIBOLD">
            {formatPhone(phoneNumber)}
          </Typography>
        </View>
      ) : null}
    </>
  );
}

/**
 * The fields of a declaration: its type, the documents, the facility and the attestation. Each
 * change goes straight to its setter, and nothing is checked or sent from here.
 */
function DeclarationFields({
  id,
  type,
  setType,
  documents,
  setDocuments,
  facility,
  setFacility,
  facilities,
  facilitiesLoading,
  attested,
  setAttested,
}: Omit<GuardianshipFieldsProps, "headless">) {
  const { t } = useTranslation();
  // Leaving the empty string out of the keys makes the compiler ask for a label for each real
  // type, so a new type can't be forgotten here. The keys are also the values that the select
  // gives to `setType`.
  const types: Record<Exclude<GuardianshipFormState["type"], "">, string> = {
    "legal-guardian": t("feature_record.dependent_add.guardianship.type.legal_guardian"),
    mandate: t("feature_record.dependent_add.guardianship.type.mandate"),
    "family-carer": t("feature_record.dependent_add.guardianship.type.family_carer"),
  };
  // The facility has three states. While loading, a polite live region announces it. A list that
  // is there but empty gives a text in place of the select. Anything else gives the select,
  // including an absent list once loading has ended: its length is undefined, which isn't 0, so
  // facilityOptions must accept undefined.
  return (
    <>
      <Select
        bordered
        id={`${id}-type`}
        name="type"
        label={t("feature_record.dependent_add.guardianship.type.label")}
        placeholder={t("feature_record.dependent_add.guardianship.type.placeholder")}
        options={types}
        value={type}
        onChange={(code) => setType(code as GuardianshipFormState["type"])}
      />
      <AttachmentBlock
        id={`${id}-document`}
        editable
        borderless
        titleText={t("feature_record.dependent_add.guardianship.document")}
        attachments={documents}
        setAttachments={setDocuments}
      />
      {facilitiesLoading ? (
        <Typography aria-live="polite">
          {t("feature_record.dependent_add.guardianship.facility.loading")}
        </Typography>
      ) : facilities?.length === 0 ? (
        <Typography>{t("feature_record.dependent_add.guardianship.facility.empty")}</Typography>
      ) : (
        <>
          <Select
            bordered
            id={`${id}-facility`}
            name="facility"
            required
            label={t("feature_record.dependent_add.guardianship.facility.label")}
            placeholder={t("feature_record.dependent_add.guardianship.facility.placeholder")}
            options={facilityOptions(facilities)}
            value={facility}
            onChange={setFacility}
          />
          <Typography size="sm">{t("feature_record.dependent_add.guardianship.facility.help")}</Typography>
        </>
      )}
      <Switch
        id={`${id}-attestation`}
        label={t("feature_record.dependent_add.guardianship.attestation")}
        checked={attested}
        onChange={setAttested}
      />
    </>
  );
}

/**
 * `column` spaces the parts of the chosen way evenly, as CodeHint and DeclarationFields return
 * fragments and so lay their children directly into it.
 */
const styles = StyleSheet.create({
  column: { gap: space.md },
  box: { borderWidth: 0.5, borderRadius: 8, padding: space.md, gap: space.sm },
});
