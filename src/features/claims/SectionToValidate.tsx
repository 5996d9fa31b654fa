/*
 * Wraps a list of entries in a section that moves through three states. Without entries it relies
 * on the placeholder, which is given the add action; with entries it offers buttons to add and to
 * validate; once validated it shows a badge instead. It holds no state itself: the caller passes
 * `isValidated` and has to change it when `onValidate` is called.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import type { PlaceholderProps } from "#/components/foundation/Placeholder";
import { Section, type SectionProps } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";

type SectionToValidateProps = Pick<SectionProps, "titleText" | "subtitleText" | "borderless" | "style"> & {
  id: string;
  /** Its entries; there may be none. */
  children: ReactNode[];
  placeholder: PlaceholderProps;
  isValidated: boolean;
  validateTitle: string;
  validatedTitle: string;
  /** Without them the section is read-only. */
  onAdd?: () => void;
  onValidate?: () => void;
};

/** Entries that can be added to until somebody declares them checked. */
export function SectionToValidate({
  id,
  children,
  placeholder,
  isValidated,
  validateTitle,
  validatedTitle,
  onAdd,
  onValidate,
  ...section
}: SectionToValidateProps) {
  const { t } = useTranslation();
  // Works because `children` is typed as an array, such as the result of one `map`; an entry that
  // renders nothing still counts.
  const hasEntries = children.length > 0;
  // The caller's section props come first, so the id, size and body style set here can't be
  // overridden. Both callbacks are needed for the buttons, so giving only one shows neither. The
  // badge also needs entries: an empty section marked as validated doesn't get one.
  return (
    <Section
      {...section}
      id={id}
      size="sm"
      bodyStyle={styles.entries}
      placeholder={{ ...placeholder, onAdd }}
      addon={
        hasEntries && isValidated && <Badge id={`${id}-validated`} status="success" value={validatedTitle} />
      }
    >
      {hasEntries && !isValidated && onAdd && onValidate && (
        <View style={styles.buttons}>
          <Button
            id={`${id}-add`}
            type="outline"
            size="sm"
            color="secondary"
            icon="add-circle"
            title={t("add")}
            onPress={onAdd}
          />
          <Button
            id={`${id}-validate`}
            size="sm"
            color="secondary"
            icon="check-circle"
            title={validateTitle}
            onPress={onValidate}
          />
        </View>
      )}
      {children}
    </Section>
  );
}

const styles = StyleSheet.create({
  entries: { gap: space.md },
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: space.md },
});
