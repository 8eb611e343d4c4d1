import { InsuranceApplicationCard } from '@/business/insurance';

import { providerState, type State } from '../states';

export type ProviderRow = {
  applyTransactionNo: string;
  quotationNo?: string;
  plateNumber?: string;
  auditState?: State | null;
  holderType?: { code?: number } | null;
  holderName?: string;
  holderEnterpriseName?: string;
  insuranceType?: { name?: string } | null;
  createTime?: string;
};

type QuotationRowProps = {
  row: ProviderRow;
  isTaking: boolean;
  isRecord: boolean;
  onClick: (row: ProviderRow) => unknown;
};

/** An application in one of the provider's lists. */
export function QuotationRow({ row, isTaking, isRecord, onClick }: QuotationRowProps) {
  const { text, ink } = providerState(row.auditState, isTaking, isRecord);
  const holder = Number(row.holderType?.code) === 1 ? row.holderName : row.holderEnterpriseName;
  return (
    <InsuranceApplicationCard
      createTime={row.createTime}
      state={text}
      stateColor={ink}
      plateNumber={row.plateNumber}
      details={[`投保人：${holder ?? ''}`, `险种类型：${row.insuranceType?.name ?? ''}`]}
      onPress={() => onClick(row)}
    />
  );
}
