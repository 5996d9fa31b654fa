/*
 * Edits a list of official documents, as a table where there is room and as cards where there
 * isn't. The width is measured on the view around the rows and picks the layout. Both layouts draw
 * the same `entries`, which join a document with its key, its id and callbacks bound to its index.
 * Changes go through `useEditedList`, and the picker below adds a document of the chosen type.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { useEditedList } from "#/components/foundation/useEditedList";
import { Table } from "#/components/lists/Table";
import { AddPicker } from "#/components/pickers/AddPicker";
import { type DocumentEntry, OfficialDocumentCard, OfficialDocumentRow } from "./OfficialDocumentEntry";
import { newDocument, type OfficialDocumentExtension, officialDocumentTypes } from "./officialDocument";

type OfficialDocumentsProps = SectionProps & {
  extension?: OfficialDocumentExtension[];
  /** The result is awaited. */
  setExtension: (documents: OfficialDocumentExtension[]) => unknown;
  /** Called after each change of the list. */
  handleSubmit?: () => unknown;
};

/** Narrower than this there is no room for columns. */
const TABLE_WIDTH = 760;

/** Edits a person's passport, identity card and the like. */
export function OfficialDocuments({
  extension,
  setExtension,
  handleSubmit,
  id,
  bodyStyle,
  ...rest
}: OfficialDocumentsProps) {
  const { t } = useTranslation();
  // Starts at 0, so cards are drawn until the first layout has been measured. The measured view is
  // there even for an empty list, so the width is known before a document is added.
  const [width, setWidth] = useState(0);
  const { list, keys, add, replace, remove } = useEditedList({
    list: extension,
    setList: setExtension,
    handleSubmit,
  });
  // Strictly greater: 760 still gives cards, 761 a table. Crossing the limit mounts other
  // components, so state held inside a row or card starts anew.
  const isTable = width > TABLE_WIDTH;

  // Cards carry their index in the id, such as `-list-0`, while table rows share one id ending in
  // `-item`. Rows are therefore told apart by `key`.
  const entries = list.map(
    (document, index): DocumentEntry => ({
      key: keys[index],
      id: isTable ? `${id}-item` : `${id}-list-${index}`,
      document,
      // The index is that of the current list; entries are rebuilt on each render, so it follows
      // when an earlier document is removed.
      onSave: (saved) => replace(index, saved),
      onDelete: () => remove(index),
    }),
  );

  // The picker passes the length before adding: with two documents in the list, `newDocument` gets
  // 2.
  return (
    <Section
      size="sm"
      icon="folder-2"
      titleText={t("ui.official_documents.title")}
      {...rest}
      id={id}
      bodyStyle={bodyStyle}
    >
      <View style={styles.rows} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {entries.length > 0 && isTable && (
          <Table
            id={id && `${id}-table`}
            data={entries}
            keyOf={({ key }) => key}
            fields={[
              { key: "type", label: t("type"), width: 150 },
              { key: "country", label: t("country"), width: 150 },
              { key: "value", label: t("document_id") },
              { key: "action", label: "", width: 120, centered: true },
            ]}
            RowComponent={OfficialDocumentRow}
            scrollEnabled={false}
          />
        )}
        {!isTable &&
          entries.map((entry, index) => <OfficialDocumentCard key={entry.key} entry={entry} index={index} />)}
        <AddPicker
          id={id && `${id}-temp`}
          options={officialDocumentTypes(t)}
          placeholder={t("ui.official_documents.temp")}
          onChange={(type) => add(newDocument(type, list.length))}
        />
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.md } });
