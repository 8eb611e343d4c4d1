/*
 * Lays out the home page of a fuel card account from parts that the caller supplies: a centred
 * headline, an optional header button and the content below, all inside `HomeFrame`.
 * `HeadlineAmount` and `AccountMenu` are ready-made pieces that a caller can pass in as headline
 * and content. No state is held here: presses on the action or a menu entry, and a pull to
 * refresh, go back to the caller through callbacks.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import type { PictureName } from '@/images';

import { HomeFrame, type HomeFrameProps } from '../home/HomeFrame';
import { MenuCell } from '../home/MenuCell';

import { OilBackButton } from './OilBackButton';

type HeadlineAmountProps = {
  caption: string;
  /**
   * Text that is already formatted. It stays on one line and shrinks to fit 90% of the width, so a
   * long amount doesn't wrap.
   */
  amount: string;
  /** A button below the amount. */
  action?: { text: string; onClick: () => unknown } | false;
};

/** The main amount on an account's home page, in large type. */
export const HeadlineAmount = ({ caption, amount, action }: HeadlineAmountProps) => (
  <>
    <Text style={styles.caption}>{caption}</Text>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
      {amount}
    </Text>
    {action ? (
      <Touchable accessibilityRole="button" onPress={action.onClick} style={styles.action}>
        <Text style={styles.actionText}>{action.text}</Text>
      </Touchable>
    ) : null}
  </>
);

/**
 * The title is also the React key, so no two entries of one menu may share it. The route is handed
 * unchanged to `onOpen`.
 */
export type AccountMenuEntry = readonly [title: string, picture: PictureName, route: string];

type AccountMenuProps = {
  entries: readonly AccountMenuEntry[];
  onOpen: (route: string) => unknown;
  /**
   * Applied after the menu's own style, so it can override the margin or background.
   */
  style?: StyleProp<ViewStyle>;
};

/** Links from the home page of an account to its other pages. */
export const AccountMenu = ({ entries, onOpen, style }: AccountMenuProps) => (
  <View style={[styles.menu, style]}>
    {entries.map(([name, picture, route]) => (
      <MenuCell
        key={name}
        entry={{ name }}
        picture={picture}
        columns={3}
        onClick={() => onOpen(route)}
        style={styles.cell}
      />
    ))}
  </View>
);

type AccountHomeProps = Pick<HomeFrameProps, 'picture' | 'pictureHeight'> & {
  /** Called when the user pulls to refresh. */
  onRefresh: () => unknown;
  headline: ReactNode;
  /** Shown at the right end of the header. */
  headerButton?: ReactNode;
  children: ReactNode;
};

/** The home page of a company's account for one kind of fuel card. */
export function AccountHome({ headline, headerButton, children, onRefresh, ...frameProps }: AccountHomeProps) {
  // One element used twice: as the floating header, and as the first child, where it takes up its
  // own height at the top of the page.
  const header = (
    <View style={styles.header}>
      <OilBackButton />
      {headerButton}
    </View>
  );
  // `HomeFrame` tells whether a reload comes from the pull gesture. Other reloads don't call
  // `onRefresh`.
  return (
    <HomeFrame {...frameProps} onReload={(isPullToRefresh) => isPullToRefresh && onRefresh()} floatingHeader={header}>
      {header}
      <View style={styles.headline}>{headline}</View>
      {children}
    </HomeFrame>
  );
}

const styles = StyleSheet.create({
  header: { height: px2dp(100), flexDirection: 'row', justifyContent: 'space-between' },
  headline: { height: px2dp(330), alignItems: 'center', justifyContent: 'center' },
  caption: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  amount: {
    maxWidth: '90%',
    marginTop: px2dp(8),
    fontSize: px2dp(64),
    lineHeight: px2dp(84),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: Colors.text6,
  },
  action: {
    height: px2dp(60),
    justifyContent: 'center',
    marginTop: px2dp(16),
    paddingHorizontal: px2dp(40),
    borderRadius: px2dp(30),
    backgroundColor: Colors.warning4,
  },
  actionText: { fontSize: px2dp(28), fontWeight: '500', color: Colors.text1 },
  menu: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    margin: px2dp(24),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  cell: { paddingVertical: px2dp(24) },
});
