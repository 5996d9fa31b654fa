/*
 * Puts pages drawn by the caller into a PagedList and adds the swiper's position and nextPage to
 * their props.
 */
import { Children, cloneElement, isValidElement, type PropsWithChildren, type ReactElement } from "react";
import { useOnboarding } from "./OnboardingProvider";
import { PagedList } from "./PagedList";

/** What a page drawn by the caller gets besides its own inputs. */
interface CustomPageProps {
  currentPage: number;
  numberOfScreens: number;
  nextPage: (animated?: boolean) => void;
  index: number;
}

export function CustomPages({ children }: PropsWithChildren) {
  const { currentPage, numberOfScreens, nextPage, scrollEnabled } = useOnboarding();

  // Children.toArray drops null and booleans, so the index counts what is really shown. Plain text
  // can't take props and passes through unchanged. The added props replace any of the same name.
  return (
    <PagedList scrollEnabled={scrollEnabled} scrollEventThrottle={1}>
      {Children.toArray(children).map((page, index) =>
        isValidElement(page)
          ? cloneElement(page as ReactElement<CustomPageProps>, {
              currentPage,
              numberOfScreens,
              nextPage,
              index,
            })
          : page,
      )}
    </PagedList>
  );
}
