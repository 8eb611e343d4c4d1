import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { HomeFrame, ScrollingHeader } from '@/business/home';
import { BackImageOn, QVHeader } from '@/common';

type StatisticsPageProps = {
  title: string;
  /** Whether the page is shown as a tab, which has no back button. */
  isTab?: boolean;
  /** Shown on the coloured background at the top, above the cards. */
  summary?: ReactNode;
  children: ReactNode;
};

/**
 * A page with a coloured background at the top, and cards with statistics. The title stays visible while the user
 * scrolls.
 */
export const StatisticsPage = ({ title, isTab, summary, children }: StatisticsPageProps) => (
  <HomeFrame
    picture="totalBg"
    pictureHeight={summary ? 520 : 360}
    floatingHeader={<QVHeader title={title} renderLeft={isTab ? () => null : undefined} style={styles.transparent} />}
  >
    <ScrollingHeader>
      <QVHeader
        title={title}
        titleStyle={styles.title}
        renderLeft={() => (isTab ? null : <BackImageOn icon="white" />)}
        style={styles.transparent}
      />
    </ScrollingHeader>
    {summary}
    <View style={styles.cards}>{children}</View>
  </HomeFrame>
);

const styles = StyleSheet.create({
  transparent: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  title: { color: Colors.text1 },
  cards: { gap: px2dp(20), paddingHorizontal: px2dp(24), paddingTop: px2dp(16) },
});
