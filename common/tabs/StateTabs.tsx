import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { primary4, px2dp, text5 } from '@/app/theme';

import { StatusTabs, type StatusTabsProps } from './StatusTabs';

type HeadTabsProps<Type> = StatusTabsProps<Type> & { activeStyle?: StyleProp<TextStyle>; style?: StyleProp<ViewStyle> };

/** The bar of states above a list of records. The tabs of page headers have the same name and another look. */
export const HeadTabs = <Type,>({ style, activeStyle, ...props }: HeadTabsProps<Type>) => (
  <StatusTabs
    {...props}
    look={{
      bar: [styles.bar, style],
      row: styles.row,
      tab: styles.tab,
      text: [styles.text, activeStyle],
      chosenText: [styles.chosen, activeStyle],
      line: styles.line,
    }}
  />
);

const styles = StyleSheet.create({
  bar: { width: '100%', height: px2dp(80), backgroundColor: '#fff' },
  row: { flex: 1 },
  tab: { flex: 1 },
  text: { color: text5 },
  chosen: { color: primary4 },
  line: { width: '25%' },
});
