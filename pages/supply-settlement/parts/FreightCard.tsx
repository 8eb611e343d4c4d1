import type { Side, WaybillCost } from '../settlements';

import { TaxTag, WaybillCostCard } from './WaybillCostCard';

type FreightCardProps = { waybill: WaybillCost; side: Side; withTax?: boolean };

/** The freight of a waybill. The title is the company that receives or pays the freight. */
export const FreightCard = ({ waybill, side, withTax }: FreightCardProps) => (
  <WaybillCostCard
    waybill={waybill}
    state={waybill.freightState}
    company={(side === 'Publish' ? waybill.carryEnterpriseName : waybill.consignEnterpriseName) ?? ''}
    other={`服务费：¥${waybill.serviceMoney ?? ''}`}
    label="总运费："
    amount={waybill.freightMoney}
    note={withTax && <TaxTag isTax={waybill.isTax} />}
    withTimes
  />
);
