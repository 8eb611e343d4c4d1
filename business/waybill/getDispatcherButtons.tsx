import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type CardActionsProps, QVToolTip, Text, Touchable } from '@/common';

import { getAllWaybillActions } from './getAllWaybillActions';
import { getDispatcherActionNames } from './getDispatcherActionNames';
import type { OpenerRoute } from './openers';
import type { DispatcherWaybill } from './waybill';

export type DispatcherCardOptions = {
  /** The route that the opened pages return to. */
  routerFrom: OpenerRoute;
  /** Whether the user can change the freight here. This requires the permission "freight:update". */
  canChangeFreight?: boolean;
  /** Whether to offer the buttons of an ordinary waybill, regardless of the waybill's type. */
  hasOrdinaryWaybillActions?: boolean;
};

/** Returns the buttons for everything that a dispatcher can do with a waybill. */
export function getDispatcherButtons(waybill: DispatcherWaybill, options: DispatcherCardOptions): CardActionsProps {
  const actions = getAllWaybillActions(waybill, options.routerFrom);
  const effectiveWaybill = options.hasOrdinaryWaybillActions ? { ...waybill, waybillType: 1 } : waybill;
  const actionNames = getDispatcherActionNames(effectiveWaybill, Boolean(options.canChangeFreight));
  const renderMenu = (closeAndRun: (action: () => unknown) => void) =>
    (['改单', '作废'] as const).map((name) => (
      <Touchable
        key={name}
        accessibilityRole="button"
        onPress={() => closeAndRun(actions[name].onClick)}
        style={styles.entry}
      >
        <Text style={styles.entryText}>{name}</Text>
      </Touchable>
    ));
  return {
    menu: actionNames.includes('更多') ? (
      <QVToolTip label="更多" width={px2dp(200)} content={renderMenu}>
        <Text style={styles.more}>更多</Text>
      </QVToolTip>
    ) : undefined,
    actions: actionNames.flatMap((text) => (text === '更多' ? [] : [{ text, ...actions[text] }])),
  };
}

const styles = StyleSheet.create({
  more: { paddingRight: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(72), color: Colors.text4 },
  entry: { height: px2dp(80), alignItems: 'center', justifyContent: 'center' },
  entryText: { fontSize: px2dp(28), color: Colors.text1 },
});
