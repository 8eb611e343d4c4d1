import type { PictureName } from '@/images';

type State = { text: string; caption: string; icon: PictureName; tag: 'default' | 'blue' };

/** The states of a fuel purchase at one of the platform's stations, keyed by `writeOffStatus`. */
export const writeOffStates: Readonly<Record<number, State | undefined>> = {
  0: { text: '未核销', caption: '未核销金额', icon: 'iconRefundGray', tag: 'default' },
  1: { text: '已核销', caption: '核销金额', icon: 'iconSuccessGreen', tag: 'blue' },
  2: { text: '已退款', caption: '退款金额', icon: 'iconRefundGray', tag: 'default' },
};
