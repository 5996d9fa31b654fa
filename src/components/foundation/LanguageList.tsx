/*
 * Draws the untranslated word LanguageList as plain text, taking no props.
 */
import { Typography } from "./Typography";

export const LanguageList = () => <Typography>LanguageList</Typography>;
