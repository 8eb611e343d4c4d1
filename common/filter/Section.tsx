import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { fill1, px2dp, text3, text5 } from '@/app/theme';

import { Text } from '../base/Text';

export type SectionTitleProps = {
  title?: string;
  /** Shown in grey after the title, such as "（可多选）". */
  subTit?: string;
};

type SectionProps = SectionTitleProps & { right?: ReactNode; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A section of a filter: its title, and its options or fields. Without a title, it continues the section above. */
export const Section = ({ title, subTit, right, style, children }: SectionProps) => (
  <View style={[styles.section, !title && styles.withoutTopPadding, style]}>
    {title || right ? (
      <View style={styles.head}>
        <Text style={styles.title}>
          {title}
          {subTit ? <Text style={styles.subTitle}>{subTit}</Text> : null}
        </Text>
        {right}
      </View>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingTop: px2dp(30), paddingHorizontal: px2dp(24), backgroundColor: fill1 },
  withoutTopPadding: { paddingTop: 0 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginLeft: px2dp(10),
    marginBottom: px2dp(12),
  },
  title: { fontSize: px2dp(28), lineHeight: px2dp(33), fontWeight: '500', color: text5 },
  subTitle: { fontWeight: '400', color: text3 },
});
