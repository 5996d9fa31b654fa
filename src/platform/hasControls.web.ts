const CONTROLS = 'a[href], button, input, textarea, [tabindex="0"]';

/** Whether the keyboard finds anything inside an element. */
export const hasControls = (element: unknown) =>
  !(element instanceof HTMLElement) || element.querySelector(CONTROLS) !== null;
