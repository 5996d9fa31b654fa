import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Typography } from "#/components/foundation/Typography";

/** Why a rule refuses the entries above. Its place is there before it, so that a screen reader reads it out. */
export function RuleError({ id, error }: { id: string; error?: string }) {
  const { t } = useTranslation();
  return (
    <View aria-live="polite">
      {error && (
        <Typography id={id} color="error">
          {t(error)}
        </Typography>
      )}
    </View>
  );
}
