import type { CompanyRole, WaybillCost } from '../settlements';

import { TaxTag, WaybillCostCard } from './WaybillCostCard';

type FreightCardProps = { waybill: WaybillCost; companyRole: CompanyRole; showsTax?: boolean };

/** The freight of a waybill. The title is the company that receives or pays the freight. */
export const FreightCard = ({ waybill, companyRole, showsTax }: FreightCardProps) => (
  <WaybillCostCard
    waybill={waybill}
    state={waybill.freightState}
    company={(companyRole === 'Publish' ? waybill.carryEnterpriseName : waybill.consignEnterpriseName) ?? ''}
    secondaryText={`服务费：¥${waybill.serviceMoney ?? ''}`}
    label="总运费："
    amount={waybill.freightMoney}
    note={showsTax && <TaxTag isTax={waybill.isTax} />}
    showsTimes
  />
);
