import type { ScreenProps } from '@/app/navigation';

import { ServiceChargeCard } from './parts/ServiceChargeCard';
import { WaybillCostPage } from './parts/WaybillCostPage';
import { useSide } from './settlements';

/** The platform's fee for every waybill of one side. */
export const SupplySharingServiceChargeDetailList = ({
  route,
}: ScreenProps<'SupplySharingServiceChargeDetailList'>) => (
  <WaybillCostPage
    side={useSide(route.params.routerFrom)}
    url="supply-app-api/api/v1/legal/contractOrder/queryWaybillService"
    stateField="serviceState"
    title="总服务费（元）"
    totalOf={({ totalService }) => totalService}
    renderRow={(waybill) => <ServiceChargeCard waybill={waybill} />}
  />
);
