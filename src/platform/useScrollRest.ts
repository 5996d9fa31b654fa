import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";

export type ScrollListener = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

interface ScrollRest {
  onScroll?: ScrollListener;
  onMomentumScrollEnd?: ScrollListener;
}

/** The listeners of a horizontal list that tell at which offset it comes to rest. */
export function useScrollRest(onRest: (offset: number) => void): ScrollRest {
  return { onMomentumScrollEnd: ({ nativeEvent }) => onRest(nativeEvent.contentOffset.x) };
}
