import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';

import { BillWaybillsPage } from './parts/BillWaybillsPage';
import { TaxTag, WaybillCostCard } from './parts/WaybillCostCard';

/** The waybills of a freight bill. */
export const SupplySharingFreightSettleSingle = ({ route }: ScreenProps<'SupplySharingFreightSettleSingle'>) => (
  <BillWaybillsPage
    id={route.params.id}
    {...lists.supply.waybillsOfFreightBill}
    totalTitle="已结算总运费（元）"
    renderRow={(waybill) => (
      <WaybillCostCard
        waybill={waybill}
        state={waybill.state?.code}
        secondaryText={`服务费：¥${waybill.serviceCost ?? ''}`}
        label="总运费："
        amount={waybill.amount}
        note={<TaxTag isTax={waybill.isTax} />}
      />
    )}
  />
);
