/*
 * Lays out one waybill as a card: a head with title and settlement state, then the route, the
 * weight and unit price, and the costs. The cards for freight and service fees choose the amounts
 * and labels and pass them in, while the route, weight and times come straight from the waybill.
 * Missing values become empty text or a dash, so an incomplete waybill still gets a full card.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { weightUnitNameOf } from '@/business/receipt';
import { QVTag, Text } from '@/common';
import { Picture } from '@/images';

import type { WaybillCost } from '../settlements';

import { SettlementStateTag } from './SettlementStateTag';

type WaybillCostCardProps = {
  waybill: WaybillCost;
  /**
   * May be missing, in which case `SettlementStateTag` decides what to show.
   */
  state?: number;
  /** The company that receives or pays the freight, as the title. Without it, the title is the plate number. */
  company?: string;
  /** The amount on the left. The amount that the list is about is on the right, in colour. */
  secondaryText: string;
  label: string;
  /**
   * If it is missing, only the "¥" is shown, which differs from an amount of 0.
   */
  amount?: Amount;
  /** Shown after the amount. */
  note?: ReactNode;
  /** Whether to show when the waybill was created and completed. */
  showsTimes?: boolean;
};

/**
 * Long names are cut off after one line, so both ends of the route keep the same height.
 */
const Place = ({ city, district }: { city?: string; district?: string }) => (
  <View style={styles.place}>
    <Text numberOfLines={1} style={styles.city}>
      {city}
    </Text>
    <Text numberOfLines={1} style={styles.smallText}>
      {district}
    </Text>
  </View>
);

/**
 * Expects text that already includes the unit. For example, a price of 35 per "吨" arrives as
 * "¥35/吨".
 */
const Cell = ({ value, caption }: { value: string; caption: string }) => (
  <View style={styles.cell}>
    <Text style={styles.value}>{value}</Text>
    <Text style={styles.smallText}>{caption}</Text>
  </View>
);

/**
 * Renders nothing if the tax status has no name. Code 1 gets a blue tag, and other codes get the
 * default one.
 */
export const TaxTag = ({ isTax }: Pick<WaybillCost, 'isTax'>) =>
  isTax?.name ? <QVTag name={isTax.name} type={isTax.code === 1 ? 'blue' : 'default'} /> : null;

/** A waybill in a list of freight charges or service fees: its route, weight and costs. */
export function WaybillCostCard({ waybill, state, company, ...props }: WaybillCostCardProps) {
  const { carNo, netWeight, weightUnit, freightConsignorPer, freightUnit } = waybill;
  // `||` also skips an empty name, so the name that came with the waybill is used whenever the
  // lookup gives none. With a net weight of 12.5 and the name "吨", the cell shows "12.5吨". Without
  // either name, it shows just the number.
  const weightUnitName = weightUnitNameOf(weightUnit?.code) || (weightUnit?.name ?? '');
  // The checks compare `company` with undefined on purpose: `FreightCard` passes an empty string
  // if the company's name is missing. The card then keeps the company layout, with a blank title
  // and the plate number in the body. A check for an empty value would drop the plate number from
  // the body without putting it in the title.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        {company === undefined ? <LinearGradient colors={['#FDCA85', '#EAA448']} style={styles.accentBar} /> : null}
        <Text style={styles.title}>{company ?? carNo}</Text>
        <SettlementStateTag state={state} />
      </View>
      <View style={styles.body}>
        {company === undefined ? null : <Text style={styles.plate}>{carNo}</Text>}
        <View style={styles.row}>
          <Place city={waybill.startCity} district={waybill.startDistrict} />
          <Picture name="iconLineRight" size={px2dp(36)} />
          <Place city={waybill.endCity} district={waybill.endDistrict} />
        </View>
        <View style={styles.cells}>
          <Cell value={`${netWeight ?? ''}${weightUnitName}`} caption="货物净重" />
          <Cell value={`¥${freightConsignorPer ?? ''}/${freightUnit?.name ?? ''}`} caption="运费单价" />
        </View>
        <View style={styles.row}>
          <Text style={styles.text}>{props.secondaryText}</Text>
          <View style={styles.amountRow}>
            <Text style={styles.text}>
              {props.label}
              <Text style={styles.amount}>{`¥${props.amount ?? ''}`}</Text>
            </Text>
            {props.note}
          </View>
        </View>
        {props.showsTimes ? (
          <View>
            <Text style={styles.smallText}>{`创建时间：${waybill.createTime ?? ''}`}</Text>
            <Text style={styles.smallText}>{`完成时间：${waybill.finishTime || '-'}`}</Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `overflow` clips the coloured head to the outline of the card. Two places of 42% leave 16% of
 * the row for the arrow; wider ones could make the row wrap. `marginLeft: 'auto'` keeps the main
 * amount on the right, even if long texts push it onto a line of its own.
 */
const styles = StyleSheet.create({
  card: { ...listCard, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: '#ECF3FB',
  },
  accentBar: { width: px2dp(6), height: px2dp(28), borderRadius: px2dp(3) },
  title: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  body: { padding: px2dp(24), gap: px2dp(16) },
  plate: { fontSize: px2dp(34), lineHeight: px2dp(46), fontWeight: 'bold', color: Colors.text6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  place: { width: '42%', alignItems: 'center' },
  city: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
  cells: { flexDirection: 'row', paddingVertical: px2dp(14), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
  cell: { flex: 1, alignItems: 'center' },
  value: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text5 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(44), color: Colors.text4 },
  amountRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginLeft: 'auto', gap: px2dp(8) },
  amount: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.danger4 },
});
