/*
 * Shows a row of text buttons, made of the caller's actions followed by a call button. The call
 * button chooses between three paths by the phone numbers that are present: ask which driver, call
 * the only number, or report that there is none. The only state is whether the driver selection is
 * open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { DriverCallModal } from '@/business/vehicles/DriverCallModal';
import { _, Text, Touchable } from '@/common';

import type { DriverContacts } from '../monitored';

type MonitorActionsProps = {
  /**
   * Either number may be missing; an empty string counts as missing too.
   */
  driverContacts: DriverContacts;
  /** The buttons before "联系"; `false` is skipped. */
  actions: readonly (readonly [text: string, onClick: () => unknown] | false)[];
  /**
   * Called in place of a phone call when neither driver has a number, so the caller decides how to
   * tell the user.
   */
  onNoPhoneNumber: () => unknown;
};

/**
 * Buttons for the vehicle on the map. The last one calls the driver; if there are two drivers, the user selects one.
 */
export function MonitorActions({ driverContacts, actions, onNoPhoneNumber }: MonitorActionsProps) {
  const { mobile, custName, mobileSub, custNameSub } = driverContacts;
  const [isSelectingDriver, setIsSelectingDriver] = useState(false);
  function callDriver() {
    // Two numbers open the selection, and no call is made yet.
    if (mobile && mobileSub) return setIsSelectingDriver(true);
    // At most one number is left here, so `||` picks whichever exists: with only `mobileSub` set,
    // that one is called.
    return mobile || mobileSub ? _.callPhone(mobile || mobileSub) : onNoPhoneNumber();
  }
  // Filtering comes before the index is used for the dividers. For [false, 轨迹] the visible buttons
  // are 轨迹 and 联系, so 轨迹 has index 0 and gets no divider on its left. The texts are also the React
  // keys, so they must differ, and none may be 联系.
  const visibleActions = [...actions, ['联系', callDriver] as const].filter((action) => action !== false);
  return (
    <View style={styles.row}>
      {visibleActions.map(([text, onClick], index) => (
        <Touchable
          key={text}
          accessibilityRole="button"
          onPress={onClick}
          style={[styles.action, index > 0 && styles.withDivider]}
        >
          <Text style={styles.text}>{text}</Text>
        </Touchable>
      ))}
      {isSelectingDriver ? (
        <DriverCallModal
          listObj={{ host: { code: mobile, name: custName }, sub: { code: mobileSub, name: custNameSub } }}
          onChange={() => setIsSelectingDriver(false)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: px2dp(20),
    paddingTop: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  action: { flex: 1, height: px2dp(56), alignItems: 'center', justifyContent: 'center' },
  withDivider: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: Colors.border2 },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.primary4 },
});
