import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { fixedPriceOf } from '@/business/source';
import { bizComponents, CardActions, joinNames, QVTag, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { canChangePrices, cargoOf, type CarriedSource } from '../carriedSource';
import { payerText } from '../sharedWaybill';

const states: Record<number, [name: string, tag: string] | undefined> = {
  1: ['已完成', 'success'],
  2: ['未完成', 'orange'],
};

function openPrices(source: CarriedSource) {
  const { id, freightUnit, driverJmPer, driverLsPer, driverOriginalPer } = source;
  const prices = { freightConsignorPer: fixedPriceOf(source) ?? '', driverJmPer, driverLsPer, driverOriginalPer };
  goTo('ForwardingSource', { id, ...prices, freightUnit: freightUnit?.name, title: '修改运价' });
}

const Line = ({ icon, children }: { icon: PictureName; children: string }) => (
  <View style={styles.line}>
    <Picture name={icon} size={px2dp(32)} />
    <Text numberOfLines={1} style={styles.text}>
      {children}
    </Text>
  </View>
);

const Price = ({ detail }: { detail: CarriedSource }) => (
  <View style={styles.line}>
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
  const [state, tag] = states[detail.status ?? 0] ?? ['-', 'success'];
  const openDetails = (cur: 0 | 1) => goTo('SupplySharingSourceAndCarriageDetail', { id, cur, routerFrom: 'Carriage' });
  const driverPrices = [
    ['加盟车', driverJmPer],
    ['临时车', driverLsPer],
  ].filter(([, price]) => Number(price));
  return (
    <Touchable onPress={() => openDetails(0)} style={styles.card}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.company}>
          {detail.enterpriseName}
        </Text>
        <QVTag name={state} type={tag} size="small" />
      </View>
      <View style={styles.body}>
        {detail.forwardSourceId ? <Text style={styles.ribbon}>已转发货源</Text> : null}
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.place}>
            {detail.startAddress}
          </Text>
          <Picture name="iconLineRight" size={px2dp(32)} />
          <Text numberOfLines={1} style={styles.place}>
            {detail.endAddress}
          </Text>
          <Text style={styles.unfinished}>
            {'待完成 '}
            <Text style={[styles.count, waitWaybillNum ? styles.hasWaybills : null]}>{waitWaybillNum}</Text>
            {' 车'}
          </Text>
        </View>
        <Line icon="iconWaybillNormalGray">{cargoOf(detail)}</Line>
        <Line icon="iconTruck02Gray">{`${joinNames(detail.truckLengthNames)} | ${joinNames(detail.truckTypeNames)}`}</Line>
        <Price detail={detail} />
        <Text style={styles.text}>
          {`服务费:${detail.servicePercentStr || '--'}`}
          <Text style={servicefeePayer?.code === 1 && styles.byConsignor}>{payerText(servicefeePayer)}</Text>
        </Text>
        {driverPrices.length ? (
          <View style={styles.line}>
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
                ? [{ text: '修改运价', variant: 'soft' as const, onClick: () => openPrices(detail) }]
                : []),
              { text: '承运详情', variant: 'main', onClick: () => openDetails(1) },
            ]}
          />
        </View>
      </View>
    </Touchable>
  );
}

const smallText = { fontSize: px2dp(26), lineHeight: px2dp(36) };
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
  line: { flexDirection: 'row', flexWrap: 'nowrap', alignItems: 'center', gap: px2dp(10) },
  place: { flexShrink: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  unfinished: {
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
  hasWaybills: { color: Colors.danger4 },
  text: { ...smallText, flexShrink: 1, color: Colors.text4 },
  price: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.danger4 },
  byConsignor: { color: Colors.success4 },
  footer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
  date: { flexGrow: 1, fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
});
