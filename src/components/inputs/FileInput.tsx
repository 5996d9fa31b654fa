export { FormInput as FileInput } from "#/components/foundation/FormInput";
