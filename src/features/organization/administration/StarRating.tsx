/*
 * Draws a rating as filled and empty stars: 3 gives ★★★☆☆, labelled "3 / 5".
 */
import { Typography } from "#/components/foundation/Typography";
import { RATINGS } from "./reviewRecord";

export const StarRating = ({ rating }: { rating: number }) => (
  <Typography color="warning" role="img" aria-label={`${rating} / ${RATINGS.length}`}>
    {RATINGS.map((star) => (star <= rating ? "★" : "☆")).join("")}
  </Typography>
);
