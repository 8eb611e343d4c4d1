import type { StyleProp, ViewStyle } from 'react-native';

import type { Side, WaybillCost } from '../settlements';

import { TaxTag, WaybillCostCard } from './WaybillCostCard';

type FreightCardProps = { waybill: WaybillCost; side: Side; style?: StyleProp<ViewStyle> };

/** The freight of a waybill, under the name of the company that gets or pays it. */
export const FreightCard = ({ waybill, side, style }: FreightCardProps) => (
  <WaybillCostCard
    waybill={waybill}
    state={waybill.freightState}
    company={(side === 'Publish' ? waybill.carryEnterpriseName : waybill.consignEnterpriseName) ?? ''}
    other={`服务费：¥${waybill.serviceMoney ?? ''}`}
    label="总运费："
    amount={waybill.freightMoney}
    note={<TaxTag isTax={waybill.isTax} />}
    withTimes
    style={style}
  />
);
