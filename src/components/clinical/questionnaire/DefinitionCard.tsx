/*
 * Draws a questionnaire or plan definition as a card with a badge, a title, its purpose and an
 * optional action button. The description starts folded away and is opened by a control that
 * appears when there is one.
 */
import type { PlanDefinition, Questionnaire } from "fhir/r4";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { CollapseControl } from "#/components/foundation/CollapseControl";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Transition } from "#/components/foundation/Transition";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { resourceIdentifier } from "#/fhir/identifiers";

/**
 * The action's name ends up in the button's id. What pressing does, and whether it is loading or
 * disabled, is up to the caller.
 */
type Props<Definition> = ResourceCardProps<Definition> & {
  action?: { name: string; title: string; loading?: boolean; disabled?: boolean; onPress: () => void };
};

/** A health template or an order set in the list from which one is chosen. */
export function DefinitionCard<Definition extends Questionnaire | PlanDefinition>({
  item,
  action,
  value: _value,
  ...card
}: Props<Definition>) {
  const { isDarkMode } = useConfig();
  // Each card keeps its own state, so opening one leaves the others folded.
  const [isFolded, setIsFolded] = useState(true);
  // Without an item the fields are undefined and the card is still drawn.
  const { title, purpose, description } = item ?? {};
  // With the id "plan-1", part("priority") gives "plan-1-priority". A card without an id gives its
  // parts none, instead of "undefined-priority".
  const part = (name: string) => card.id && `${card.id}-${name}`;

  // The card's remaining props go to ItemCard; value is taken out above so that it isn't passed
  // along. The badge falls back to the item's id when it has no identifier.
  return (
    <ItemCard
      {...card}
      prepend={
        <Badge
          type="outline"
          status={isDarkMode ? "primary" : "black"}
          id={part("priority")}
          value={resourceIdentifier(item) || item?.id}
        />
      }
      title={title}
      subtitle={purpose?.trim()}
      addon={
        <View style={styles.controls}>
          {action && (
            <Button
              id={part(action.name)}
              size="sm"
              color="secondary"
              title={action.title}
              loading={action.loading}
              disabled={action.disabled}
              onPress={action.onPress}
            />
          )}
          {description && (
            <CollapseControl
              collapsed={isFolded}
              title={title}
              size={20}
              onPress={() => setIsFolded(!isFolded)}
            />
          )}
        </View>
      }
    >
      <Transition show={!isFolded}>
        <Typography size="sm">{description}</Typography>
      </Transition>
    </ItemCard>
  );
}

const styles = StyleSheet.create({ controls: { flexDirection: "row", alignItems: "center", gap: space.md } });
