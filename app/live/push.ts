import { push, type PushNotification } from '@/app/host';
import { msg } from '@/app/navigation';
import { store } from '@/app/stores';

function handle({ notificationEventType, extras }: PushNotification) {
  if (!extras) return;
  const { messageCenterStore } = store;
  if (notificationEventType === 'notificationOpened') messageCenterStore.goTo(extras);
  if (notificationEventType === 'notificationArrived' && extras.voiceContent) {
    messageCenterStore.getMessageGroup();
    messageCenterStore.listTodoGroup();
  }
}

/** Keeps the push service quiet until the user has agreed to it, then starts it, once in a run. */
export function startPush() {
  push.setAuth(false);
  const agreed = () => {
    msg.off('initJpush', agreed);
    push.setAuth(true);
    push.init();
    push.on('notification', handle);
  };
  msg.on('initJpush', agreed);
}
