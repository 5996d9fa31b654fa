/*
 * Holds the swiper's state and shares it through a context: the current page, the page width, the
 * list's ref and its scroll offset. Movement goes both ways. Buttons call nextPage or scrollTo,
 * which move the list and then record the page, while a swipe moves the list first and PagedList
 * reports the page through setCurrentPage.
 */
import { createContext, type PropsWithChildren, type RefObject, useContext, useRef, useState } from "react";
import { Animated, type ScrollView } from "react-native";
import { useWindowSize } from "#/core/hooks/useWindowSize";

interface OnboardingState {
  currentPage: number;
  numberOfScreens: number;
  /** Whole percentage of the pages reached. */
  progress: number;
  /** Whether the last page has become the current one. */
  isDone: boolean;
  pageWidth: number;
  scrollEnabled: boolean;
  enableScroll: (isEnabled: boolean) => void;
  list: RefObject<ScrollView | null>;
  /** The list's horizontal offset. */
  scrollX: Animated.Value;
  setCurrentPage: (index: number) => void;
  nextPage: (animated?: boolean) => void;
  scrollTo: (index: number, animated?: boolean) => void;
}

const OnboardingContext = createContext<OnboardingState | undefined>(undefined);

export function useOnboarding(): OnboardingState {
  const state = useContext(OnboardingContext);
  // Fails at once, rather than letting a component work with a missing state.
  if (!state) throw new Error("useOnboardingContext must be used within an OnboardingProvider");
  return state;
}

type Props = PropsWithChildren<{ width?: number; numberOfScreens: number; scrollEnabled?: boolean }>;

export function OnboardingProvider({ children, width, numberOfScreens, scrollEnabled = true }: Props) {
  const window = useWindowSize();
  const pageWidth = width ?? window.width;
  const [page, setPage] = useState({ currentPage: 0, isDone: false });
  // The prop gives the starting value; later changes go through enableScroll.
  const [isScrollEnabled, enableScroll] = useState(scrollEnabled);
  const [scrollX] = useState(() => new Animated.Value(0));
  const list = useRef<ScrollView>(null);

  // Both fields are set in one object, so isDone can't lag behind the page.
  const setCurrentPage = (index: number) =>
    setPage({ currentPage: index, isDone: index === numberOfScreens - 1 });

  // Does nothing before the list is mounted or for a negative index. The upper end isn't checked
  // here, so callers must stay below numberOfScreens. With pages 360 wide, index 2 scrolls to 720.
  function scrollTo(index: number, animated = true) {
    if (!list.current || index < 0) return;
    list.current.scrollTo({ x: index * pageWidth, animated });
    setCurrentPage(index);
  }

  // On the last page this has no effect: with five screens it stops at index 4.
  function nextPage(animated = true) {
    if (page.currentPage < numberOfScreens - 1) scrollTo(page.currentPage + 1, animated);
  }

  return (
    <OnboardingContext
      value={{
        ...page,
        numberOfScreens,
        progress: Math.round(((page.currentPage + 1) / numberOfScreens) * 100),
        pageWidth,
        scrollEnabled: isScrollEnabled,
        enableScroll,
        list,
        scrollX,
        setCurrentPage,
        nextPage,
        scrollTo,
      }}
    >
      {children}
    </OnboardingContext>
  );
}
