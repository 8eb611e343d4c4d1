/*
 * Renders one organisation as a card: a head with the name and the administrator, then the
 * balance, then a row of buttons of equal width. The component holds no state. It derives the
 * disabled look from the organisation and passes each press to a callback from the parent. The
 * parent's buttons and the toggle button go through one helper, so they share their size and text
 * style.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { formatAdministrator, isDisabled, type Organisation } from '../organisations';

type OrganisationListItemProps = {
  organisation: Organisation;
  onAdministratorPress: () => unknown;
  /**
   * The text is also the React key, so it must be unique within this array. The toggle button is
   * rendered outside the array, so its key can't clash with these.
   */
  buttons: readonly (readonly [text: string, onClick: () => unknown])[];
  /**
   * Called for both directions without an argument, so the parent must work out from the
   * organisation whether to enable or disable it.
   */
  onToggle: () => unknown;
};

/** An organisation with its administrator, its balance, and the buttons to manage it. */
export function OrganisationListItem({
  organisation,
  onAdministratorPress,
  buttons,
  onToggle,
}: OrganisationListItemProps) {
  const disabled = isDisabled(organisation);
  // `false` for an enabled organisation, which React Native ignores in a style array. It stands
  // last in the arrays below, so its colour wins over that of the name and the balance.
  const textStyle = disabled && styles.disabledText;
  // `isPrimary` changes only the text colour. Only the toggle button passes it, so 启用 is
  // highlighted on a disabled organisation, while 禁用 looks like the other buttons.
  const renderButton = (text: string, onClick: () => unknown, isPrimary = false) => (
    <Touchable key={text} accessibilityRole="button" onPress={onClick} style={styles.button}>
      <Text style={[styles.buttonText, isPrimary && styles.primary]}>{text}</Text>
    </Touchable>
  );
  // `??` replaces only null and undefined, so a balance of 0 shows as ¥0 and a missing one as a
  // bare ¥.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={[styles.name, textStyle]}>{organisation.organizationName}</Text>
        <Touchable accessibilityRole="button" hitSlop={8} onPress={onAdministratorPress} style={styles.administrator}>
          <Text style={styles.administratorText}>{formatAdministrator(organisation)}</Text>
          <Picture name="iconEditWhite" color={Colors.primary4} size={px2dp(26)} />
        </Touchable>
      </View>
      <View style={styles.body}>
        <Picture name="iconOrgBlue" size={px2dp(120)} style={styles.picture} />
        <Text style={styles.label}>机构账户余额:</Text>
        <Text style={[styles.balance, textStyle]}>{`¥${organisation.balanceMoney ?? ''}`}</Text>
      </View>
      <View style={styles.buttons}>
        {buttons.map(([text, onClick]) => renderButton(text, onClick))}
        {renderButton(disabled ? '启用' : '禁用', onToggle, disabled)}
      </View>
    </View>
  );
}

/**
 * `overflow` clips the head's background to the card's round corners. The picture is positioned
 * absolutely and rendered before the texts, so it takes no space and lies behind them.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: px2dp(24),
    marginTop: px2dp(24),
    borderRadius: px2dp(20),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  head: {
    minHeight: px2dp(84),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    paddingHorizontal: px2dp(28),
    paddingVertical: px2dp(10),
    backgroundColor: Colors.primary1,
  },
  name: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  administrator: { maxWidth: '60%', flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  administratorText: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.primary4 },
  body: { padding: px2dp(28) },
  picture: { position: 'absolute', right: px2dp(28), top: px2dp(20), opacity: 0.15 },
  label: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  balance: {
    marginTop: px2dp(8),
    fontSize: px2dp(48),
    lineHeight: px2dp(62),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: Colors.text6,
  },
  disabledText: { color: Colors.text3 },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
  button: { flex: 1, height: px2dp(88), alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: px2dp(28), color: Colors.text5 },
  primary: { color: Colors.primary4 },
});
