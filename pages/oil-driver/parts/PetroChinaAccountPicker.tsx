/*
 * Lists the driver's PetroChina accounts as cards and makes the chosen one current on the server.
 * The selection is held as an id only, and each card compares its own id with it. On confirmation
 * the id is looked up in the loaded list and sent to the server; if that succeeds, the whole
 * account is emitted as an event and the page closes. Accounts that are not usable are shown in
 * grey and cannot be pressed.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, msg, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Check, LoadFailed, Loading, QVEmpty, Text, Touchable, useServerData, WideButton } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { AccountOption } from '../apiTypes';

type CardAppearance = { title: string; icon: PictureName; color: string; gradientColors: readonly [string, string] };

/**
 * Keyed by `cardType`. The `undefined` in the value type makes the compiler demand a fallback for
 * a type that has no entry.
 */
const cardAppearances: Record<number, CardAppearance | undefined> = {
  1: { title: '车辆油卡', icon: 'iconCarCard', color: '#B28236', gradientColors: ['#FFE8B5', '#E5A453'] },
  2: { title: '司机油卡', icon: 'iconDriverCard', color: '#4D6B99', gradientColors: ['#E3F0FF', '#758CA4'] },
  3: { title: '机构油卡', icon: 'iconJigouCard', color: '#598A9A', gradientColors: ['#DDF9FF', '#87B5C1'] },
};
/**
 * Has no title on purpose: it is spread over the appearance of the card type, so the title of that
 * type survives. `as const` keeps the gradient a pair and the icon a literal name, as
 * `CardAppearance` has them.
 */
const disabledAppearance = {
  icon: 'iconJinyongGray',
  color: '#959595',
  gradientColors: ['#E3E2E0', '#999999'],
} as const;

/**
 * Used both for drawing a card and for submitting, so the two agree on what can be chosen. Any
 * state other than 1 counts as unusable, also a missing one.
 */
const isUsable = ({ state }: AccountOption) => state === 1;

type AccountCardProps = { account: AccountOption; isSelected: boolean; onSelect: () => unknown };

function AccountCard({ account, isSelected, onSelect }: AccountCardProps) {
  const isEnabled = isUsable(account);
  // A type without an entry, such as 4, is drawn like type 1.
  const typeAppearance = cardAppearances[account.cardType] ?? cardAppearances[1]!;
  // The order of the spreads matters, because the later one wins. A type 2 card with state 0 keeps
  // the title "司机油卡" but gets the grey icon, the colour "#959595" and the grey gradient.
  const { title, icon, color, gradientColors } = isEnabled
    ? typeAppearance
    : { ...typeAppearance, ...disabledAppearance };
  // Organisation accounts show their organisation's name in the tag and leave the number empty. Of
  // the others, type 2 shows the card number and the rest show the plate number.
  const isOrganisationAccount = account.cardType === 3;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={!isEnabled}
      onPress={onSelect}
      style={styles.row}
    >
      <View style={styles.check}>{isEnabled ? <Check checked={isSelected} onCheck={onSelect} /> : null}</View>
      <LinearGradient colors={gradientColors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.card}>
        <Picture name={icon} color="rgba(255,255,255,0.45)" style={styles.picture} />
        <View style={styles.head}>
          <Text style={styles.title}>{title}</Text>
          <Text numberOfLines={2} style={[styles.company, { backgroundColor: color }]}>
            {account.entName}
          </Text>
        </View>
        <View style={styles.details}>
          <Text numberOfLines={1} style={[styles.tag, { backgroundColor: color }]}>
            {isOrganisationAccount ? account.organizationName : '柴油卡'}
          </Text>
          <Text style={styles.number}>
            {isOrganisationAccount ? '' : account.cardType === 2 ? account.cardNo : account.carNo}
          </Text>
        </View>
        <Text style={styles.balance}>{`余额: ${_.formatPrice(account.balanceMoney ?? '')}元`}</Text>
      </LinearGradient>
    </Touchable>
  );
}

/** Lets the driver select their current PetroChina account. */
export function PetroChinaAccountPicker({ initialId }: { initialId?: string }) {
  const { data, loading, failed, failureReason, reload } = useServerData(api.rebate.queryUserAccountList);
  // `initialId` counts only on the first render. It may belong to an account that is unusable or
  // not in the list, so `submit` checks the selection again.
  const [selectedId, setSelectedId] = useState(initialId);
  const accounts = data ?? [];

  async function submit() {
    // Comes before the check of the selection, so that a driver without any usable card is not
    // asked to pick one.
    if (!accounts.some(isUsable)) return tip('没有可用油卡');
    // If `initialId` is "A" and account A now has state 2, the id matches but `isUsable` fails, so
    // the driver is asked to choose instead of sending A.
    const account = accounts.find((other) => other.userAccountId === selectedId && isUsable(other));
    if (!account) return tip('请选择油卡');
    const reply = await api.fuel.chooseCard({ userAccountId: account.userAccountId });
    // Leaves before the event, so listeners do not hear of a card that the server has refused. The
    // page stays open for another choice.
    if (!reply.success) return tip(reply.msg);
    msg.emit('currentEnterpriseSelect', account);
    goBack();
  }

  // Loading and failure fill the page only while there is no data. Once a list is there, it stays
  // on screen during a reload and after a failed one.
  if (loading && !data) return <Loading />;
  if (failed && !data) return <LoadFailed reason={failureReason} onRetry={reload} />;
  return (
    <>
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        {accounts.map((account) => (
          <AccountCard
            key={account.userAccountId}
            account={account}
            isSelected={account.userAccountId === selectedId}
            onSelect={() => setSelectedId(account.userAccountId)}
          />
        ))}
        {accounts.length ? null : <QVEmpty emptyImg="empty01" desc="您暂时还没有可选企业噢~" boxStyle={styles.empty} />}
      </ScrollView>
      <View style={styles.bar}>
        <WideButton text="确定" onClick={submit} />
      </View>
    </>
  );
}

/**
 * The negative right margin of `company` equals the card's padding of 28, so the label reaches the
 * card's edge. The card's `overflow: 'hidden'` then clips it to the rounded corners.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { padding: px2dp(24), gap: px2dp(24) },
  empty: { marginTop: px2dp(140) },
  row: { flexDirection: 'row', alignItems: 'center' },
  check: { width: px2dp(64) },
  card: { flex: 1, minHeight: px2dp(236), padding: px2dp(28), borderRadius: px2dp(20), overflow: 'hidden' },
  picture: { position: 'absolute', right: px2dp(16), bottom: px2dp(8) },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: px2dp(20) },
  title: { fontSize: px2dp(34), lineHeight: px2dp(46), fontWeight: 'bold', color: Colors.text6 },
  company: {
    flexShrink: 1,
    marginRight: -px2dp(28),
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(6),
    borderTopLeftRadius: px2dp(24),
    borderBottomLeftRadius: px2dp(24),
    fontSize: px2dp(24),
    color: '#FFF',
    overflow: 'hidden',
  },
  details: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), marginTop: px2dp(16) },
  tag: {
    maxWidth: '70%',
    paddingHorizontal: px2dp(14),
    paddingVertical: px2dp(4),
    borderRadius: px2dp(8),
    fontSize: px2dp(22),
    color: '#FFF',
    overflow: 'hidden',
  },
  number: { fontSize: px2dp(30), fontWeight: '500', color: Colors.text6 },
  balance: { marginTop: px2dp(24), fontSize: px2dp(28), color: Colors.text5 },
  bar: { padding: px2dp(24), backgroundColor: Colors.fill1 },
});
