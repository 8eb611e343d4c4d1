import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { primary4, px2dp, text5 } from '@/app/theme';

import { StatusTabs, type StatusTabsProps } from './StatusTabs';

type ListStatusTabsProps<Type> = StatusTabsProps<Type> & {
  activeStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** The status tabs above a list of records. The tabs in page headers have the same name, but look different. */
export const ListStatusTabs = <Type,>({ style, activeStyle, ...props }: ListStatusTabsProps<Type>) => (
  <StatusTabs
    {...props}
    partStyles={{
      bar: [styles.bar, style],
      row: styles.row,
      tab: styles.tab,
      text: [styles.text, activeStyle],
      selectedText: [styles.selectedText, activeStyle],
      line: styles.line,
    }}
  />
);

const styles = StyleSheet.create({
  bar: { width: '100%', height: px2dp(80), backgroundColor: '#fff' },
  row: { flex: 1 },
  tab: { flex: 1 },
  text: { color: text5 },
  selectedText: { color: primary4 },
  line: { width: '25%' },
});
