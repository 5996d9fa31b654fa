/*
 * Renders its own name as text and takes no props.
 */
import { Typography } from "#/components/foundation/Typography";

export const CountryList = () => <Typography>CountryList</Typography>;
