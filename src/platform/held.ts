/** Names that something running now has taken; none outlives the application. */
export { heldNames, hold } from "./heldHere";
