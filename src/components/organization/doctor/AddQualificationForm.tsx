/*
 * Shows a practitioner's qualifications as plain cards to patients and as an editable list to
 * other tenants. In the editor, useRecordList ties the list to the practitioner and the profile's
 * save, and useEditedList works on top of it, supplying row keys and the add, replace and remove
 * actions. A row hands its finished qualification back by index, and from there the list goes out
 * through the same save.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { NewRecordScope } from "#/components/dictation/DictationScope";
import { AddButton } from "#/components/foundation/AddButton";
import { Card } from "#/components/foundation/Card";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useEditedList } from "#/components/foundation/useEditedList";
import { fieldList, useRecordList } from "#/components/foundation/useRecordList";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import type { ProfileSectionProps } from "./ProfileSectionProps";
import { QualificationItem } from "./QualificationItem";
import { NEW_QUALIFICATION, qualificationEntries, yearOf } from "./qualification";

/** Where and when a practitioner was trained. */
export function AddQualificationForm(props: ProfileSectionProps) {
  const { type } = useConfig();
  // Choosing between two components, rather than branching inside one, lets each call its own
  // hooks unconditionally; the editing hooks don't run for patients.
  const Qualifications = type === "patient" ? QualificationCards : QualificationEditor;
  // The key remounts the section for another practitioner, so that unsaved rows of one don't
  // appear under the next.
  return <Qualifications key={props.doctor.id} {...props} />;
}

function QualificationEditor({ doctor, save }: ProfileSectionProps) {
  const { t } = useTranslation();
  const saved = useRecordList(doctor, save, fieldList("qualification", qualificationEntries));
  // Changes to the list leave through saved.save, which makes the record list the one way to the
  // stored practitioner.
  const { list, keys, add, replace, remove } = useEditedList({ list: saved.list, setList: saved.save });

  // Rows are keyed by keys[index] and not by the index, since each row holds a typed draft. With
  // index keys, removing row 0 would leave its draft in the row that moves up. The index itself
  // serves the row's number, its id and the callbacks.
  return (
    <Section
      {...SECTION}
      titleText={t("ui.add_qualification.title")}
      addon={<AddButton id="ui-addqualificationform-addon" onPress={() => add(NEW_QUALIFICATION)} />}
    >
      {list.length === 0 && <NoQualification />}
      {list.map((item, index) => (
        <NewRecordScope key={keys[index]} of={keys[index]}>
          <QualificationItem
            id={`ui-qualification-item-${index}`}
            item={item}
            index={index}
            onSave={(qualification) => replace(index, qualification)}
            onDelete={() => remove(index)}
          />
        </NewRecordScope>
      ))}
    </Section>
  );
}

/**
 * A practitioner without the field counts as one with an empty list and gets the placeholder.
 */
function QualificationCards({ doctor: { qualification = [] } }: ProfileSectionProps) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  return (
    <Section {...SECTION} titleText={t("ui.add_qualification.title")}>
      {qualification.length === 0 && <NoQualification />}
      {qualification.map(({ code, issuer, period }, index) => {
        // A missing year takes its dash with it: 2010 and 2014 give "2010 - 2014", an end year
        // alone gives "2014", and no years give an empty text, which leaves out the line.
        const years = [yearOf(period?.start), yearOf(period?.end)].filter(Boolean).join(" - ");
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list is only read
          <Card key={index} id="ui-qualification-card" size="sm">
            {years ? (
              <Typography size="sm" color="grey5">
                {years}
              </Typography>
            ) : null}
            <Typography family="SEMIBOLD">{labelOf(code)}</Typography>
            {issuer?.display ? <Typography size="sm">{issuer.display}</Typography> : null}
          </Card>
        );
      })}
    </Section>
  );
}

const NoQualification = () => (
  <Placeholder
    id="ui-doctorprofile-addqualificationform-placeholder"
    icons={["clipboard-text"]}
    text="ui.add_qualification.no_qualification"
  />
);

/**
 * Has to stand above SECTION, which reads styles.entries as soon as the module loads.
 */
const styles = StyleSheet.create({ entries: { gap: space.md } });

/**
 * Shared by both variants so that they look alike. `as const` keeps "sm" a literal type instead of
 * a plain string.
 */
const SECTION = {
  id: "ui-qualification",
  size: "sm",
  borderless: true,
  bodyStyle: styles.entries,
} as const;
