/** The smallest height and width that a finger hits reliably. */
const TOUCH_SIZE = 44;

/** How far around something of this size presses have to count. */
export const touchMargin = (size: number) => Math.max(0, (TOUCH_SIZE - size) / 2);
