/*
 * Draws one role as a badge whose text, border and background colours come from getColor. The
 * value is shown as it is given, so any translation has to happen before.
 */
import { Badge } from "#/components/foundation/Badge";
import { space } from "#/components/foundation/spacing";
import { useConfig } from "#/core/hooks/useConfig";

/** A role in the lists of staff. */
export function RoleBadge({ id, value }: { id: string; value: string }) {
  const { getColor } = useConfig();
  return (
    <Badge
      id={id}
      type="bulk"
      status="black"
      value={value}
      textStyle={{ fontSize: 14, color: getColor("black", "white") }}
      badgeStyle={{
        borderWidth: 0.5,
        borderColor: getColor("divider"),
        paddingHorizontal: space.md,
        backgroundColor: getColor("grey0"),
      }}
    />
  );
}
