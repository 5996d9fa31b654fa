/*
 * Turns the lens specification of a prescription into lines of text and stacks them in semibold,
 * each passed through `withUnits` first. The prescription may be absent, in which case
 * `generateDText` is given `undefined`.
 */
import type { VisionPrescription } from "fhir/r4";
import { View } from "react-native";
import { withUnits } from "#/components/foundation/lineBreaks";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { generateDText } from "#/fhir/lensText";

/** The title of a card about glasses: a paragraph for each eye. */
export const LensLines = ({ prescription }: { prescription?: VisionPrescription }) => (
  <View style={EYES}>
    {generateDText(prescription?.lensSpecification).map((line) => (
      <Typography key={line} family="SEMIBOLD">
        {withUnits(line)}
      </Typography>
    ))}
  </View>
);

const EYES = { gap: space.sm, maxWidth: "100%" } as const;
