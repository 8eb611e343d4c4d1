/*
 * Draws one account and passes every action on to the parent; the card keeps no state, so a
 * toggled switch changes only when a new `account` arrives. Two facts drive the display. Whether
 * the account belongs to the user's own company decides the tag colour, the switch and the number
 * of buttons. The status decides between normal and grey text.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _, DashLine, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { OwnStationAccount } from '../platformStationCards';

/**
 * The four handlers are gathered in `handlers`. For an account of another company only
 * `onOpenRecords` can be triggered, because the controls for the other three are not drawn.
 */
type PlatformStationAccountCardProps = {
  account: OwnStationAccount;
  /** Whether the account belongs to the company that the user is acting for. */
  isOwnCompanyAccount: boolean;
  /**
   * Gets no argument, so the parent has to work out the new status from the account it passed in.
   */
  onToggle: () => unknown;
  onTransfer: () => unknown;
  onAllocate: () => unknown;
  onOpenRecords: () => unknown;
};

/** A driver's account with its balance, its on/off switch and its buttons. */
export function PlatformStationAccountCard({
  account,
  isOwnCompanyAccount,
  ...handlers
}: PlatformStationAccountCardProps) {
  // "N" means enabled. Any other value, even a missing status, is shown as disabled.
  const isEnabled = account.status === 'N';
  const textStyle = { color: isEnabled ? Colors.text6 : Colors.text3 };
  // The order here is the order on screen: an own account gets 余额转移, 拨油 and 明细, another company's
  // account just 明细. The texts also serve as React keys, so they must differ from each other.
  const buttons: [string, () => unknown][] = [
    ...(isOwnCompanyAccount
      ? ([
          ['余额转移', handlers.onTransfer],
          ['拨油', handlers.onAllocate],
        ] as [string, () => unknown][])
      : []),
    ['明细', handlers.onOpenRecords],
  ];
  // A missing balance is shown as zero here, not as a placeholder.
  return (
    <View style={styles.card}>
      <LinearGradient
        colors={isOwnCompanyAccount ? ['#517AFD', '#61A6FE'] : ['#FF8042', '#FF9D42']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.tag}
      >
        <Text numberOfLines={1} style={styles.tagText}>
          {account.legalCustName}
        </Text>
      </LinearGradient>
      <Text style={[styles.name, textStyle]}>
        {account.carownerName}
        <Text style={styles.phone}>{` (${account.carownerPhone ?? ''})`}</Text>
      </Text>
      <View style={styles.row}>
        <View style={styles.balance}>
          <Text style={styles.caption}>账户余额：</Text>
          <Text style={[styles.amount, textStyle]}>{`¥${_.formatPrice(account.ownerBalance ?? 0)}`}</Text>
        </View>
        {isOwnCompanyAccount ? (
          <Touchable
            accessibilityRole="switch"
            accessibilityLabel={isEnabled ? '启用' : '禁用'}
            aria-checked={isEnabled}
            onPress={handlers.onToggle}
            style={styles.row}
          >
            <Text style={[styles.caption, isEnabled && styles.blue]}>{isEnabled ? '启用' : '禁用'}</Text>
            <Picture name={isEnabled ? 'iconSwitchBlue' : 'iconSwitchGray'} />
          </Touchable>
        ) : null}
      </View>
      <DashLine />
      <View style={styles.buttons}>
        {buttons.map(([text, onClick]) => (
          <Touchable key={text} accessibilityRole="button" onPress={onClick} style={styles.button}>
            <Text style={styles.buttonText}>{text}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * The tag's negative right margin of 28 cancels the card's horizontal padding, so the tag reaches
 * the card's edge, where `overflow: 'hidden'` cuts it to the rounded corner. Keep both numbers
 * equal. The buttons share the width evenly, so a single button fills the whole row.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: px2dp(24),
    marginTop: px2dp(24),
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(16),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  tag: {
    maxWidth: '70%',
    alignSelf: 'flex-end',
    marginRight: -px2dp(28),
    paddingHorizontal: px2dp(20),
    borderBottomLeftRadius: px2dp(16),
  },
  tagText: { fontSize: px2dp(24), lineHeight: px2dp(44), color: Colors.text1 },
  name: { fontSize: px2dp(32), lineHeight: px2dp(46), fontWeight: 'bold' },
  phone: { fontSize: px2dp(28), fontWeight: 'normal' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  balance: { flex: 1, marginVertical: px2dp(16) },
  caption: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  blue: { color: Colors.primary4 },
  amount: { fontSize: px2dp(42), lineHeight: px2dp(56), fontWeight: 'bold', fontVariant: ['tabular-nums'] },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, height: px2dp(84), alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: px2dp(28), color: Colors.text5 },
});
