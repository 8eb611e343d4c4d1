import { useNoSwipeBack } from '@/app/host';
import { goTo, type ScreenProps } from '@/app/navigation';
import { BottomSubmitBar } from '@/common';

import { FreightCard } from './parts/FreightCard';
import { freightListProps, WaybillCostPage } from './parts/WaybillCostPage';
import { useCompanyRole } from './settlements';

/**
 * The list of waybills with the freight that a publisher owes or a carrier earns. From here, publishers can go on to
 * pay it.
 */
export function SupplySharingFreightDetailList({ route }: ScreenProps<'SupplySharingFreightDetailList'>) {
  const companyRole = useCompanyRole(route.params.routerFrom);
  useNoSwipeBack();
  const openSettlePage = () => goTo('SupplySharingFreightSettle', { routerFrom: 'Publish' });
  return (
    <WaybillCostPage
      {...freightListProps}
      companyRole={companyRole}
      renderRow={(waybill) => <FreightCard waybill={waybill} companyRole={companyRole} showsTax />}
      footer={companyRole === 'Publish' ? <BottomSubmitBar title="去结算" onSubmit={openSettlePage} /> : null}
    />
  );
}
