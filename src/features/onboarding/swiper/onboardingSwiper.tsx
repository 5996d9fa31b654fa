import { Children, type ReactNode } from "react";
import { OnboardingProvider } from "./OnboardingProvider";
import { Swiper, type SwiperProps } from "./Swiper";

interface Props extends SwiperProps {
  width?: number;
  scrollEnabled?: boolean;
  /** Pages drawn by the caller, in place of `pages`. */
  children?: ReactNode;
}

/** Full-width pages to swipe through, described by `pages` or given as children. */
export function Onboarding({ width, scrollEnabled, children, pages = [], ...swiper }: Props) {
  const customPages = Children.toArray(children);

  return (
    <OnboardingProvider
      width={customPages.length > 0 ? undefined : width}
      numberOfScreens={customPages.length || pages.length}
      scrollEnabled={scrollEnabled}
    >
      <Swiper pages={pages} {...swiper}>
        {children}
      </Swiper>
    </OnboardingProvider>
  );
}
