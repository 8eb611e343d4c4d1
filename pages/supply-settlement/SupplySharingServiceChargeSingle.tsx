import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';

import { BillWaybillsPage } from './parts/BillWaybillsPage';
import { ServiceChargeCard } from './parts/ServiceChargeCard';

/** The waybills of a service-fee bill. */
export const SupplySharingServiceChargeSingle = ({ route }: ScreenProps<'SupplySharingServiceChargeSingle'>) => (
  <BillWaybillsPage
    id={route.params.id}
    {...lists.supply.waybillsOfServiceBill}
    totalTitle="已结算总服务费（元）"
    renderRow={(waybill) => <ServiceChargeCard waybill={waybill} />}
  />
);
