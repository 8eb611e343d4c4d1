/*
 * Maps one record to the shared application card, and passes the whole record back when the card
 * is pressed. Missing names become empty strings, so that "undefined" never appears after a label.
 */
import { InsuranceApplicationCard } from '@/business/insurance';

import type { QuotationRecord } from '../apiTypes';
import { policyholderOf } from '../quotation';
import { providerStateBadgeOf } from '../states';

type QuotationRowProps = {
  row: QuotationRecord;
  isPolicyView: boolean;
  isInHistory: boolean;
  onClick: (row: QuotationRecord) => unknown;
};

/** An application in one of the provider's lists. */
export function QuotationRow({ row, isPolicyView, isInHistory, onClick }: QuotationRowProps) {
  // In the policy list a confirmed record reads "待投保", but in the history it shows its own state
  // name.
  const { text, color } = providerStateBadgeOf(row.auditState, isPolicyView, isInHistory);
  return (
    <InsuranceApplicationCard
      createTime={row.createTime}
      state={text}
      stateColor={color}
      plateNumber={row.plateNumber}
      details={[`投保人：${policyholderOf(row) ?? ''}`, `险种类型：${row.insuranceType?.name ?? ''}`]}
      onPress={() => onClick(row)}
    />
  );
}
