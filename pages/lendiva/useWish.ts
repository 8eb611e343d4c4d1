import { useState } from 'react';

import type { Instalment } from './applications';

type Wish = { quota: string; typed?: string; option?: Instalment };

/**
 * The amount and instalments that the user selects. They are reset when the available credit changes, because the typed
 * amount may exceed it.
 */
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
