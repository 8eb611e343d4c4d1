import { useEffect, useState } from 'react';

import { addressApi } from './addressApi';
import type { Region } from './levels';

/**
 * Caches the regions: they do not change while the app runs, and going back a level should not wait for the network.
 */
const cachedRegions = new Map<string, readonly Region[]>();

/** Loads the regions within the given one, or the provinces if `parentCode` is empty. */
export function useRegions(parentCode: string, yn: boolean) {
  const method = yn ? 'getAddressListNew02' : 'getAddressListNew';
  const key = `${method} ${parentCode}`;
  const [result, setResult] = useState<{ key: string; failed: boolean }>();
  const [retryCount, setRetryCount] = useState(0);

  useEffect(() => {
    if (cachedRegions.has(key)) return;
    let isCurrent = true;
    void addressApi[method]({ parentCode }).then((reply) => {
      const isList = Array.isArray(reply);
      if (isList) cachedRegions.set(key, reply);
      if (isCurrent) setResult({ key, failed: !isList });
    });
    return () => {
      isCurrent = false;
    };
  }, [key, method, parentCode, retryCount]);

  function retry() {
    setResult(undefined);
    setRetryCount(retryCount + 1);
  }
  return { regions: cachedRegions.get(key), failed: result?.key === key && result.failed, retry };
}
