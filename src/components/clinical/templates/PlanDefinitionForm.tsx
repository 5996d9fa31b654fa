/*
 * Draws an order set as a title, a subtitle and a tree of its actions. `Actions` and `Action` call
 * each other, going one level deeper each time, until an action has no children. The path through
 * the tree becomes the id of each action, and its depth decides how it is framed.
 */
import type { PlanDefinition, PlanDefinitionAction } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";

/** An order set, to read. */
export function PlanDefinitionForm({ item }: { item?: PlanDefinition }) {
  const { t } = useTranslation();
  // Without an order set nothing is drawn, not even the fallback title.
  if (!item) return null;
  return (
    <View style={styles.plan}>
      <Typography size="lg" family="SEMIBOLD">
        {item.title || t("ui.plan_definition_form.title")}
      </Typography>
      {item.subtitle ? <Typography>{item.subtitle}</Typography> : null}
      <Actions actions={item.action} id="ui-plandefinitionform-action" level={1} />
    </View>
  );
}

/**
 * Where an action stands: the top ones have level 1, and the second child of the first one has
 * level 2 and an id ending in "-0-1".
 */
interface Place {
  id: string;
  level: number;
}

/**
 * Empty places are filtered out before numbering, so the indexes have no gaps. A missing list
 * counts as empty and ends the recursion.
 */
const Actions = ({ actions = [], id, level }: Place & { actions?: PlanDefinitionAction[] }) =>
  actions.filter(Boolean).map((action, index) => (
    // An order set is only read here, so its actions keep their places.
    <Action key={`${id}-${String(index)}`} action={action} id={`${id}-${index}`} level={level} />
  ));

function Action({ action, id, level }: Place & { action: PlanDefinitionAction }) {
  const { title, description, textEquivalent } = action;
  const content = (
    <>
      {textEquivalent ? <Typography>{`• ${textEquivalent}`}</Typography> : null}
      <Actions actions={action.action} id={id} level={level + 1} />
    </>
  );
  // An action with neither text nor children would leave an empty box and a gap, so it is left
  // out.
  if (!title && !description && !textEquivalent && !action.action?.length) return null;
  // Cards start at the third level, for actions without a text equivalent. One with such text is a
  // bullet line and stays plain at any depth.
  if (level >= 3 && !textEquivalent) {
    return (
      <Card id={`${id}-card`} size="sm" title={title} bodyStyle={styles.plan}>
        {description ? <Typography>{description}</Typography> : null}
        {content}
      </Card>
    );
  }
  return (
    <View style={styles.action}>
      {title ? <Typography family="SEMIBOLD">{title}</Typography> : null}
      {description ? <Typography>{description}</Typography> : null}
      {content}
    </View>
  );
}

const styles = StyleSheet.create({ plan: { gap: space.md }, action: { gap: space.sm } });
