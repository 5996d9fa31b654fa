import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Artwork } from "#/icons/Artwork";
import { BANNERS } from "./bannerDrawings";

/** Of the window, on a small one. */
const SHARE = 0.2;

/** Pictures to swipe through. They say nothing that isn't said elsewhere. */
export function CarouselBanner() {
  const { isLarge, height: windowHeight } = useWindowSize();
  const [area, setArea] = useState({ width: 0, height: 0 });
  const page = { width: area.width, height: isLarge ? area.height : windowHeight * SHARE };

  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}
      style={isLarge ? styles.filling : { height: page.height }}
    >
      <FlatList
        // A browser would stop at it with the keyboard, hidden or not.
        tabIndex={-1}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={area.width > 0 ? BANNERS : []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={[page, styles.picture, { borderRadius: isLarge ? 20 : 12 }]}>
            <Artwork drawing={item.drawing} width="100%" height="100%" preserveAspectRatio="xMidYMid slice" />
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 }, picture: { overflow: "hidden" } });
