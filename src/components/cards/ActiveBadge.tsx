/*
 * Turns a flag into a translated badge, success for active and error for inactive; an absent flag
 * counts as inactive.
 */
import { useTranslation } from "react-i18next";
import { Badge } from "#/components/foundation/Badge";

interface ActiveBadgeProps {
  id: string;
  isActive?: boolean;
}

export function ActiveBadge({ id, isActive = false }: ActiveBadgeProps) {
  const { t } = useTranslation();
  return (
    <Badge
      type="bulk"
      id={id}
      status={isActive ? "success" : "error"}
      value={t(isActive ? "active" : "inactive")}
    />
  );
}
