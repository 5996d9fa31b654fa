/*
 * Shows the report of a laboratory or imaging test, or lets the user fill it in. readReport
 * flattens the test into entries, useEntry keeps them together with what was typed, and every
 * field reports its changes through `change`. Saving hands the host a function that lays only the
 * changed entries over the test as it then stands. The result cards share the same unsaved work
 * through a context and tell when they hold edits of their own; the report can't be saved until
 * these are settled.
 */
import type { ServiceRequest } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { DictationScope } from "#/components/dictation/DictationScope";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { pinned } from "#/components/foundation/pinned";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { settledAnswer } from "#/components/foundation/succeeds";
import { changesOf } from "#/components/foundation/useDraftOf";
import { AttachmentBlock } from "#/components/inputs/AttachmentBlock";
import { type Fields, fieldsOf, shownOf } from "#/core/entry";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { getReferenceString } from "#/fhir/references";
import { withoutAdding } from "../block/CodedField";
import { CodedListField } from "../block/CodedListField";
import { EntryField } from "../block/EntryField";
import { createUnsavedWork, resumeWork, UnsavedWorkContext } from "../block/unsavedWork";
import { useEntry } from "../block/useEntry";
import { FurtherFacts } from "../FurtherFacts";
import { ObservationBlock } from "../ObservationBlock";
import { Interpreter } from "./Interpreter";
import { anyPending, markPending, type PendingResults } from "./pendingResults";
import { isImagingTest, type ReportEntries, readReport, reportOf, withReport } from "./testReport";

interface TestDispenseListProps {
  /** A laboratory or imaging test. */
  item?: ServiceRequest;
  /**
   * Without it the fields show what is stored, even if unsaved entries exist for the test.
   */
  editable?: boolean;
  /**
   * Called after the typed entries have been taken back. Without it no cancel handler is passed to
   * the buttons.
   */
  onCancel?: () => void;
  /** Gets what writes the results into the test as it then stands. */
  onSave?: (edit: (test: ServiceRequest) => ServiceRequest) => unknown;
}

/**
 * Takes the place of a missing item, so that the hooks and readers below have a request to work
 * on. Saving is refused in that case.
 */
const NO_TEST: ServiceRequest = {
  resourceType: "ServiceRequest",
  status: "unknown",
  intent: "order",
  subject: {},
};

