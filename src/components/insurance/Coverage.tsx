/*
 * Shows a coverage as an item card with its number, start and insurer. The insurer comes with the
 * item or is resolved through the client, and a skeleton stands in while there is no item.
 */
import type * as Fhir from "fhir/r4";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { momentText, partyName } from "#/components/cards/recordTexts";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { ItemCard } from "#/components/foundation/ItemCard";
import { CardSkeleton } from "#/components/foundation/Skeleton";
import { useClient } from "#/core/ClientProvider";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useQuery } from "#/core/hooks/useQuery";
import { resourceIdentifier } from "#/fhir/identifiers";

/** An insurance policy; it finds the insurer's name by itself. */
export function Coverage({ item, value: _value, ...card }: ResourceCardProps<Fhir.Coverage>) {
  const { resolveReference } = useClient();
  const dateText = useLocalized(momentText);
  const payor = (item as ResolvedCoverage | undefined)?.payor?.[0];
  // This runs before the early return below, as hooks must be called in the same order in each
  // render. Without a payor nothing is resolved.
  const { data: read } = useQuery(async () => payor && resolveReference({ ...payor }), [payor]);
  if (!item) return <CardSkeleton style={card.style} />;

  // An answer that belongs to another payor is dropped, so a card that gets a new item doesn't
  // show the former insurer.
  const answer = read?.reference === payor?.reference ? read : undefined;
  // Until a resource is there, the subtitle falls back to the payor's display text.
  const insurer = payor?.resource ?? (answer as typeof payor)?.resource;
  return (
    <ItemCard
      {...card}
      id={item.id}
      icon="shield-security"
      title={resourceIdentifier(item)}
      subtitle={partyName(insurer) || payor?.display}
      date={dateText(item.period?.start)}
    />
  );
}
