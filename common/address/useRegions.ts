import { useEffect, useState } from 'react';

import { addressApi } from './addressApi';
import type { Region } from './levels';

/**
 * Caches the regions: they do not change while the app runs, and going back a level should not wait for the network.
 */
const known = new Map<string, readonly Region[]>();

/** Loads the regions within the given one, or the provinces if `parentCode` is empty. */
export function useRegions(parentCode: string, yn: boolean) {
  const method = yn ? 'getAddressListNew02' : 'getAddressListNew';
  const key = `${method} ${parentCode}`;
  const [answer, setAnswer] = useState<{ key: string; failed: boolean }>();
  const [tries, setTries] = useState(0);

  useEffect(() => {
    if (known.has(key)) return;
    let isWanted = true;
    void addressApi[method]({ parentCode }).then((reply: unknown) => {
      const isList = Array.isArray(reply);
      if (isList) known.set(key, reply as Region[]);
      if (isWanted) setAnswer({ key, failed: !isList });
    });
    return () => {
      isWanted = false;
    };
  }, [key, method, parentCode, tries]);

  function retry() {
    setAnswer(undefined);
    setTries(tries + 1);
  }
  return { regions: known.get(key), failed: answer?.key === key && answer.failed, retry };
}