/** What a test has found, to read or to enter. */
export function TestDispenseList({ item, editable = false, onCancel, onSave }: TestDispenseListProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const findings = useCodeSystem("clinical-findings");
  const test = item ?? NO_TEST;
  const report = reportOf(test);
  const read = useLocalized(readReport);
  const reference = getReferenceString(item);
  // React calls the function at the first draw only, so this work lasts as long as the page. It
  // serves for reading, and for a test without a reference to resume by.
  const [own] = useState(createUnsavedWork);
  // It goes on where its page was left.
  const work = editable && reference ? resumeWork(reference) : own;
  // Built from the id of the test, since a contained report may have no id of its own.
  const key = `DiagnosticReport/${test.id}`;
  // What is read from the test goes in again at each draw, so a test that the host has stored or
  // read anew reaches the entry, while later typing is kept.
  const { entry, tell, store } = useEntry(work, key, read(test), {
    build: () => undefined,
    autoSave: editable,
  });
  // The casts are needed because an entry knows only general fields. Their names are those that
  // readReport gives.
  const stored = fieldsOf(entry) as unknown as ReportEntries;
  // While editing, what was typed lies over what is stored; for reading, only the stored values
  // count.
  const entries = (editable ? shownOf(entry) : stored) as unknown as ReportEntries;
  const change = (changes: Partial<ReportEntries>) => tell({ type: "typed", fields: changes as Fields });
  // Kept apart from the entries: it only tells which result cards have edits that aren't yet part
  // of `entries.results`.
  const [pending, setPending] = useState<PendingResults>({});

  // Gives the props that the fields have in common. The type parameter ties the value and its
  // handler to the one entry: field("conclusion") reports { conclusion: value }. It is spread
  // first, so a prop written after it wins, as `onChange` does for the name.
  const field = <Name extends keyof ReportEntries>(name: Name) => ({
    editable,
    stored: stored[name],
    value: entries[name],
    onChange: (value: ReportEntries[Name]) => change({ [name]: value }),
  });

  function save() {
    if (!item) return false;
    // Must come before `store`: values still in a card aren't among the entries, so the report
    // would be saved without them.
    if (anyPending(pending)) {
      Toast.show({ type: "error", text1: t("feature_record.test_dispense_list.pending_results") });
      return false;
    }
    // The edit isn't run here but handed to the host, and its `test` is the host's current one,
    // not the one drawn. If only the conclusion was changed, the changes hold just that, and
    // withReport takes the name and the results from the test it is given.
    return store(entries, (latest, before) =>
      settledAnswer(() => onSave?.((test) => withReport(test, changesOf(latest, before)))),
    );
  }

  // The entries are taken back before the host is told. They are kept by reference beyond the life
  // of the page, so they would otherwise be there again when the test is next opened.
  function cancel() {
    tell({ type: "taken back" });
    onCancel?.();
  }

  // A name of nothing but blanks counts as missing, both for the error at the field and for
  // saving.
  const hasName = entries.name.trim() !== "";
  // A report needs a name and an interpreter. As long as one is missing, the buttons get no save
  // handler.
  const canSave = hasName && entries.interpreter !== "";
  // Shared by the sections and blocks of the page, so that they look alike.
  const look = { size: "sm", borderless: true, bodyStyle: styles.fields } as const;

  // Results appear when there are some, or when they can be entered; images only for an imaging
  // test. The result block passes a function from old to new observations, which is applied to the
  // entries shown. The buttons need editing and at least one of the two handlers.
  return (
    <DictationScope of={reference}>
      <View style={styles.sections}>
        <Section
          {...look}
          id="featurerecord-testdispenselist-reportinfo"
          titleText={t("feature_record.test_dispense_list.report_info")}
        >
          <Interpreter {...field("interpreter")} report={report} />
          <EntryField
            {...field("name")}
            onChange={(name = "") => change({ name })}
            id="featurerecord-testdispenselist-code"
            name="code"
            label={t("feature_record.test_dispense_list.code.label")}
            placeholder={t("feature_record.test_dispense_list.code.placeholder")}
            error={hasName ? undefined : t("feature_record.test_dispense_list.code.error")}
          />
          <FurtherFacts record={report} />
        </Section>
        {(editable || entries.results.length > 0) && (
          <UnsavedWorkContext value={work}>
            <ObservationBlock
              {...look}
              autoSave
              id="featurerecord-testdispenselist-observations"
              titleText={t("feature_record.test_dispense_list.result")}
              category="laboratory"
              editable={editable}
              subject={test.subject}
              observations={entries.results}
              setObservations={(update) => change({ results: update(entries.results) })}
              onPendingChange={(id, isPending) => setPending((latest) => markPending(latest, id, isPending))}
            />
          </UnsavedWorkContext>
        )}
        {isImagingTest(test) && (
          <AttachmentBlock
            {...look}
            id="featurerecord-testdispenselist-attachedfiles"
            titleText={t("feature_record.test_dispense_list.attached_files")}
            editable={editable}
            attachments={entries.attachments}
            setAttachments={(attachments) => change({ attachments })}
          />
        )}
        <Section
          {...look}
          collapsable
          id="featurerecord-testdispenselist-finalreport"
          titleText={t("feature_record.test_dispense_list.final_report")}
        >
          <CodedListField
            {...field("findings")}
            codes={withoutAdding(findings)}
            id="featurerecord-testdispenselist-conclusioncodes"
            name="conclusion_codes"
            label={t("feature_record.test_dispense_list.conclusion_codes.label")}
            placeholder={t("feature_record.test_dispense_list.conclusion_codes.placeholder")}
          />
          <EntryField
            {...field("conclusion")}
            transcript
            lines={4}
            id="featurerecord-testdispenselist-conclusion"
            name="conclusion"
            label={t("feature_record.test_dispense_list.conclusion.label")}
            placeholder={t("feature_record.test_dispense_list.conclusion.placeholder")}
          />
          <AttachmentBlock
            size="xs"
            borderless
            id="featurerecord-testdispenselist-issuedreport"
            titleText={t("feature_record.test_dispense_list.issued_report")}
            titleProps={{ textStyle: { color: theme.primary } }}
            style={styles.part}
            editable={editable}
            attachments={entries.issued}
            setAttachments={(issued) => change({ issued })}
          />
        </Section>
        {editable && (onCancel || onSave) && (
          <View style={[styles.actions, pinned, { backgroundColor: theme.background }]}>
            <CancelSaveDelete
              feedback
              id="ui-testdispenselist-cancelsavedelete"
              successMessage={t("feature_record.test_dispense_list.success")}
              onCancel={onCancel && cancel}
              onSave={onSave && canSave ? save : undefined}
            />
          </View>
        )}
      </View>
    </DictationScope>
  );
}

const styles = StyleSheet.create({
  sections: { gap: space.xl },
  fields: { gap: space.md },
  // Under a title of its own.
  part: { marginTop: space.md },
  actions: { paddingBottom: space.md },
});
