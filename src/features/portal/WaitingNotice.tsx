import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Alert } from "#/components/foundation/Alert";
import { space } from "#/components/foundation/spacing";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWaitingWrites } from "#/core/hooks/useWaitingWrites";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { waitingTexts } from "./waitingTexts";

/** Tells on each page what of it the server doesn't have yet. */
export function WaitingNotice() {
  const { t } = useTranslation();
  const { pathname, isLocked } = useAppLayout();
  const { isLarge } = useWindowSize();
  const textsOf = useLocalized(waitingTexts);
  const texts = textsOf(useWaitingWrites(), pathname);
  if (isLocked || texts.length === 0) return null;
  return (
    <Alert
      id="waiting-writes"
      color="warning"
      text={`${t("waiting_writes.title")} ${texts.join(" · ")}`}
      style={isLarge ? styles.largePage : styles.smallPage}
    />
  );
}

/** In line with the page below it, which on a large window begins without a distance of its own. */
const styles = StyleSheet.create({
  largePage: { marginHorizontal: space.xl, marginBottom: space.lg },
  smallPage: { marginHorizontal: space.md, marginTop: space.md },
});
