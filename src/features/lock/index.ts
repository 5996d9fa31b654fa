export { PinLock } from "./PinLock";
