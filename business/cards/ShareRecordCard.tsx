/*
 * Renders one share of a card: the driver, the amount spent, the number of uses and the period of
 * validity. The wording of the figures is separate from the layout: `usageOf` derives a
 * `CardUsage` from the record, and the card prints whichever `CardUsage` it is given, so a caller
 * can replace the wording without touching the layout. Revoking is left to the caller through
 * `onRevoke`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { Text } from '@/common';
import { Submit } from '@/common/buttons/Submit';

import { dateForm } from './dateForm';

export type ShareRecord = {
  /**
   * Identifies the share itself, not the driver or the card; revoking needs this id.
   */
  id: string;
  driverName?: string;
  driverMobil?: string; // sic
  carNo?: string;
  /** 2 = a share that the cardholder granted and can revoke. */
  type?: number;
  /** "Y" = revoked. */
  isRecovery?: string;
  /** "Y" = the driver can spend no more than `authBalance`. `totalAmount` is what counts towards this limit. */
  isQuota?: string;
  /**
   * Printed as the cap above the amount spent, and the starting point for the remaining amount in
   * `usageOf`.
   */
  authBalance?: Amount;
  totalAmount?: Amount;
  /** What the driver has spent at stations, and in the mall. */
  total?: number | string;
  mallBuy?: number | string;
  /** How often the driver has used the card. */
  number?: number;
  /** "Y" = the driver can use the card only `empowerNum` more times. */
  isLimit?: string;
  /**
   * Already a remainder, so it is printed without subtracting `number`.
   */
  empowerNum?: number | string;
  /**
   * The card shows only the day of both times. They may be missing: `dateForm` then returns an
   * empty string and just the label remains.
   */
  empowerStartTime?: string;
  empowerEndTime?: string;
};

/**
 * What a `ShareRecordCard` says about the use of the card: the amount spent, the caption below this amount, and the
 * caption below the number of uses.
 */
export type CardUsage = { spentAmount: Amount; amountCaption: string; countCaption: string };

/**
 * Builds the default figures from the record. `spentAmount` comes from `total`, whereas the
 * remaining amount is based on `totalAmount`, so the two numbers on the card needn't add up to the
 * cap.
 */
export function usageOf(record: ShareRecord): CardUsage {
  const { total = 0, isQuota, authBalance, totalAmount, isLimit, empowerNum } = record;
  // `Number` accepts amounts given as text or as numbers, and missing ones count as 0. With
  // `authBalance` "500" and `totalAmount` 120.5 the result is "379.50". It isn't clamped, so
  // spending beyond the cap gives a negative remainder. Without a quota the value is computed but
  // not shown.
  const remainingAmount = (Number(authBalance ?? 0) - Number(totalAmount ?? 0)).toFixed(2);
  return {
    spentAmount: total,
    amountCaption: isQuota === 'Y' ? `累计核销(余¥${remainingAmount})` : '累计核销(元)',
    countCaption: isLimit === 'Y' ? `已用次数(余${empowerNum ?? 0}次)` : '不限次数',
  };
}

/**
 * `usage` is separate from `record` because the page may compute it with a function other than
 * `usageOf`.
 */
type ShareRecordCardProps = { record: ShareRecord; usage: CardUsage; onRevoke: () => unknown };

/**
 * The two columns of figures are built from one array and keyed by their captions, so a custom
 * `CardUsage` needs two different captions.
 */
export function ShareRecordCard({ record, usage, onRevoke }: ShareRecordCardProps) {
  // A revoked share stays visible but is greyed out. If its `type` is 2, its button remains too,
  // disabled and with a changed label; shares of another type have no button.
  const isRevoked = record.isRecovery === 'Y';
  // False for an active share, which React Native ignores inside a style array.
  const greyText = isRevoked && styles.grey;
  // Drops the time of day: "2024-05-06 14:05:09" becomes "2024.05.06".
  const formatDay = (time?: string) => dateForm(time, 'yyyy.MM.dd');
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.driver}>
          <Text style={[styles.name, greyText]}>{`${record.driverName ?? ''} ${record.driverMobil ?? ''}`}</Text>
          <Text style={[styles.text, greyText]}>{record.carNo}</Text>
        </View>
        {record.type === 2 && (
          <Submit
            text={isRevoked ? '已回收' : '回收'}
            disabled={isRevoked}
            onClick={onRevoke}
            boxStyle={[styles.button, isRevoked && styles.disabledButton]}
            btnTextStyle={[styles.buttonText, greyText]}
          />
        )}
      </View>
      <View style={styles.stats}>
        {(
          [
            [usage.spentAmount, usage.amountCaption, record.isQuota === 'Y' && `上限：¥${record.authBalance ?? ''}`],
            [record.number ?? 0, usage.countCaption, record.isQuota === 'Y' && ' '],
          ] as const
        ).map(([value, caption, limit]) => (
          <View key={caption} style={styles.stat}>
            {limit ? <Text style={styles.limit}>{limit}</Text> : null}
            <Text style={[styles.statValue, greyText]}>{value}</Text>
            <Text style={[styles.text, greyText]}>{caption}</Text>
          </View>
        ))}
      </View>
      <View style={styles.footer}>
        <Text style={styles.date}>{`授权：${formatDay(record.empowerStartTime)}`}</Text>
        <Text style={styles.date}>{`截止：${formatDay(record.empowerEndTime)}`}</Text>
      </View>
    </View>
  );
}

/**
 * Under a quota, the uses column renders a single space in the `limit` style. Its fixed line
 * height matches that of the cap in the other column, which keeps the large figures level.
 */
const styles = StyleSheet.create({
  card: { margin: px2dp(24), marginBottom: 0, borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', alignItems: 'center', padding: px2dp(28) },
  driver: { flex: 1 },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: '500', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  grey: { color: '#9D9A95' },
  button: {
    width: px2dp(128),
    height: px2dp(60),
    borderRadius: px2dp(30),
    borderWidth: 1,
    borderColor: Colors.primary4,
    backgroundColor: Colors.fill1,
  },
  disabledButton: { borderColor: Colors.border2 },
  buttonText: { fontSize: px2dp(26), color: Colors.primary4 },
  stats: { flexDirection: 'row', paddingVertical: px2dp(20), backgroundColor: Colors.fill2 },
  stat: { flex: 1, alignItems: 'center' },
  limit: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  statValue: { fontSize: px2dp(48), lineHeight: px2dp(64), fontWeight: 'bold', color: Colors.primary4 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', padding: px2dp(28) },
  date: { fontSize: px2dp(26), color: '#9D9A95' },
});
