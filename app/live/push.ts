import { push, type PushNotification } from '@/app/host';
import { type Held, msg, type RouteName } from '@/app/navigation';
import { store } from '@/app/stores';

/** Where the app stands before it opens a home, which takes the place of all pages. */
const beforeHome: string[] = [
  'Welcome',
  'CommonNetWorkError',
  'GuidePages',
  'LoginView',
  'JoinSelectEntry',
] satisfies RouteName[];
let isAtHome = false;
/** What the notification is about that was tapped before: it may have started the app. */
let waiting: PushNotification['extras'];
/** Whose home was opened last: until another one logs in, notifications are for him. */
let user: string | undefined;
/** The presses that run: a notification opens only after them, for they still open and close pages. */
const presses = new Set<Held['work']>();

function openWaiting() {
  if (!isAtHome || presses.size || !waiting) return;
  store.messageCenterStore.goTo(waiting);
  waiting = undefined;
}

function comeHome() {
  const { userId } = store.userStore.userBaseInfo;
  if (user && user !== userId) waiting = undefined;
  // Who looks around without a login comes in between.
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

/** Keeps the push service quiet until the user has agreed to it, then starts it, once in a run. */
export function startPush() {
  push.setAuth(false);
  // A phone that gets another size of text, say, has the app begin at its launch screen without a new run.
  isAtHome = false;
  // It does not tell any more what was chosen in the album that was open.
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
