/*
 * Lists the specimens of a test, a line for each, and lets an editor record another. The form
 * takes the place of the button that opens it, and either finishing or cancelling brings the
 * button back. The list itself isn't touched here: a new specimen shows once the caller passes it
 * in `specimens`.
 */
import type { Specimen } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { SpecimenPayload } from "#/fhir/specimens";
import { SpecimenForm } from "./SpecimenForm";
import { specimenText } from "./specimenText";

interface SpecimenCollectionProps {
  specimens: readonly Specimen[];
  editable?: boolean;
  onCollect?: (specimen: SpecimenPayload) => unknown;
}

/** What was taken from the patient for a test. */
export function SpecimenCollection({ specimens, editable = false, onCollect }: SpecimenCollectionProps) {
  const { t } = useTranslation();
  const textOf = useLocalized(specimenText);
  // Closing unmounts the form, so each opening starts from fresh values with the current day and
  // time.
  const [isCollecting, setIsCollecting] = useState(false);
  // Collecting needs both `editable` and `onCollect`; with one of them missing the section only
  // reads. The placeholder depends on the list alone and so stays above an open form.
  return (
    <Section
      borderless
      size="sm"
      id="ui-specimencollection"
      titleText={t("ui.specimen.title")}
      bodyStyle={BODY}
    >
      {specimens.map((specimen, index) => (
        <Typography key={specimen.id ?? index}>{textOf(specimen, t)}</Typography>
      ))}
      {specimens.length === 0 && <Placeholder bordered text="ui.specimen.none" />}
      {editable &&
        onCollect &&
        (isCollecting ? (
          <SpecimenForm onCollect={onCollect} onClose={() => setIsCollecting(false)} />
        ) : (
          <Button
            id="ui-specimencollection-collect"
            type="outline"
            title={t("ui.specimen.collect")}
            onPress={() => setIsCollecting(true)}
          />
        ))}
    </Section>
  );
}

const BODY = { gap: space.md };
