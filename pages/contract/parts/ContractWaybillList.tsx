/*
 * Shows the waybills of one contract in a list configured by a shared source.
 */
import { QVListView, useUnits } from '@/common';

import { ContractWaybillItem, waybillListSource } from './WaybillItems';

/** The waybills of a contract. */
export function ContractWaybillList({ contractId }: { contractId: string }) {
  // Passed as `extraData` so that rows can render again when the units change.
  const { units } = useUnits();
  return (
    <QVListView
      {...waybillListSource}
      params={{ contractId }}
      extraData={units}
      renderRow={(detail) => <ContractWaybillItem detail={detail} />}
      emptyText="该合同还没有运单"
    />
  );
}
