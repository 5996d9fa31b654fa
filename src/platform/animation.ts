/** Whether animations of opacity and transform can run outside the thread that the screens run on. */
export const HAS_ANIMATION_DRIVER: boolean = true;
