/*
 * Frames one part of a dashboard: a title, an optional icon button that leads to the full list,
 * and the caller's cards as children. In a large window the frame takes an equal share of its row,
 * and in a small one it keeps the size of its content.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import type { PlaceholderProps } from "#/components/foundation/Placeholder";
import { Section } from "#/components/foundation/Section";
import { useWindowSize } from "#/core/hooks/useWindowSize";

interface DashboardSectionProps {
  title: string;
  /** Opens the list that the cards come from. */
  onList?: () => void;
  /**
   * Required even where the caller expects cards, since children can turn out to be nothing.
   */
  placeholder: PlaceholderProps;
  children: ReactNode;
}

export function DashboardSection({ title, onList, placeholder, children }: DashboardSectionProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  return (
    <View style={isLarge && styles.half}>
      <Section
        size="sm"
        borderless
        fullHeight={isLarge}
        titleText={title}
        titleProps={{ style: styles.header }}
        placeholder={placeholder}
        addon={
          onList && (
            <Button
              type="clear"
              color="secondary"
              icon="export-square"
              aria-label={`${t("icons.export-square")}: ${title}`}
              onPress={onList}
            />
          )
        }
      >
        {children}
      </Section>
    </View>
  );
}

/**
 * A minWidth of 0 lets a half become narrower than its content, so two in a row stay equally wide.
 */
const styles = StyleSheet.create({
  half: { flex: 1, minWidth: 0 },
  // As high as beside one that leads to a list.
  header: { minHeight: 40 },
});
