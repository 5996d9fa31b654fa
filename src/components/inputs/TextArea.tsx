/** The name under which longer texts are read. */
export { Text as TextArea } from "#/components/foundation/Text";
