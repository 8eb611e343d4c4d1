import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { bizComponents, Text, Touchable } from '@/common';
import { useGuardedPress } from '@/common/buttons/useGuardedPress';
import { Picture } from '@/images';

import type { CardKind } from '../records';

const grounds = { 0: ['#FF9433', '#D92B33'], 1: ['#4799F9', '#2B66F6'] } as const;
const titles = { 0: '中石油电子油卡', 1: 'Velmor电子油卡' };

async function explain() {
  // The platform knows this article under a code that ends in a blank.
  const reply = await api.file.getContentInfoListByCode<({ title: string; content: string } | null)[]>([
    'oildescription ',
  ]);
  if (!reply.success) return tip(reply.msg);
  const [article] = reply.data ?? [];
  if (article) goTo('CustAgreement', { title: article.title, content: article.content });
  else tip('暂无说明');
}

type RefuelFrameProps = { kind: CardKind; onReload: () => Promise<unknown>; children: ReactNode };

/** What is around a driver's pay code: the colour of its kind, the explanation and the hotline. */
export const RefuelFrame = observer(function RefuelFrame({ kind, onReload, children }: RefuelFrameProps) {
  const { cnpcServiceMobile } = useStore().basicStore;
  const { top, bottom } = useSafeAreaInsets();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { press: showArticle } = useGuardedPress(explain);

  async function pull() {
    setIsRefreshing(true);
    try {
      await onReload();
    } finally {
      setIsRefreshing(false);
    }
  }

  return (
    <LinearGradient colors={grounds[kind]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.page}>
      <View style={{ paddingTop: top }}>
        <bizComponents.RechargeHeader
          leftTitle={titles[kind]}
          leftStyle={styles.title}
          leftBackIcon={{ picture: 'iconLeftWhite' }}
          leftBackStyle={styles.back}
        />
        <Touchable accessibilityRole="button" onPress={showArticle} style={[styles.article, { top: top + px2dp(16) }]}>
          <Picture name="iconInfoWhite" />
          <Text style={styles.white}>说明</Text>
        </Touchable>
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={pull}
            title={isRefreshing ? '刷新中....' : '下拉刷新'}
            tintColor="#FFF"
            titleColor="#FFF"
          />
        }
      >
        {children}
      </ScrollView>
      {cnpcServiceMobile ? (
        <Touchable
          accessibilityRole="button"
          onPress={() => _.callPhone(cnpcServiceMobile)}
          style={[styles.hotline, { paddingBottom: bottom + px2dp(24) }]}
        >
          <View style={styles.rule} />
          <Text style={styles.white}>{`油卡服务热线:${cnpcServiceMobile}`}</Text>
          <View style={styles.rule} />
        </Touchable>
      ) : null}
    </LinearGradient>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { color: '#FFF', fontSize: px2dp(36) },
  back: { backgroundColor: 'rgba(255,255,255,0.2)' },
  article: {
    position: 'absolute',
    right: px2dp(32),
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(28),
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  white: { fontSize: px2dp(26), color: Colors.text1 },
  content: { flexGrow: 1, padding: px2dp(32), gap: px2dp(24) },
  hotline: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(20),
    paddingTop: px2dp(20),
  },
  rule: { width: px2dp(48), height: StyleSheet.hairlineWidth, backgroundColor: 'rgba(255,255,255,0.6)' },
});
