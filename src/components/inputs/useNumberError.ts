import { useTranslation } from "react-i18next";
import { useLocalized } from "#/core/hooks/useLocalized";
import { writeDecimal } from "#/fhir/numbers";

/** Tells what is wrong with a typed number from all that it can mean; see `readNumber`. */
export function useNumberError() {
  const { t } = useTranslation();
  const numberText = useLocalized(writeDecimal);
  return ([decimal, whole]: readonly number[], isWhole = false) => {
    if (whole !== undefined)
      return t("ui.number_input.unclear", {
        decimal: settled(numberText(decimal)),
        whole: numberText(whole),
      });
    return isWhole ? t("ui.number_input.whole") : t("ui.number_input.invalid", { example: numberText(2.5) });
  };
}

/** With a fourth decimal it is plain whichever sign the keyboard has. */
const settled = (decimal: string) => (/[.,]\d{3}$/.test(decimal) ? `${decimal}0` : decimal);
