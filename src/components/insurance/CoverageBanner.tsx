import { useTranslation } from "react-i18next";
import { DetailBanner } from "#/components/cards/DetailBanner";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { Badge } from "#/components/foundation/Badge";
import { Card } from "#/components/foundation/Card";
import { CardSkeleton } from "#/components/foundation/Skeleton";

interface CoverageBannerProps {
  id: string;
  /** Absent while it loads. */
  coverage?: ResolvedCoverage;
}

/** Tells above a request under which coverage it was made. */
export function CoverageBanner({ id, coverage }: CoverageBannerProps) {
  const { t } = useTranslation();
  if (!coverage) return <CardSkeleton />;
  return (
    <Card id={id} size="sm">
      <DetailBanner
        item={coverage}
        date={coverage.period?.start}
        addon={coverage.status && <Badge type="bulk" id={`${id}-status`} value={t(coverage.status)} />}
      />
    </Card>
  );
}
