/*
 * Shows which contract and cargo source are linked to an order, with the ways to link and unlink
 * them. It holds no state: opening the contract list and both removals are left to the parent's
 * callbacks, while a logistics contract or a source is chosen on a page opened with `goTo`.
 */
import { goTo } from '@/app/navigation';
import type { TransportOrder } from '@/business/freight';
import { FormSelect } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import { formRowProps } from './formRowProps';

type LinkedRecordsSectionProps = {
  order: TransportOrder;
  onOpenContracts: () => unknown;
  onRemoveContract: () => unknown;
  onRemoveSource: () => unknown;
};

/** The fields for the contract and the cargo source of the order. Each of them fills in most of the form. */
export function LinkedRecordsSection({ order, ...props }: LinkedRecordsSectionProps) {
  // `contractNo` decides whether a contract counts as linked. It brings the clear button and hides
  // the row for logistics contracts, even though `contractName` is preferred for display.
  const { contractNo, contractName, sourceCode } = order;
  return (
    <>
      <FormSelect
        {...formRowProps}
        label="关联合同"
        selected={{ value: contractName || contractNo }}
        onPress={() => props.onOpenContracts()}
        renderRight={contractNo ? () => <ClearButton label="清除合同" onClear={props.onRemoveContract} /> : undefined}
      />
      {contractNo ? null : (
        <FormSelect
          {...formRowProps}
          label="物流合同"
          placeholder="线下签订的，按编号选择"
          onPress={() => goTo('AssociatedContract')}
        />
      )}
      <FormSelect
        {...formRowProps}
        label="关联货源"
        selected={{ value: sourceCode }}
        onPress={() => goTo('AssociatedSource', {})}
        renderRight={sourceCode ? () => <ClearButton label="清除货源" onClear={props.onRemoveSource} /> : undefined}
      />
    </>
  );
}
