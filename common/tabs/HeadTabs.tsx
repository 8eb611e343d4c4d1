/*
 * Gives the tabs of StatusTabs a spaced-out look with a short centred line. HeadTabs passes on the
 * tab data, the current status and the tap callback unchanged, and keeps no selection itself. It
 * puts the caller's styles after its own, so they win wherever both set a property.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { px2dp, text5 } from '@/app/theme';

import { StatusTabs, type StatusTabsProps } from './StatusTabs';

export type HeadTabsProps<Type> = StatusTabsProps<Type> & {
  style?: StyleProp<ViewStyle>;
  innerStyle?: StyleProp<ViewStyle>;
  /**
   * Also applied to the selected tab, after its default style, so a colour set here replaces the
   * selected colour too unless `activeStyle` sets another.
   */
  tabStyle?: StyleProp<TextStyle>;
  activeStyle?: StyleProp<TextStyle>;
  innerBorderActive?: StyleProp<ViewStyle>;
};

/**
 * The tabs in a page's header. `bizComponents.HeadTabs` is a different component: the status tabs above a list
 * (ListStatusTabs.tsx).
 */
export const HeadTabs = <Type,>({ style, innerStyle, tabStyle, activeStyle, ...props }: HeadTabsProps<Type>) => (
  <StatusTabs
    tabSources={props.tabSources}
    status={props.status}
    changeStatus={props.changeStatus}
    partStyles={{
      bar: style,
      row: [styles.row, innerStyle],
      text: [styles.text, tabStyle],
      selectedText: [styles.selectedText, tabStyle, activeStyle],
      line: [styles.line, props.innerBorderActive],
    }}
  />
);

const styles = StyleSheet.create({
  row: { justifyContent: 'space-around' },
  text: { padding: px2dp(16), paddingBottom: px2dp(20), color: '#767676' },
  selectedText: { fontWeight: 'bold', color: text5 },
  line: { width: '55%', alignSelf: 'center' },
});
