/*
 * Collects the strings and numbers held in a card's props, going depth first through arrays and
 * React elements and skipping everything else.
 */
import { isValidElement, type ReactNode } from "react";
import type { ItemCardProps } from "#/components/foundation/ItemCard";

function textsIn(node: ReactNode): string[] {
  if (typeof node === "string" || typeof node === "number") return [String(node)];
  if (Array.isArray(node)) return node.flatMap(textsIn);
  if (!isValidElement<{ children?: ReactNode; value?: ReactNode }>(node)) return [];
  // An element's value is read before its children; components are not rendered, so only text in
  // their props is found.
  return [node.props.value, node.props.children].flatMap(textsIn);
}

/** What can be read on a card. */
export const shownTexts = ({ prepend, title, subtitle, date }: ItemCardProps): string[] =>
  [prepend, title, subtitle, date].flatMap(textsIn);
