/*
 * Renders the card for a source that the company carries: company and state in the head, then
 * route, cargo, vehicle requirements, prices and fees, and the buttons at the bottom. Everything
 * shown comes from the `detail` prop, and the card keeps no state of its own. Taps lead away
 * through `goTo`: the card and its main button open the same details page with a different `cur`,
 * while the price button opens a form that is filled in from the source. Optional parts, such as
 * the driver prices, are left out when they have nothing to show.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { type CarriedSource, fixedPriceOf } from '@/business/source';
import { bizComponents, CardActions, joinNames, QVTag, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { canChangePrices, formatCargo } from '../carriedSource';
import { formatPayer } from '../sharedCargoWaybill';

/**
 * Keyed by the `status` code. The `undefined` in the type makes readers handle codes without an
 * entry, which `CarriageSourceItem` does with a fallback pair.
 */
const stateTags: Record<number, [name: string, tagType: string] | undefined> = {
  1: ['已完成', 'success'],
  2: ['未完成', 'orange'],
};

/**
 * Opens the form with the current prices filled in. The `id` goes along with them, and the unit is
 * reduced to its name.
 */
function openPriceForm(source: CarriedSource) {
  const { id, freightUnit, driverJmPer, driverLsPer, driverOriginalPer } = source;
  // A source without a fixed price passes an empty string, while the three driver prices are
  // passed on as they are, even when they are missing.
  const prices = { freightConsignorPer: fixedPriceOf(source) ?? '', driverJmPer, driverLsPer, driverOriginalPer };
  goTo('ForwardingSource', { id, ...prices, freightUnit: freightUnit?.name, title: '修改运价' });
}

/**
 * The text has to be a single string, so callers join its parts with a template first. It is cut
 * off after one line, and `flexShrink` in `styles.text` makes it give way instead of pushing past
 * the edge of the card.
 */
const IconText = ({ icon, children }: { icon: PictureName; children: string }) => (
  <View style={styles.row}>
    <Picture name={icon} size={px2dp(32)} />
    <Text numberOfLines={1} style={styles.text}>
      {children}
    </Text>
  </View>
);

/**
 * Pricing type 1 shows an amount; any other value, including a missing one, shows that the price
 * is agreed by phone. The tax tag belongs to the amount and disappears with it, but the oil card
 * part doesn't depend on the pricing type. Its amount goes through `Number`, so a missing value,
 * an empty string, 0 and '0' all hide it.
 */
const Price = ({ detail }: { detail: CarriedSource }) => (
  <View style={styles.row}>
    {detail.pricingType === 1 ? (
      <>
        <Text style={styles.price}>{`¥${detail.freightConsignorPer ?? ''}/${detail.freightUnit?.name ?? ''}`}</Text>
        {detail.isTax?.name ? (
          <QVTag name={detail.isTax.name} type={detail.isTax.code === 1 ? 'blue' : 'default'} />
        ) : null}
      </>
    ) : (
      <Text style={styles.price}>电话议价</Text>
    )}
    {Number(detail.oilCardAmount) ? (
      <bizComponents.OilFreightRadio type={detail.oilCardAmountType?.code} value={detail.oilCardAmount} />
    ) : null}
  </View>
);

/**
 * A cargo source whose cargo the company transports, with the number of unfinished waybills, and buttons for waybills
 * and prices.
 */
