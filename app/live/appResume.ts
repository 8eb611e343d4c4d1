import { AppState } from 'react-native';

import { config } from '@/app/config';
import { handleNativeEventEmitter, push } from '@/app/host';
import { msg, runInBackground, watchReloadTriggers } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';

const { basicStore, messageCenterStore, socketStore, userStore } = store;

const minuteMs = 60_000;

function refreshMessages() {
  messageCenterStore.loadGroups();
  socketStore.reconnectSocket();
}

/** Reloads everything when the user returns to the app, or when the network is back. */
export function startDataReloads() {
  let leftAt = 0;
  let hadLongAbsence = false;
  const appStateSubscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return void (leftAt ||= Date.now());
    const wasAwayLong = leftAt > 0 && Math.abs(Date.now() - leftAt) > minuteMs;
    leftAt = 0;
    if (config.host) {
      runInBackground(() => {
        basicStore.checkVersion();
        refreshMessages();
        messageCenterStore.setMsgTip();
        if (wasAwayLong) {
          basicStore.getAppVersionOperation();
          userStore.listDepositSourceEnterpriseId();
        }
        // The user also leaves the app briefly to take a photo with the phone's camera. Don't reload their menus,
        // company and certification each time.
        if (wasAwayLong || userStore.mayAwaitEnterprise) userStore.reloadMembership();
      });
      // Other users may have changed something in the meantime.
      markDataOutdated();
      if (wasAwayLong) {
        hadLongAbsence = true;
        // Sent a moment later, so that the page first requests what it needs most, such as a pay code.
        setTimeout(() => msg.emit('app:returned'));
      }
    }
    push.clearAllNotifications();
  });
  const networkSubscription = handleNativeEventEmitter('APP_NET_CONNECT_STATE_CHANGE', ({ isConnect }) => {
    if (isConnect !== '1' || !config.host) return;
    runInBackground(refreshMessages);
    msg.emit('app:changed');
    // After it wakes up, a phone often needs a while to find its network, especially on the road. So the event is sent
    // again when the network is back.
    if (hadLongAbsence) msg.emit('app:returned');
  });
  const unsubscribe = watchReloadTriggers(store.retryFailedRequests);
  return () => {
    appStateSubscription.remove();
    networkSubscription.remove();
    unsubscribe();
  };
}
