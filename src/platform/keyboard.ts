/** Whether keys are pressed on a real keyboard, which covers nothing of the page. */
export const hasRealKeyboard = () => false;
