import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';

import { useLatest } from '@/app/host';
import { store } from '@/app/stores';

/**
 * Reminds drivers to finish their certification at the company they have joined. The reminder is shown only once while
 * the home page is mounted.
 */
export function useUnfinishedCertification() {
  const navigation = useContext(NavigationContext);
  const isLoaded = useRef(false);
  const isDone = useRef(false);
  const [isReminding, setIsReminding] = useState(false);

  function remind() {
    isLoaded.current = true;
    const { applyEnterpriseStatus: status, enterpriseInfo } = store.userStore;
    // The dialog covers the whole window, so it must not open if the driver has moved on to another page.
    if (isDone.current || navigation?.isFocused() === false) return;
    const isUnfinished = status && status !== 1 && status !== 3;
    // A driver without a company does not count as reminded: they still need the reminder after joining one.
    if (!isUnfinished || !enterpriseInfo.entName) return;
    isDone.current = true;
    setIsReminding(true);
  }

  // The certification state and the company's data can arrive after the home page has loaded.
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
