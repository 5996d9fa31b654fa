import { WIDE_LAYOUT_MIN_WIDTH } from "#/config/layout";

export const isWideLayout = (width: number) => width >= WIDE_LAYOUT_MIN_WIDTH;

/** Whether a record opens beside its list; `split` decides where it is given. */
export const splitsMasterDetail = (width: number, split?: boolean) => split ?? isWideLayout(width);
