import { tip } from '@/app/navigation';

type WriteOff<Order> = (text: string, order: Order) => unknown;

/** What a scanned code does for a station that writes something off; the oil and repair areas put theirs here. */
export const writeOffs: { oil: WriteOff<unknown>; repair: WriteOff<string> } = {
  oil: () => tip('当前版本暂不支持该功能'),
  repair: () => tip('当前版本暂不支持该功能'),
};
