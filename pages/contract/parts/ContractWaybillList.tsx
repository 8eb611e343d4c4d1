import { QVListView, useUnits } from '@/common';

import { ContractWaybillItem, type SalesmanWaybill, waybillListSource } from './WaybillItems';

/** The waybills of a contract. */
export function ContractWaybillList({ contractId }: { contractId: string }) {
  const { units } = useUnits();
  return (
    <QVListView
      {...waybillListSource}
      params={{ contractId }}
      extraData={units}
      renderRow={(detail: SalesmanWaybill) => <ContractWaybillItem detail={detail} />}
      emptyText="该合同还没有运单"
    />
  );
}
