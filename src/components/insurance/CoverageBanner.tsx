/*
 * Puts a coverage's start and state on a small card, with a skeleton in its place until there is a
 * coverage.
 */
import { DetailBanner } from "#/components/cards/DetailBanner";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { Card } from "#/components/foundation/Card";
import { CardSkeleton } from "#/components/foundation/Skeleton";
import { CoverageState } from "./CoverageState";

interface CoverageBannerProps {
  id: string;
  /** Absent while it loads. */
  coverage?: ResolvedCoverage;
}

/** Tells above a request under which coverage it was made. */
export function CoverageBanner({ id, coverage }: CoverageBannerProps) {
  // The skeleton doesn't get the `id`, so an element with it exists only once the coverage is
  // there.
  if (!coverage) return <CardSkeleton />;
  return (
    <Card id={id} size="sm">
      <DetailBanner
        item={coverage}
        date={coverage.period?.start}
        addon={<CoverageState coverage={coverage} />}
      />
    </Card>
  );
}
