import { createContext, type ReactNode, useContext, useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';

import { isRefetch, quietly, useOnFocus } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { useBehindStatusBar } from '@/common';
import { PullDown } from '@/common/lists/PullDown';
import { usePull } from '@/common/lists/usePull';
import { Picture, type PictureName } from '@/images';

export type HomeFrameProps = {
  /**
   * Runs when the page opens, each time it comes back to the front, and when it is pulled down: only then need it load what
   * is renewed by itself.
   */
  onReload?: (isPulled?: boolean) => unknown;
  /** Lies behind the top of the page, under the status bar too; the content begins on it. */
  picture: PictureName;
  /** In design pixels, below the status bar. */
  pictureHeight: number;
  /** Covers the top of the page as soon as it is scrolled. */
  floating: ReactNode;
  children: ReactNode;
};

/** From this offset on the floating header is opaque, so that longer ways need no redraw. */
const opaque = 32;

/** Whether the floating header stands in for the one on the page. */
const HeaderCovered = createContext(false);

/** The header on the page itself. It keeps its room below the floating one, through which it would be seen twice. */
export const PageHead = ({ children }: { children: ReactNode }) => (
  <View style={useContext(HeaderCovered) && styles.covered}>{children}</View>
);

/** What all home pages and the user's own page are: a picture at the top, content that scrolls over it. */
export function HomeFrame({ onReload, picture, pictureHeight, floating, children }: HomeFrameProps) {
  const { marginTop, paddingTop: top } = useBehindStatusBar();
  const [scrolled, setScrolled] = useState(0);
  const pull = usePull(() => onReload?.(true));
  const reload = () => onReload?.();
  useOnFocus(() => (isRefetch() ? quietly(reload) : reload()));

  function follow({ contentOffset: { y }, layoutMeasurement }: NativeScrollEvent) {
    // In a browser the last event of a scroll may come when another page covers this one, and tells nothing then.
    if (y > 0 || layoutMeasurement.height > 0) setScrolled(Math.min(opaque, Math.max(0, y)));
  }

  return (
    <View style={[styles.page, { marginTop }]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
        contentContainerStyle={[styles.content, { paddingTop: top }]}
        refreshControl={onReload && <PullDown {...pull} progressViewOffset={top} />}
      >
        <Picture name={picture} width="100%" height={px2dp(pictureHeight) + top} style={styles.picture} />
        <HeaderCovered.Provider value={scrolled > 0}>{children}</HeaderCovered.Provider>
      </ScrollView>
      {scrolled > 0 && (
        <View
          testID="floating"
          style={[styles.floating, { paddingTop: top, backgroundColor: `rgba(255,255,255,${0.6 + scrolled / 80})` }]}
        >
          {floating}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { flexGrow: 1, paddingBottom: px2dp(40) },
  picture: { position: 'absolute', top: 0, left: 0 },
  covered: { opacity: 0, pointerEvents: 'none' },
  floating: { position: 'absolute', top: 0, left: 0, right: 0 },
});
