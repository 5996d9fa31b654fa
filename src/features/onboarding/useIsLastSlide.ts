/*
 * True when isDone holds and the zero-based currentPage is the last, such as 2 of 3.
 */
import { useOnboarding } from "./swiper/OnboardingProvider";

export function useIsLastSlide(): boolean {
  const { isDone, currentPage, numberOfScreens } = useOnboarding();
  return isDone && currentPage + 1 === numberOfScreens;
}
