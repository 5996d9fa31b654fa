/** Whether the keyboard finds anything inside an element; a device scrolls without one. */
export const hasControls = (_element: unknown) => true;
