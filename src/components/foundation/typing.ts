let leaveField: (() => void) | undefined;

/** Somebody types into a field, which wants to know when they turn to something else. */
export function noteTyping(leave: () => void) {
  leaveField = leave;
}

/** For whatever is pressed: on a phone that leaves the focus in the field. */
export function endTyping() {
  leaveField?.();
  leaveField = undefined;
}
