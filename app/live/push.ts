import { push, type PushNotification } from '@/app/host';
import { msg, type RouteName, type Task } from '@/app/navigation';
import { store } from '@/app/stores';

/** The pages that can be open before the home page, which then replaces them all. */
const beforeHome: string[] = [
  'Welcome',
  'CommonNetWorkError',
  'GuidePages',
  'LoginView',
  'JoinSelectEntry',
] satisfies RouteName[];
let isAtHome = false;
/** The content of a tapped notification whose page has not been opened yet. The tap may have started the app. */
let waiting: PushNotification['extras'];
/** The user whose home page was opened last. Notifications are for this user until another one logs in. */
let user: string | undefined;
/**
 * The tasks that are running. A notification opens its page only after they have ended, because they may still open and
 * close pages.
 */
const presses = new Set<Task['finished']>();

function openWaiting() {
  if (!isAtHome || presses.size || !waiting) return;
  store.messageCenterStore.goTo(waiting);
  waiting = undefined;
}

function comeHome() {
  const { userId } = store.userStore.userBaseInfo;
  if (user && user !== userId) waiting = undefined;
  // If nobody is logged in, there is no `userId`. In that case, keep the previous user, so that a notification for them
  // does not open for the next user who logs in.
  user = userId ?? user;
}

function waitFor({ finished }: Task) {
  presses.add(finished);
  const end = () => {
    presses.delete(finished);
    openWaiting();
  };
  finished.then(end);
}

function handle({ notificationEventType, extras }: PushNotification) {
  if (!extras) return;
  const { messageCenterStore } = store;
  if (notificationEventType === 'notificationOpened') {
    waiting = extras;
    openWaiting();
  }
  if (notificationEventType === 'notificationArrived' && extras.voiceContent) messageCenterStore.onMessage();
}

/** Keeps the push service off until the user has agreed to it. Then starts it, once per run of the app. */
export function startPush() {
  push.setAuth(false);
  // After some changes to the phone's settings, such as the display size, Android recreates the app's window. The app
  // is then back at its launch page, but its JavaScript keeps running.
  isAtHome = false;
  // If the photo library was open, the phone no longer reports what the user chose there, so the task that waits for it
  // never ends.
  presses.clear();
  const agreed = () => {
    msg.off('initJpush', agreed);
    push.setAuth(true);
    push.init();
    push.on('notification', handle);
  };
  return msg.listen({
    'app:hold': waitFor,
    'router: reset'({ routeName }) {
      isAtHome = !beforeHome.includes(routeName);
      if (isAtHome) comeHome();
      openWaiting();
    },
    initJpush: agreed,
  });
}
