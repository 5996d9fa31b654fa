import { useTranslation } from "react-i18next";
import { Badge, type BadgeProps } from "#/components/foundation/Badge";

interface StatusBadgeProps extends Pick<BadgeProps, "status"> {
  /** Of the record whose status it is. */
  recordId?: string;
  /** A status code, which is a translation key too. */
  code: string;
}

export function StatusBadge({ recordId, code, status }: StatusBadgeProps) {
  const { t } = useTranslation();
  return <Badge type="bulk" id={`badge-${recordId}`} value={t(code)} status={status} />;
}
