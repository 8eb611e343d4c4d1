import type { ScreenProps } from '@/app/navigation';

import { ServiceChargeCard } from './parts/ServiceChargeCard';
import { serviceCharges, WaybillCostPage } from './parts/WaybillCostPage';
import { useSide } from './settlements';

/** The platform's service fee for each waybill of a publisher or carrier. */
export const SupplySharingServiceChargeDetailList = ({
  route,
}: ScreenProps<'SupplySharingServiceChargeDetailList'>) => (
  <WaybillCostPage
    {...serviceCharges}
    side={useSide(route.params.routerFrom)}
    renderRow={(waybill) => <ServiceChargeCard waybill={waybill} />}
  />
);
