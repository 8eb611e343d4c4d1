import { AppState } from 'react-native';

import { config } from '@/app/config';
import { handleNativeEventEmitter, push } from '@/app/host';
import { msg } from '@/app/navigation';
import { noteChange } from '@/app/request';
import { store } from '@/app/stores';

function refreshMessages() {
  store.messageCenterStore.getMessageGroup();
  store.messageCenterStore.listTodoGroup();
  store.socketStore.reconnectSocket();
}

/** Brings everything up to date when the user comes back to the app, or the network to the phone. */
export function watchReturns() {
  const app = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    if (config.host) {
      store.basicStore.checkVersion();
      refreshMessages();
      store.messageCenterStore.setMsgTip();
      // Others have gone on working meanwhile.
      noteChange();
    }
    push.clearAllNotifications();
  });
  const network = handleNativeEventEmitter('APP_NET_CONNECT_STATE_CHANGE', ({ isConnect }) => {
    if (isConnect !== '1' || !config.host) return;
    refreshMessages();
    msg.emit('app:changed');
  });
  return () => {
    app.remove();
    network.remove();
  };
}
