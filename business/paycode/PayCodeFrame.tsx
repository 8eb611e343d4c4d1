/*
 * Draws a full-screen page around the caller's children: a gradient behind everything, a header, a
 * scrolling area that holds the children, and a hotline row below it if there is a number. It
 * keeps no data of its own, so what it shows comes from the props. Pulling the scroll area down
 * leads to `onReload` through `usePullToRefresh`, and the other two taps open the article or call
 * the hotline.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { EdgeToEdge, Text, Touchable } from '@/common';
import { openArticle } from '@/common/agreements/openArticle';
import { RechargeHeader } from '@/common/header/RechargeHeader';
import { PullToRefresh } from '@/common/lists/PullToRefresh';
import { usePullToRefresh } from '@/common/lists/usePullToRefresh';
import { Picture } from '@/images';

type PayCodeFrameProps = {
  title: string;
  /** The colours of the page's background gradient, from top left to bottom right. */
  backgroundColors: readonly [string, string];
  /** Identifies the platform's article that explains this kind of pay code. */
  articleCode: string;
  /**
   * The row appears only if `number` is not empty, so an entry with a name alone shows nothing. A
   * tap passes on the number without the name.
   */
  hotline?: { name: string; number: string };
  onReload: () => Promise<unknown>;
  children: ReactNode;
};

/** The frame around a driver's pay code, with the colours for this kind of code, the explanation and the hotline. */
export function PayCodeFrame({ title, backgroundColors, articleCode, hotline, onReload, children }: PayCodeFrameProps) {
  // These props are spread before the colours below, so the white tint and title win over any
  // values of the same name.
  const refreshProps = usePullToRefresh(onReload);
  return (
    <View style={styles.fill}>
      <EdgeToEdge>
        <LinearGradient colors={backgroundColors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.fill} />
      </EdgeToEdge>
      <View>
        <RechargeHeader
          leftTitle={title}
          leftStyle={styles.title}
          leftBackIcon={{ picture: 'iconLeftWhite' }}
          leftBackStyle={styles.back}
        />
        <Touchable accessibilityRole="button" onPress={() => openArticle(articleCode)} style={styles.article}>
          <Picture name="iconInfoWhite" />
          <Text style={styles.whiteText}>说明</Text>
        </Touchable>
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        refreshControl={<PullToRefresh {...refreshProps} tintColor="#FFF" titleColor="#FFF" />}
      >
        {children}
      </ScrollView>
      {hotline?.number ? (
        <Touchable accessibilityRole="button" onPress={() => _.callPhone(hotline.number)} style={styles.hotline}>
          <View style={styles.rule} />
          <Text style={styles.whiteText}>{`${hotline.name}:${hotline.number}`}</Text>
          <View style={styles.rule} />
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * `article` is absolutely positioned, so it takes no space and lies over the header, which is
 * rendered before it. Its radius of 28 is half its height of 56, which makes the ends round.
 * `flexGrow` in `content` lets short content fill the scroll area, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { color: '#FFF', fontSize: px2dp(36) },
  back: { backgroundColor: 'rgba(255,255,255,0.2)' },
  article: {
    position: 'absolute',
    top: px2dp(16),
    right: px2dp(32),
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(28),
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  whiteText: { fontSize: px2dp(26), color: Colors.text1 },
  content: { flexGrow: 1, padding: px2dp(32), gap: px2dp(24) },
  hotline: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(20),
    paddingTop: px2dp(20),
    paddingBottom: px2dp(24),
  },
  rule: { width: px2dp(48), height: StyleSheet.hairlineWidth, backgroundColor: 'rgba(255,255,255,0.6)' },
});
