import { push, type PushNotification } from '@/app/host';
import { type Held, msg, type RouteName } from '@/app/navigation';
import { store } from '@/app/stores';

/** The pages that are shown before a home page. The home page then replaces all other pages. */
const beforeHome: string[] = [
  'Welcome',
  'CommonNetWorkError',
  'GuidePages',
  'LoginView',
  'JoinSelectEntry',
] satisfies RouteName[];
let isAtHome = false;
/**
 * The subject of a notification that the user has tapped and that has not been opened yet. It may have started the app.
 */
let waiting: PushNotification['extras'];
/** The user whose home page was opened last. Notifications are for this user until another one logs in. */
let user: string | undefined;
/**
 * The tasks that are running. A notification opens only when they have ended, because they still open and close pages.
 */
const presses = new Set<Held['work']>();

function openWaiting() {
  if (!isAtHome || presses.size || !waiting) return;
  store.messageCenterStore.goTo(waiting);
  waiting = undefined;
}

function comeHome() {
  const { userId } = store.userStore.userBaseInfo;
  if (user && user !== userId) waiting = undefined;
  // In between, somebody may use the app without a login.
  user = userId ?? user;
}

function waitFor({ work }: Held) {
  presses.add(work);
  const end = () => {
    presses.delete(work);
    openWaiting();
  };
  work.then(end);
}

function handle({ notificationEventType, extras }: PushNotification) {
  if (!extras) return;
  const { messageCenterStore } = store;
  if (notificationEventType === 'notificationOpened') {
    waiting = extras;
    openWaiting();
  }
  if (notificationEventType === 'notificationArrived' && extras.voiceContent) messageCenterStore.messageArrived();
}

/** Keeps the push service off until the user has agreed to it. Then starts it, once per run of the app. */
export function startPush() {
  push.setAuth(false);
  // Some changes of the phone's settings, such as the display size, bring the app back to its launch page, but its
  // JavaScript keeps running.
  isAtHome = false;
  // The phone then no longer reports what was chosen in an album that was open, so tasks that wait for it never end.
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
