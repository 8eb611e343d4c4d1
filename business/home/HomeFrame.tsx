import { createContext, type ReactNode, useContext, useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';

import { isRefetch, runInBackground, useOnFocus } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { useHeaderInsetStyle } from '@/common';
import { PullToRefresh } from '@/common/lists/PullToRefresh';
import { usePullToRefresh } from '@/common/lists/usePullToRefresh';
import { Picture, type PictureName } from '@/images';

export type HomeFrameProps = {
  /**
   * Called each time the page is focused, and when the user pulls to refresh (`isPullToRefresh`). If the app refreshes
   * some of the data automatically, reload this data only after a pull.
   */
  onReload?: (isPullToRefresh?: boolean) => unknown;
  /** Shown behind the top of the page, including the status bar. The content starts on top of it. */
  picture: PictureName;
  /** In design pixels, without the part behind the status bar. */
  pictureHeight: number;
  /** Covers the top of the page as soon as the user scrolls. */
  floatingHeader: ReactNode;
  children: ReactNode;
};

/**
 * The scroll offset at which the floating header becomes fully opaque. Scrolling further doesn't render the page again.
 */
const opaqueOffset = 32;

/** Whether the floating header replaces the one on the page. */
const HeaderCoveredContext = createContext(false);

/**
 * The header that scrolls with the page. It is made invisible, not removed, while the floating header, which is
 * semi-transparent at first, covers it.
 */
export const ScrollingHeader = ({ children }: { children: ReactNode }) => (
  <View style={useContext(HeaderCoveredContext) && styles.covered}>{children}</View>
);

/** The frame of all home pages and of the user's own page: a picture at the top, and content that scrolls over it. */
export function HomeFrame({ onReload, picture, pictureHeight, floatingHeader, children }: HomeFrameProps) {
  const { marginTop, paddingTop: top } = useHeaderInsetStyle();
  const [scrollY, setScrollY] = useState(0);
  const refreshProps = usePullToRefresh(() => onReload?.(true));
  const reload = () => onReload?.();
  useOnFocus(() => (isRefetch() ? runInBackground(reload) : reload()));

  function handleScroll({ contentOffset: { y }, layoutMeasurement }: NativeScrollEvent) {
    // In a browser, the last scroll event can arrive after another page has covered this one. All values in that event
    // are 0, so ignore it.
    if (y > 0 || layoutMeasurement.height > 0) setScrollY(Math.min(opaqueOffset, Math.max(0, y)));
  }

  return (
    <View style={[styles.page, { marginTop }]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => handleScroll(nativeEvent)}
        contentContainerStyle={[styles.content, { paddingTop: top }]}
        refreshControl={onReload && <PullToRefresh {...refreshProps} progressViewOffset={top} />}
      >
        <Picture name={picture} width="100%" height={px2dp(pictureHeight) + top} style={styles.picture} />
        <HeaderCoveredContext.Provider value={scrollY > 0}>{children}</HeaderCoveredContext.Provider>
      </ScrollView>
      {scrollY > 0 && (
        <View
          testID="floating"
          style={[styles.floating, { paddingTop: top, backgroundColor: `rgba(255,255,255,${0.6 + scrollY / 80})` }]}
        >
          {floatingHeader}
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
