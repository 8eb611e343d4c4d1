/*
 * Shows one vehicle as a card with its driver, two rows of figures and two buttons. Income and
 * cost go straight to AmountText, while the gross profit first passes through Profit, which picks
 * the sign and colour. Both buttons pass on the vehicle together with the period, so a detail page
 * knows which dates the figures belong to.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { Text, Touchable } from '@/common';
import { Icon } from '@/ui-kit';

import type { Period, VehicleStatistics } from '../trips';

import { AmountText } from './AmountText';
import { statTextStyle, StatTiles } from './StatTiles';

/** Shows gains in red with a plus sign and losses in green, like Chinese stock exchanges. */
function Profit({ value }: { value?: Amount }) {
  // Only the sign of this number matters; AmountText still receives the original value. Undefined
  // and unreadable text become NaN, and null, an empty string and zero become 0. All of these are
  // falsy, so they are shown without a plus sign or colour. A value of "120" gets a separate "+"
  // in front and the gain colour, while "-120" gets the loss colour and no extra sign element.
  const amount = Number(value);
  if (!amount) return <AmountText value={value} shortensLosses style={statTextStyle} />;
  return (
    <View style={styles.profit}>
      {amount > 0 ? <Text style={[statTextStyle, styles.gainText]}>+</Text> : null}
      <AmountText
        value={value}
        shortensLosses
        style={[statTextStyle, amount > 0 ? styles.gainText : styles.lossText]}
      />
    </View>
  );
}

/** One vehicle in the statistics, with buttons that show its statistics in detail. */
export function VehStatisticsItem({ item, period }: { item: VehicleStatistics; period: Period }) {
  const { carNo, name, model, carNum, drivers } = item;
  // Only the first driver is shown. Without one, the whole block on the right is left out.
  const driver = drivers?.[0];
  // Thanks to "as const", each entry stays a tuple, so the destructuring in the map below gives
  // the icon, text and handler their own types. A plain array would give all three the same union
  // type. Spreading the period puts startTime and endTime next to item, as the route parameters
  // require.
  const buttons = [
    ['base-icon-money', '收入/成本', () => goTo('VehIncomeDetail', { item, ...period })],
    ['base-icon-comment1', '油耗详情', () => goTo('VehOilDetail', { item, ...period })],
  ] as const;
  // StatTiles wraps plain values such as the number of waybills in its own text style, but renders
  // elements unchanged. That is why each AmountText is given statTextStyle here.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.fill}>
          <Text style={styles.plate}>
            {carNo}
            {name ? <Text style={styles.text}>{`(${name})`}</Text> : null}
          </Text>
          <Text style={styles.smallText}>{`${model ?? ''}${carNum ?? ''}`}</Text>
        </View>
        {driver ? (
          <View style={styles.driver}>
            <Text style={styles.text}>{driver.name}</Text>
            <Text style={styles.smallText}>{driver.mobile}</Text>
          </View>
        ) : null}
      </View>
      <StatTiles
        tiles={[
          ['总趟数(运单)', item.waybillCount],
          ['平均油耗(L/百公里)', item.averageConsumption],
        ]}
      />
      <StatTiles
        tiles={[
          ['总收入(元)', <AmountText key="income" value={item.income} shortensLosses style={statTextStyle} />],
          ['总成本(元)', <AmountText key="cost" value={item.expenditure} shortensLosses style={statTextStyle} />],
          ['毛利润(元)', <Profit key="profit" value={item.grossProfit} />],
        ]}
      />
      <View style={styles.buttons}>
        {buttons.map(([icon, text, onClick]) => (
          <Touchable key={text} accessibilityRole="button" onPress={onClick} style={styles.button}>
            <Icon name={icon} size={32} color={Colors.primary4} />
            <Text style={styles.buttonText}>{text}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * The vehicle's name is nested in the bold plate text and would inherit its weight, so the text
 * style sets 400 explicitly. The gain and loss styles hold only a colour, because they are laid
 * over statTextStyle.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  plate: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: '400', color: Colors.text5 },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  driver: { alignItems: 'flex-end' },
  profit: { flexDirection: 'row' },
  gainText: { color: Colors.danger4 },
  lossText: { color: Colors.success4 },
  buttons: { flexDirection: 'row', gap: px2dp(20), marginTop: px2dp(20) },
  button: {
    flex: 1,
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(10),
    borderRadius: px2dp(36),
    backgroundColor: Colors.primary1,
  },
  buttonText: { fontSize: px2dp(28), color: Colors.primary4 },
});
