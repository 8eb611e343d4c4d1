import { closeDismissibleDialogs, hotUpdate } from '@/app/host';
import { endProgress, hideOverlay, resetTo, showMessageBox } from '@/app/navigation';
import { AsyncStorage } from '@/app/storage';

type SessionHandlers = {
  /** Called when a session ends. Must remove all of the user's data. */
  onEnd: () => unknown;
  /** Called when the platform demands certification before it accepts a request. `progress` has the steps. */
  onCertificationRequired: (progress: object) => unknown;
};
export const sessionHandlers: SessionHandlers = {
  onEnd: AsyncStorage.clearUserStorage,
  onCertificationRequired: () => {},
};

/** Lets the stores define what happens on these events. */
export const setSessionHandlers = (handlers: Partial<SessionHandlers>) => void Object.assign(sessionHandlers, handlers);

/** Ends the session, whatever the reason, and leaves only the login page open. */
export function endSessionAndGoToLogin(routerFrom: 'NeedAround' | 'Error' | 'Setting') {
  sessionHandlers.onEnd();
  // Sheets and dialogs that the page has opened would cover the login page.
  hideOverlay();
  closeDismissibleDialogs();
  endProgress();
  // The open pages still show the user's data, so the back button must not lead to them.
  resetTo('LoginView', { routerFrom });
}

export const sessionExpiredText = '您的账号信息已失效，请登录';

/** Tells the user that the session has expired; "确定" leads to the login page. */
export const showSessionExpired = () =>
  showMessageBox({
    title: '异常警告',
    text: sessionExpiredText,
    okText: '确定',
    okFn: () => {
      // Another tab has a new session. After a reload, this tab uses it, too.
      if (AsyncStorage.isSessionReplaced()) return hotUpdate.reloadWebApp();
      endSessionAndGoToLogin('Error');
    },
  });