export function CarriageSourceItem({ detail }: { detail: CarriedSource }) {
  const { id, waitWaybillNum, servicefeePayer, freightUnit, driverJmPer, driverLsPer } = detail;
  // A missing status becomes 0, which has no entry, so it shows '-' just like an unknown code.
  // Status 2 gives '未完成' with an orange tag.
  const [state, tagType] = stateTags[detail.status ?? 0] ?? ['-', 'success'];
  // `cur` is 0 for a tap on the card and 1 for the '承运详情' button.
  const openDetails = (cur: 0 | 1) => goTo('SupplySharingSourceAndCarriageDetail', { id, cur, routerFrom: 'Carriage' });
  // `Number` turns missing or empty prices into NaN or 0, and the filter drops those along with
  // real zeros. If `driverJmPer` is '12.5' and `driverLsPer` is '0', one pair remains and a single
  // tag with '加盟车: ¥12.5/' and the unit appears. If no pair remains, the whole row is omitted.
  const driverPrices = [
    ['加盟车', driverJmPer],
    ['临时车', driverLsPer],
  ].filter(([, price]) => Number(price));
  // The price button is spread in from an array of one or no elements, so it comes before the
  // details button and leaves no gap when `canChangePrices` returns false.
  return (
    <Touchable onPress={() => openDetails(0)} style={styles.card}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.company}>
          {detail.enterpriseName}
        </Text>
        <QVTag name={state} type={tagType} size="small" />
      </View>
      <View style={styles.body}>
        {detail.forwardSourceId ? <Text style={styles.ribbon}>已转发货源</Text> : null}
        <View style={styles.row}>
          <Text numberOfLines={1} style={styles.place}>
            {detail.startAddress}
          </Text>
          <Picture name="iconLineRight" size={px2dp(32)} />
          <Text numberOfLines={1} style={styles.place}>
            {detail.endAddress}
          </Text>
          <Text style={styles.unfinishedCount}>
            {'待完成 '}
            <Text style={[styles.count, waitWaybillNum ? styles.nonZeroCount : null]}>{waitWaybillNum}</Text>
            {' 车'}
          </Text>
        </View>
        <IconText icon="iconWaybillNormalGray">{formatCargo(detail)}</IconText>
        <IconText icon="iconTruck02Gray">{`${joinNames(detail.truckLengthNames)} | ${joinNames(detail.truckTypeNames)}`}</IconText>
        <Price detail={detail} />
        <Text style={styles.text}>
          {`服务费:${detail.servicePercentStr || '--'}`}
          <Text style={servicefeePayer?.code === 1 && styles.paidByConsignor}>{formatPayer(servicefeePayer)}</Text>
        </Text>
        {driverPrices.length ? (
          <View style={styles.row}>
            {driverPrices.map(([kind, price]) => (
              <QVTag key={kind} name={`${kind}: ¥${price}/${freightUnit?.name ?? ''}`} type="orange" />
            ))}
          </View>
        ) : null}
        <View style={styles.footer}>
          <Text style={styles.date}>{`承运日期：${detail.createTime ?? ''}`}</Text>
          <CardActions
            actions={[
              ...(canChangePrices(detail)
                ? [{ text: '修改运价', variant: 'soft' as const, onClick: () => openPriceForm(detail) }]
                : []),
              { text: '承运详情', variant: 'main', onClick: () => openDetails(1) },
            ]}
          />
        </View>
      </View>
    </Touchable>
  );
}

const smallTextStyle = { fontSize: px2dp(26), lineHeight: px2dp(36) };
/**
 * The negative margins of `ribbon` cancel the padding of 24 in `body`, so that the ribbon sits in
 * the corner; change them together. `unfinishedCount` is pushed to the right by its automatic
 * margin and doesn't shrink, so long place names are truncated instead. Its radius of 22 is half
 * its line height of 44, which gives it round ends.
 */
const styles = StyleSheet.create({
  card: { ...listCard, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: '#ECF3FB',
  },
  company: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  body: { padding: px2dp(24), gap: px2dp(14) },
  ribbon: {
    alignSelf: 'flex-start',
    marginTop: -px2dp(24),
    marginLeft: -px2dp(24),
    paddingHorizontal: px2dp(20),
    borderBottomRightRadius: px2dp(16),
    overflow: 'hidden',
    backgroundColor: Colors.warning4,
    fontSize: px2dp(22),
    lineHeight: px2dp(42),
    color: Colors.text1,
  },
  row: { flexDirection: 'row', flexWrap: 'nowrap', alignItems: 'center', gap: px2dp(10) },
  place: { flexShrink: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  unfinishedCount: {
    flexShrink: 0,
    marginLeft: 'auto',
    paddingHorizontal: px2dp(16),
    borderRadius: px2dp(22),
    overflow: 'hidden',
    backgroundColor: Colors.fill3,
    fontSize: px2dp(24),
    lineHeight: px2dp(44),
    color: Colors.text4,
  },
  count: { fontWeight: 'bold', color: Colors.text6 },
  nonZeroCount: { color: Colors.danger4 },
  text: { ...smallTextStyle, flexShrink: 1, color: Colors.text4 },
  price: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.danger4 },
  paidByConsignor: { color: Colors.success4 },
  footer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
  date: { flexGrow: 1, fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
});
