import { Button, type ButtonProps } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { useWindowSize } from "#/core/hooks/useWindowSize";

/** A way on from above a page's content, in line with it. */
export function PageButton(props: ButtonProps) {
  const { isLarge } = useWindowSize();
  return (
    <Button
      {...props}
      type="clear"
      buttonStyle={{ paddingHorizontal: 0 }}
      containerStyle={{ alignSelf: "flex-start", marginHorizontal: isLarge ? space.xl : space.md }}
    />
  );
}
