import { dismissDialogs, hotUpdate } from '@/app/host';
import { endProgress, hideOverlay, messageBox, resetTo } from '@/app/navigation';
import { AsyncStorage } from '@/app/storage';

type SessionEvents = {
  /** Nothing of the user may be left. */
  ended: () => unknown;
  /** The platform asks for certification first; `progress` holds the steps. */
  certificationDemanded: (progress: object) => unknown;
};
export const events: SessionEvents = { ended: AsyncStorage.clearUserStorage, certificationDemanded: () => {} };

/** The stores say here what these events mean to them. */
export const onSessionEvents = (handlers: Partial<SessionEvents>) => void Object.assign(events, handlers);

/** Ends a session, for whatever reason; of all pages only the login is left. */
export function logInAnew(routerFrom: 'NeedAround' | 'Error' | 'Setting') {
  events.ended();
  // What the page has opened would lie over the login.
  hideOverlay();
  dismissDialogs();
  endProgress();
  // The pages that are open still show the user's data; no back key may lead to them.
  resetTo('LoginView', { routerFrom });
}

export const expiredText = '您的账号信息已失效，请登录';

/** Tells the user that the platform no longer knows his session, and leads to the next login. */
export const tellExpired = () =>
  messageBox({
    title: '异常警告',
    text: expiredText,
    okText: '确定',
    okFn: () => {
      // After a new start that session is this tab's as well.
      if (AsyncStorage.isSessionReplaced()) return hotUpdate.renewPage();
      logInAnew('Error');
    },
  });
