import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { toFileIds } from '@/common';

const receiptTypeNames: Record<number, string | undefined> = {
  1: '装货单',
  2: '卸货单',
  3: '提箱单',
  4: '接箱单',
  5: '回箱单',
};

/** Returns the photos of all receipts, each with the kind of receipt and the place where it was taken. */
export const receiptPicturesOf = ({ ticks }: Pick<WaybillDetails, 'ticks'>) =>
  (ticks ?? []).flatMap(({ type, fileUrl, addr = '' }) =>
    toFileIds(fileUrl).map((id) => ({ id, label: receiptTypeNames[type ?? 0] ?? '', addr })),
  );

/** Returns the part of the freight that is paid onto a fuel card. */
export function formatFuelCardShare({ oilCardAmount, oilCardAmountType }: WaybillDetails) {
  if (!Number(oilCardAmount)) return '--';
  return oilCardAmountType?.code === 1 ? `${oilCardAmount}元` : `运费的${oilCardAmount}%`;
}
