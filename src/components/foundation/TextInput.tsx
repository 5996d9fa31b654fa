export { FormInput as TextInput } from "./FormInput";
