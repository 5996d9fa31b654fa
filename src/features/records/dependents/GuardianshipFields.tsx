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

export interface FacilityChoice {
  /** Where a guardianship can be declared; absent until they are known. */
  facilities?: SharingFacility[];
  facilitiesLoading: boolean;
}

interface GuardianshipFieldsProps extends FacilityChoice {
  /** Root of the fields' ids. */
  id: string;
  way: GuardianshipFormState["way"];
  setWay: (way: GuardianshipFormState["way"]) => void;
  type: GuardianshipFormState["type"];
  setType: (type: GuardianshipFormState["type"]) => void;
  phoneNumber?: string;
  attested: boolean;
  setAttested: (attested: boolean) => void;
  documents?: Attachment[];
  setDocuments: (documents: Attachment[]) => void;
  facility: string;
  setFacility: (facility: string) => void;
  /** Leaves out heading and explanation. */
  headless?: boolean;
}

const TEXTS = "feature_record.dependent_add.guardianship.";

/** The two ways to an adult's record. */
export function GuardianshipFields({ headless = false, ...fields }: GuardianshipFieldsProps) {
  const { t } = useTranslation();
  const { id, way, setWay, phoneNumber } = fields;
  return (
    <View style={styles.column}>
      {!headless && (
        <>
          <Typography role="heading" size="lg" family="SEMIBOLD" color="primary">
            {t(`${TEXTS}title`)}
          </Typography>
          <Typography size="sm">{t(`${TEXTS}explanation`)}</Typography>
        </>
      )}
      <RadioButton
        id={`${id}-way`}
        vertical
        label={t(`${TEXTS}way.label`)}
        options={{ code: t(`${TEXTS}way.code`), guardianship: t(`${TEXTS}way.declared`) }}
        value={way}
        onChange={(code) => setWay(code as GuardianshipFormState["way"])}
      />
      {way === "code" ? <CodeHint phoneNumber={phoneNumber} /> : <DeclarationFields {...fields} />}
    </View>
  );
}

function CodeHint({ phoneNumber }: { phoneNumber?: string }) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  return (
    <>
      <Typography size="sm">{t(`${TEXTS}way.code_hint`)}</Typography>
      {phoneNumber ? (
        <View style={[styles.box, { borderColor: theme.divider }]}>
          <Typography size="sm">{t(`${TEXTS}way.code_sent_to`)}</Typography>
          <Typography selectable family="SEMIBOLD">
            {formatPhone(phoneNumber)}
          </Typography>
        </View>
      ) : null}
    </>
  );
}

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
  const types: Record<Exclude<GuardianshipFormState["type"], "">, string> = {
    "legal-guardian": t(`${TEXTS}type.legal_guardian`),
    mandate: t(`${TEXTS}type.mandate`),
    "family-carer": t(`${TEXTS}type.family_carer`),
  };
  return (
    <>
      <Select
        id={`${id}-type`}
        name="type"
        label={t(`${TEXTS}type.label`)}
        placeholder={t(`${TEXTS}type.placeholder`)}
        options={types}
        value={type}
        onChange={(code) => setType(code as GuardianshipFormState["type"])}
      />
      <AttachmentBlock
        id={`${id}-document`}
        editable
        borderless
        titleText={t(`${TEXTS}document`)}
        attachments={documents}
        setAttachments={setDocuments}
      />
      {facilitiesLoading ? (
        <Typography aria-live="polite">{t(`${TEXTS}facility.loading`)}</Typography>
      ) : facilities?.length === 0 ? (
        <Typography>{t(`${TEXTS}facility.empty`)}</Typography>
      ) : (
        <>
          <Select
            id={`${id}-facility`}
            name="facility"
            required
            label={t(`${TEXTS}facility.label`)}
            placeholder={t(`${TEXTS}facility.placeholder`)}
            options={facilityOptions(facilities)}
            value={facility}
            onChange={setFacility}
          />
          <Typography size="sm">{t(`${TEXTS}facility.help`)}</Typography>
        </>
      )}
      <Switch
        id={`${id}-attestation`}
        label={t(`${TEXTS}attestation`)}
        checked={attested}
        onChange={setAttested}
      />
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: space.md },
  box: { borderWidth: 0.5, borderRadius: 8, padding: space.md, gap: space.sm },
});
