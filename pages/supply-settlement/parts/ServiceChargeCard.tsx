/*
 * Puts the service fee of a waybill on the card as the main amount, with the freight beside it.
 * `??` only skips missing fields: a `serviceMoney` of 0 shows as ¥0, and `serviceCost` is used
 * only if `serviceMoney` is absent.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import type { WaybillCost } from '../settlements';

import { WaybillCostCard } from './WaybillCostCard';

/** The service fee of a waybill. Bills use different field names for the amounts. */
export const ServiceChargeCard = ({ waybill }: { waybill: WaybillCost }) => (
  <WaybillCostCard
    waybill={waybill}
    state={waybill.serviceState ?? waybill.state?.code}
    secondaryText={`总运费:¥${waybill.freightMoney ?? waybill.amount ?? ''}`}
    label="服务费:"
    amount={waybill.serviceMoney ?? waybill.serviceCost}
    note={<Text style={styles.note}>{`（服务费:${waybill.servicePercentStr || '--'}）`}</Text>}
    showsTimes
  />
);

const styles = StyleSheet.create({ note: { fontSize: px2dp(24), lineHeight: px2dp(44), color: Colors.text3 } });
