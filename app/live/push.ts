import { push, type PushNotification } from '@/app/host';
import { msg, type RouteName, type Task } from '@/app/navigation';
import { store } from '@/app/stores';

/** The pages that can be open before the home page, which then replaces them all. */
const routesBeforeHome: string[] = [
  'Welcome',
  'CommonNetWorkError',
  'GuidePages',
  'LoginView',
  'JoinSelectEntry',
] satisfies RouteName[];
let isHomeOpen = false;
/** The content of a tapped notification whose page has not been opened yet. The tap may have started the app. */
let pendingNotification: PushNotification['extras'];
/** The user whose home page was opened last. Notifications are for this user until another one logs in. */
let homeUserId: string | undefined;
/**
 * Promises that resolve when the running tasks end. A notification opens its page only after that, because the tasks
 * may still open and close pages.
 */
const runningTaskPromises = new Set<Promise<unknown>>();

function openPendingNotification() {
  if (!isHomeOpen || runningTaskPromises.size || !pendingNotification) return;
  store.messageCenterStore.goTo(pendingNotification);
  pendingNotification = undefined;
}

function handleHomeOpened() {
  const { userId } = store.userStore.userBaseInfo;
  if (homeUserId && homeUserId !== userId) pendingNotification = undefined;
  // If nobody is logged in, there is no `userId`. In that case, keep the previous user, so that a notification for them
  // does not open for the next user who logs in.
  homeUserId = userId ?? homeUserId;
}

function trackTask({ endPromise }: Task) {
  runningTaskPromises.add(endPromise);
  const onFinished = () => {
    runningTaskPromises.delete(endPromise);
    openPendingNotification();
  };
  endPromise.then(onFinished);
}

function handleNotification({ notificationEventType, extras }: PushNotification) {
  if (!extras) return;
  const { messageCenterStore } = store;
  if (notificationEventType === 'notificationOpened') {
    pendingNotification = extras;
    openPendingNotification();
  }
  if (notificationEventType === 'notificationArrived' && extras.voiceContent) messageCenterStore.onMessage();
}

/** Keeps the push service off until the user has agreed to it. Then starts it, once per run of the app. */
export function startPushAfterConsent() {
  push.setAuth(false);
  // After some changes to the phone's settings, such as the display size, Android recreates the app's window. The app
  // is then back at its launch page, but its JavaScript keeps running.
  isHomeOpen = false;
  // If the photo library was open, the phone no longer reports what the user chose there, so the task that waits for it
  // never ends.
  runningTaskPromises.clear();
  const onConsent = () => {
    msg.off('initJpush', onConsent);
    push.setAuth(true);
    push.init();
    push.on('notification', handleNotification);
  };
  return msg.listen({
    'app:taskStarted': trackTask,
    'router: reset'({ routeName }) {
      isHomeOpen = !routesBeforeHome.includes(routeName);
      if (isHomeOpen) handleHomeOpened();
      openPendingNotification();
    },
    initJpush: onConsent,
  });
}
