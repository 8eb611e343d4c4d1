/*
 * Renders two variants of the waybill card from one set of shared props. Both variants spread the
 * result of `toCardProps` first and set their own props after it, so a later prop replaces a
 * shared one, as `waybill` does in the contract variant. The shared part also opens the detail
 * page when a card is tapped.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import {
  type DispatcherWaybill,
  getAllWaybillActions,
  type Waybill,
  WaybillCard,
  waybillStateCodes,
} from '@/business/waybill';
import { hasAmount, QVTag, Text, unitNameOf } from '@/common';

/**
 * `keyProps` comes after the spread, so it wins over a value in the list definition.
 */
export const waybillListSource = {
  ...lists.supply.pageWayBillAndStatisticsAll,
  keyProps: 'transportId',
} as const;

const openDetail = (row: Waybill) =>
  goTo('TrandsportOrderDetail', {
    transportId: row.transportId,
    routerFrom: 'TransportOrderMain',
    isRecord: true,
    row,
  });

/**
 * `satisfies` checks the object against the card's props but keeps its own narrower type for the
 * spreads below.
 */
const toCardProps = (detail: DispatcherWaybill) => {
  // A price of 85 with a unit named 吨 gives "85元/吨". If `hasAmount` rejects the price, the text is
  // "-元/吨".
  const { freightConsignorPer: price, freightUnit } = detail;
  return {
    waybill: detail,
    driverMobile: detail.driverMobile,
    price: `${hasAmount(price) ? price : '-'}元/${unitNameOf(freightUnit)}`,
    // This closes over the original `detail`, so the detail page gets the unchanged row even where
    // the card displays a modified copy.
    onClick: () => openDetail(detail),
    style: styles.card,
  } satisfies ComponentProps<typeof WaybillCard>;
};

/** A waybill that is counted in a customer's shipment statistics. */
export const TransportOrderItem = ({ detail }: { detail: DispatcherWaybill }) => (
  <WaybillCard
    {...toCardProps(detail)}
    company={detail.enterpriseName}
    stateName={codeOf(detail.status) === waybillStateCodes.inTransit ? '在途中' : undefined}
    afterPlate={detail.driverName}
    hidesPaymentDetails
    problem={detail.receiptState?.code === 3 ? '回单拒绝' : undefined}
    actions={[
      { text: '详情', variant: 'soft', onClick: () => openDetail(detail) },
      { text: '运单轨迹', ...getAllWaybillActions(detail, 'TransportOrderMain').运单轨迹 },
    ]}
  />
);

/** A waybill of a contract. */
export const ContractWaybillItem = ({ detail }: { detail: DispatcherWaybill }) => (
  <WaybillCard
    {...toCardProps(detail)}
    waybill={{ ...detail, pricingType: undefined, totalFeightFee: detail.freightAmount ?? detail.totalFeightFee }}
    afterPlate={
      <View style={styles.driver}>
        <QVTag name={detail.carCooperationType === 1 ? '自营' : '加盟'} type="blue" />
        <Text numberOfLines={1} style={styles.name}>
          {detail.driverName}
        </Text>
      </View>
    }
    isTaxed={detail.isTax ? detail.isTax.code === 1 : undefined}
  />
);

const styles = StyleSheet.create({
  card: { marginHorizontal: px2dp(24), marginTop: px2dp(20) },
  driver: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  name: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
