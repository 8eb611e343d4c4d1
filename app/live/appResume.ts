import { AppState } from 'react-native';

import { config } from '@/app/config';
import { handleNativeEventEmitter, push } from '@/app/host';
import { afterChanges, msg, quietly } from '@/app/navigation';
import { noteChange } from '@/app/request';
import { store } from '@/app/stores';

const { basicStore, messageCenterStore, socketStore, userStore } = store;

const minute = 60_000;

function refreshMessages() {
  messageCenterStore.loadGroups();
  socketStore.reconnectSocket();
}

/** Brings everything up to date when the user comes back to the app, or the network to the phone. */
export function watchAppResume() {
  let leftAt = 0;
  let hasReturned = false;
  const app = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return void (leftAt ||= Date.now());
    const wasAway = leftAt > 0 && Math.abs(Date.now() - leftAt) > minute;
    leftAt = 0;
    if (config.host) {
      quietly(() => {
        basicStore.checkVersion();
        refreshMessages();
        messageCenterStore.setMsgTip();
        if (wasAway) {
          basicStore.getAppVersionOperation();
          userStore.listDepositSourceEnterpriseId();
        }
        // Not after each photo: a phone's camera stands in front of the app.
        if (wasAway || userStore.awaitsEnterprise) userStore.renewStanding();
      });
      // Others have gone on working meanwhile.
      noteChange();
      if (wasAway) {
        hasReturned = true;
        // What the page needs first, such as a pay code, goes first.
        setTimeout(() => msg.emit('app:returned'));
      }
    }
    push.clearAllNotifications();
  });
  const network = handleNativeEventEmitter('APP_NET_CONNECT_STATE_CHANGE', ({ isConnect }) => {
    if (isConnect !== '1' || !config.host) return;
    quietly(refreshMessages);
    msg.emit('app:changed');
    // A phone that was woken up often finds its network only later, and on the road much later.
    if (hasReturned) msg.emit('app:returned');
  });
  const answers = afterChanges(store.askAgain);
  return () => {
    app.remove();
    network.remove();
    answers();
  };
}
