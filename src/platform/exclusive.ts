/** Runs the tasks of one name one after another across everything that shares the device's storage. */
export { takeTurns as exclusive } from "./turns";
