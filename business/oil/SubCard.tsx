/*
 * Draws one fuel sub-card: a gradient face with the card's kind, users, number and balance, above
 * a row of action buttons. The card type picks the colours and picture from a table, and a
 * disabled card swaps the colours for grey. Users and number are worked out by helpers in records,
 * which handle missing data. Nothing is stored or requested here: taps go to the callbacks that
 * the parent passes in.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text, Touchable, useGuardedPress } from '@/common';
import { Picture, type PictureName } from '@/images';

import { holderLabelsOf, isDisabledCard, isVehicleCard, type OilSubCard, plateOrCardNumberOf } from './records';

/**
 * The gradient runs from left to right, so the first of its two colours is at the left edge. The
 * accent colour fills the holder area and the label, and colours the number itself.
 */
type CardAppearance = { accentColor: string; gradientColors: readonly [string, string]; picture: PictureName };
/**
 * The keys are the values of `cardType.code`. Entry 3 must stay, because it is also the fallback
 * for a missing or unlisted code.
 */
const cardAppearances: Record<number, CardAppearance> = {
  1: { accentColor: '#B28236', gradientColors: ['#FFE8B5', '#E5A453'], picture: 'iconCarCard' },
  2: { accentColor: '#4D6B99', gradientColors: ['#E3F0FF', '#758CA4'], picture: 'iconDriverCard' },
  3: { accentColor: '#598A9A', gradientColors: ['#DDF9FF', '#87B5C1'], picture: 'iconJigouCard' }, // sic
};
/**
 * There is no picture here, because a disabled card keeps the picture of its type. `as const`
 * keeps the gradient a pair of colours instead of widening it to an array of strings.
 */
const disabledColors = { accentColor: '#959595', gradientColors: ['#E3E2E0', '#999999'] } as const;

type CardButtonProps = { text: string; onClick: () => unknown };

/**
 * A component of its own, because it calls a hook: the number of buttons varies, and React does
 * not allow hooks in a loop such as the one over `buttons`.
 */
function CardButton({ text, onClick }: CardButtonProps) {
  const { busy, press } = useGuardedPress(onClick);
  return (
    <Touchable accessibilityRole="button" disabled={busy} onPress={press} style={styles.button}>
      <Text style={styles.buttonText}>{text}</Text>
    </Touchable>
  );
}

export type SubCardProps = {
  /**
   * Its `warnState` is not read here. The parent decides with `isBalanceLow` whether the balance
   * is highlighted.
   */
  card: OilSubCard;
  /**
   * If omitted, a card with type code 1 is titled as a vehicle's card and every other card as a
   * driver's, including an organisation's with code 3. Pass a title where that does not fit.
   */
  title?: string;
  /** Shown before the number. */
  label?: string;
  /**
   * Contains the currency sign, too: the component itself adds only the amount and the unit after
   * it. A missing balance is shown as 0.
   */
  balanceLabel?: string;
  /** Whether the balance is running low. */
  isBalanceLow?: boolean;
  /** Shown while the card has no user. */
  noHolderText?: string;
  /** Called when the name of the card's user is tapped. */
  onHolderPress?: () => unknown;
  /**
   * `false` entries are skipped, so a parent can write `condition && { text, onClick }`. The text
   * is also the React key, so it must be unique within a card. The visible buttons share the width
   * equally.
   */
  buttons: readonly (CardButtonProps | false)[];
};

/**
 * A sub-card, as shown to the manager of the account: the kind of card, its number, user and balance, and buttons for
 * the manager's actions.
 */
