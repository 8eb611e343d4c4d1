import type { ScreenProps } from '@/app/navigation';

import { ServiceChargeCard } from './parts/ServiceChargeCard';
import { serviceChargeListProps, WaybillCostPage } from './parts/WaybillCostPage';
import { useCompanyRole } from './settlements';

/** The platform's service fee for each waybill of a publisher or carrier. */
export const SupplySharingServiceChargeDetailList = ({
  route,
}: ScreenProps<'SupplySharingServiceChargeDetailList'>) => (
  <WaybillCostPage
    {...serviceChargeListProps}
    companyRole={useCompanyRole(route.params.routerFrom)}
    renderRow={(waybill) => <ServiceChargeCard waybill={waybill} />}
  />
);
