/*
 * Draws the back arrow by turning the right arrow icon by half a circle, and leaves the way back
 * to the caller's onPress.
 */
import { useTranslation } from "react-i18next";
import { HeaderButton } from "./HeaderButton";

/** The header's arrow back. */
export function BackButton({ color, onPress }: { color: string; onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <HeaderButton
      icon="arrow-right-long"
      size={32}
      color={color}
      label={t("back")}
      iconStyle={{ transform: [{ rotate: "180deg" }] }}
      onPress={onPress}
    />
  );
}