export function SubCard({ card, label = '柴油卡', balanceLabel = '账户余额：¥', ...props }: SubCardProps) {
  // These have no default, because their absence has a meaning: without `onHolderPress`, for
  // example, the holder area cannot be tapped, is not announced as a button and has no edit icon.
  const { title, isBalanceLow, noHolderText, onHolderPress, buttons } = props;
  // Only state code 2 counts as disabled, so a card without a state looks enabled. This changes
  // colours only; the buttons and the holder area still react to taps.
  const disabled = isDisabledCard(card);
  // The first fallback covers a card without a type, the second one a code that the table lacks.
  // Code 2 gives the driver's entry, while both a missing code and code 9 give entry 3.
  const appearance = cardAppearances[card.cardType?.code ?? 3] ?? cardAppearances[3];
  const { accentColor, gradientColors } = disabled ? disabledColors : appearance;
  // `holderLabelsOf` returns at least one label, with a text of its own if there is no user, so
  // the holder area is not left blank. `noHolderText` replaces that result while `authorizeName`
  // is empty.
  const holderLabels = noHolderText && !card.authorizeName ? [noHolderText] : holderLabelsOf(card);
  return (
    <View style={styles.card}>
      <LinearGradient colors={gradientColors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.face}>
        <Picture name={appearance.picture} size={px2dp(130)} style={styles.picture} />
        <View style={styles.row}>
          <Text style={styles.title}>{title ?? (isVehicleCard(card) ? '车辆油卡' : '司机油卡')}</Text>
          <Touchable
            accessibilityRole={onHolderPress && 'button'}
            disabled={!onHolderPress}
            onPress={onHolderPress}
            style={[styles.holder, onHolderPress && styles.withEditIcon, { backgroundColor: accentColor }]}
          >
            {onHolderPress ? <Picture name="iconEditWhite" size={px2dp(24)} style={styles.editIcon} /> : null}
            {holderLabels.map((holderLabel, index) => (
              <Text key={index} numberOfLines={1} style={styles.holderText}>
                {holderLabel}
              </Text>
            ))}
          </Touchable>
        </View>
        <View style={styles.number}>
          <Text style={[styles.label, { backgroundColor: accentColor }]}>{label}</Text>
          <Text style={[styles.label, styles.lightLabel, { color: accentColor }]}>{plateOrCardNumberOf(card)}</Text>
        </View>
        <Text style={[styles.text, disabled && styles.disabled]}>
          {balanceLabel}
          <Text style={[styles.balance, isBalanceLow && styles.lowBalance, disabled && styles.disabled]}>
            {_.formatPrice(card.balanceMoney ?? 0)}
          </Text>
          元
        </Text>
        {card.organizationName ? <Text style={styles.organisation}>{card.organizationName}</Text> : null}
      </LinearGradient>
      <View style={styles.buttons}>
        {buttons.map((button) => button && <CardButton key={button.text} {...button} />)}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the gradient to the rounded corners of the card. The right padding of
 * `withEditIcon` makes room for the icon: 16 offset + 24 width + 12 gap = 52, so adjust it
 * together with `editIcon`. In the balance's style list, `disabled` comes after `lowBalance`, so
 * grey wins over the warning colour.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: px2dp(24),
    marginTop: px2dp(24),
    borderRadius: px2dp(20),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  face: { gap: px2dp(16), paddingLeft: px2dp(28), paddingBottom: px2dp(24) },
  picture: { position: 'absolute', right: px2dp(24), bottom: px2dp(20), opacity: 0.5 },
  row: { minHeight: px2dp(64), flexDirection: 'row', alignItems: 'flex-start', gap: px2dp(20) },
  title: {
    flexGrow: 1,
    marginTop: px2dp(20),
    fontSize: px2dp(34),
    lineHeight: px2dp(46),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  holder: {
    flexShrink: 1,
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(10),
    borderBottomLeftRadius: px2dp(20),
  },
  withEditIcon: { paddingRight: px2dp(52) },
  editIcon: { position: 'absolute', right: px2dp(16), top: px2dp(16) },
  holderText: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text1 },
  number: { alignSelf: 'flex-start', flexDirection: 'row', borderRadius: px2dp(8), overflow: 'hidden' },
  label: { paddingHorizontal: px2dp(12), fontSize: px2dp(24), lineHeight: px2dp(40), color: Colors.text1 },
  lightLabel: { backgroundColor: 'rgba(255,255,255,0.75)' },
  text: { fontSize: px2dp(26), lineHeight: px2dp(56), color: Colors.text6 },
  balance: { fontSize: px2dp(44), fontWeight: 'bold', fontVariant: ['tabular-nums'], color: '#444444' },
  lowBalance: { color: Colors.danger4 },
  disabled: { color: '#777777' },
  organisation: {
    alignSelf: 'flex-start',
    paddingHorizontal: px2dp(16),
    borderRadius: px2dp(20),
    fontSize: px2dp(22),
    lineHeight: px2dp(38),
    color: Colors.text5,
    backgroundColor: 'rgba(255,255,255,0.55)',
  },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, height: px2dp(84), alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: px2dp(28), color: Colors.text5 },
});
