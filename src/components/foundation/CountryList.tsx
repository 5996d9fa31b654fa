/*
 * Renders the fixed text "CountryList" and takes no props.
 */
import { Typography } from "./Typography";

export const CountryList = () => <Typography>CountryList</Typography>;
