/*
 * Collects the entries for a guardianship request in a dialog and hands the finished request to
 * the caller. GuardianshipInput and the phone field write into one state, and each render derives
 * the request from it anew through resolveGuardianshipRequest. That derived value both enables the
 * button and is what gets sent, so the two cannot disagree. Submitting runs under useRunning,
 * whose flag marks the dialog as saving, and the dialog is closed only after a success.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useRunning } from "#/components/foundation/useRunning";
import { isPhoneEntry } from "#/components/inputs/isPhoneEntry";
import { PhoneNumberInput } from "#/components/inputs/PhoneNumberInput";
import { Modal } from "#/components/overlays/Modal";
import { useConfig } from "#/core/hooks/useConfig";
import type { GuardianshipRequest } from "#/services/recordsService";
import type { FacilityChoice } from "./GuardianshipFields";
import { GuardianshipInput } from "./GuardianshipInput";
import { NO_GUARDIANSHIP, resolveGuardianshipRequest } from "./guardianshipRequest";

interface GuardianshipRequestModalProps extends FacilityChoice {
  show: boolean;
  /**
   * Called with false once a request has succeeded; the Modal gets it too.
   */
  setShow: (show: boolean) => void;
  /** The dependent's; asked for where it isn't known. */
  phoneNumber?: string;
  /** The dialog stays open when it fails; whoever sends the request tells the user why. */
  onSubmit: (request: GuardianshipRequest) => unknown;
}

/** Asks for access to the record of an adult who is listed already. */
export function GuardianshipRequestModal({
  show,
  setShow,
  phoneNumber,
  facilities,
  facilitiesLoading,
  onSubmit,
}: GuardianshipRequestModalProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  // Also holds the phone number typed below. GuardianshipInput replaces one entry and copies the
  // rest, so the number outlasts a change of way.
  const [state, setState] = useState(NO_GUARDIANSHIP);
  const { isRunning, run } = useRunning();
  // A number matters only where a code is sent: with the way "guardianship" this is true whatever
  // the number is.
  const isReachable = state.way !== "code" || isPhoneEntry(phoneNumber ?? state.phoneNumber ?? "");
  // False without a usable number and undefined while entries are missing; both keep the button
  // disabled. A number from the props goes before a typed one, in the same order as in the check
  // above, so the number that was checked is the one that is sent.
  const request =
    isReachable && resolveGuardianshipRequest({ ...state, phoneNumber: phoneNumber ?? state.phoneNumber });

  async function submit() {
    // Repeats the button's condition and narrows the type, so that onSubmit gets a complete
    // request.
    if (!request) return;
    // The entries are left as they are after a failure, so the user can send them again without
    // typing.
    if (await run(() => succeeds(() => onSubmit(request)))) setShow(false);
  }

  return (
    <Modal
      show={show}
      setShow={setShow}
      isSaving={isRunning}
      fullScreen
      fitted
      icon="health-records"
      title={t("feature_record.dependent_add.guardianship.title")}
      bodyStyle={styles.column}
    >
      <View style={[styles.explanation, { backgroundColor: tint(getColor("secondary"), "20") }]}>
        <Typography size="sm">{t("feature_record.dependent_add.guardianship.explanation")}</Typography>
      </View>
      <GuardianshipInput
        value={state}
        onChange={setState}
        id="featurerecord-guardianshiprequest"
        headless
        phoneNumber={phoneNumber}
        facilities={facilities}
        facilitiesLoading={facilitiesLoading}
      />
      {!phoneNumber && state.way === "code" && (
        <PhoneNumberInput
          bordered
          id="featurerecord-guardianshiprequest-phone"
          label={t("feature_record.dependent_add.guardianship.way.code_sent_to")}
          placeholder={t("feature_record.dependent_add.phone.placeholder")}
          value={state.phoneNumber}
          onChange={(entry) => setState({ ...state, phoneNumber: entry })}
        />
      )}
      <Button
        id="featurerecord-guardianshiprequest-submit"
        color="secondary"
        title={t("feature_record.dependent_add.guardianship.submit")}
        loading={isRunning}
        disabled={!request}
        onPress={submit}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({
  column: { gap: space.lg },
  explanation: { borderRadius: 8, padding: space.md },
});
