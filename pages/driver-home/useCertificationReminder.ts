import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';

import { useLatest } from '@/app/host';
import { store } from '@/app/stores';

/**
 * Reminds drivers to finish their certification at the company they have joined. The reminder is shown only once while
 * the home page is mounted.
 */
export function useCertificationReminder() {
  const navigation = useContext(NavigationContext);
  const hasLoadedRef = useRef(false);
  const wasReminderShownRef = useRef(false);
  const [isReminderVisible, setIsReminderVisible] = useState(false);

  function showReminderIfNeeded() {
    hasLoadedRef.current = true;
    const { applyEnterpriseStatus: status, enterpriseInfo } = store.userStore;
    // The dialog covers the whole window, so it must not open if the driver has moved on to another page.
    if (wasReminderShownRef.current || navigation?.isFocused() === false) return;
    const isUnfinished = status && status !== 1 && status !== 3;
    // A driver without a company does not count as reminded: they still need the reminder after joining one.
    if (!isUnfinished || !enterpriseInfo.entName) return;
    wasReminderShownRef.current = true;
    setIsReminderVisible(true);
  }

  // The certification state and the company's data can arrive after the home page has loaded.
  const { applyEnterpriseStatus, enterpriseInfo } = store.userStore;
  const showReminderRef = useLatest(showReminderIfNeeded);
  useEffect(() => {
    if (hasLoadedRef.current) showReminderRef.current();
  }, [applyEnterpriseStatus, enterpriseInfo.entName, showReminderRef]);

  function handleChoice(choice: 2 | 3) {
    setIsReminderVisible(false);
    if (choice === 2) return store.authorityStore.goToGlobalErrorCode('driver');
  }
  return { isReminderVisible, showReminderIfNeeded, handleChoice };
}
