import { useState } from 'react';

import type { Instalment } from './applications';

type Wish = { quota: string; typed?: string; option?: Instalment };

/** How much somebody wants to borrow, and in which instalments. Another quota begins anew: what he typed may exceed it. */
export function useWish(quota: string) {
  const [kept, setKept] = useState<Wish>({ quota });
  const wish: Wish = kept.quota === quota ? kept : { quota };
  const amount = wish.typed ?? quota;
  return {
    amount,
    option: wish.option,
    changeAmount: (typed: string) => setKept({ ...wish, typed, option: typed === amount ? wish.option : undefined }),
    setOption: (option?: Instalment) => setKept({ ...wish, option }),
  };
}
