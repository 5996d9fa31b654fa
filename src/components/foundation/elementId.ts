/** The props that carry an element's id to the DOM id in the browser and to the test identifier on the device. */
export function elementId(id: string | undefined) {
  return id ? { id, testID: id } : {};
}
