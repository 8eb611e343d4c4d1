import { useNoSwipeBack } from '@/app/host';
import { goTo, type ScreenProps } from '@/app/navigation';
import { BottomSubmitBar } from '@/common';

import { FreightCard } from './parts/FreightCard';
import { freights, WaybillCostPage } from './parts/WaybillCostPage';
import { useSide } from './settlements';

/**
 * The list of waybills with the freight that a publisher owes or a carrier earns. From here, publishers can go on to
 * pay it.
 */
export function SupplySharingFreightDetailList({ route }: ScreenProps<'SupplySharingFreightDetailList'>) {
  const side = useSide(route.params.routerFrom);
  useNoSwipeBack();
  const settle = () => goTo('SupplySharingFreightSettle', { routerFrom: 'Publish' });
  return (
    <WaybillCostPage
      {...freights}
      side={side}
      renderRow={(waybill) => <FreightCard waybill={waybill} side={side} withTax />}
      footer={side === 'Publish' ? <BottomSubmitBar title="去结算" onSubmit={settle} /> : null}
    />
  );
}
