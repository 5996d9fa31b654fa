/*
 * Draws one OnboardingPage for each description inside a PagedList. The text colour is the same
 * for all pages, as Swiper derives it from the current one.
 */
import { OnboardingPage, type PageDescription } from "./OnboardingPage";
import { PagedList } from "./PagedList";

interface Props {
  pages: PageDescription[];
  color: string;
  swap?: boolean;
}

export function OnboardingPages({ pages, color, swap }: Props) {
  return (
    <PagedList scrollEventThrottle={16}>
      {pages.map((page, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pages keep their order
        <OnboardingPage key={index} {...page} color={color} swap={swap} />
      ))}
    </PagedList>
  );
}
