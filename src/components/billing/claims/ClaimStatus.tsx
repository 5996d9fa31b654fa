import type { Claim } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Badge, type BadgeProps } from "#/components/foundation/Badge";
import { claimStatusColor } from "./claimStatusColors";

interface ClaimStatusProps extends Pick<BadgeProps, "containerStyle"> {
  id: string;
  status: Claim["status"];
}

/** A claim's own status. It stays active when all is settled, so the insurer's answer beside it stands out. */
export function ClaimStatus({ status, ...badge }: ClaimStatusProps) {
  const { t } = useTranslation();
  return (
    <Badge
      {...badge}
      type="outline"
      status={status === "active" ? "disabled" : claimStatusColor(status)}
      value={t(status)}
    />
  );
}
