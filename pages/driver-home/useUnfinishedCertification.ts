import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';

import { useLatest } from '@/app/host';
import { store } from '@/app/stores';

/** Reminds a driver, once while his home exists, that he has joined an enterprise and has yet to be certified there. */
export function useUnfinishedCertification() {
  const navigation = useContext(NavigationContext);
  const isLoaded = useRef(false);
  const isDone = useRef(false);
  const [isReminding, setIsReminding] = useState(false);

  function remind() {
    isLoaded.current = true;
    const { applyEnterpriseStatus: status, enterpriseInfo } = store.userStore;
    // The question lies over the whole window; who has moved on in the meantime is left alone.
    if (isDone.current || navigation?.isFocused() === false) return;
    const isUnfinished = status && status !== 1 && status !== 3;
    // Who has joined none yet is still to be reminded when he comes back from joining one.
    if (!isUnfinished || !enterpriseInfo.entName) return;
    isDone.current = true;
    setIsReminding(true);
  }

  // A message that arrives as the home loads asks anew, and the answer may come only afterwards, as may his enterprise.
  const { applyEnterpriseStatus, enterpriseInfo } = store.userStore;
  const latest = useLatest(remind);
  useEffect(() => {
    if (isLoaded.current) latest.current();
  }, [applyEnterpriseStatus, enterpriseInfo.entName, latest]);

  function answer(choice: 2 | 3) {
    setIsReminding(false);
    if (choice === 2) return store.authorityStore.goToGlobalErrorCode('driver');
  }
  return { isReminding, remind, answer };
}
