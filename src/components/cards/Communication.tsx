import type * as Fhir from "fhir/r4";
import { View, type ViewProps } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { Typography } from "#/components/foundation/Typography";

type CommunicationProps = ViewProps & { communication?: Fhir.Communication };

/** Holds the place of messages between people, which have no card of their own yet. */
export const Communication = ({ communication: _communication, id, ...rest }: CommunicationProps) => (
  <View {...rest} {...elementId(id)}>
    <Typography>Communication</Typography>
  </View>
);
