import { configure, runInAction } from 'mobx';

import { api } from '@/app/api';
import type { AcceptedAgreement } from '@/app/api/apiTypes';
import { RNCookieManagerIOS } from '@/app/host';
import { closeMessageBox, endProgress, msg, runDetached, tip } from '@/app/navigation';
import { setSessionHandlers } from '@/app/request';
import { AsyncStorage, sessionKeys } from '@/app/storage';

import { AuthorityStore } from './AuthorityStore';
import { BasicStore } from './BasicStore';
import { lendivaStore } from './lendivaStore';
import { MessageCenterStore } from './MessageCenterStore';
import { openUnseenPayment } from './payments';
import { RequestTracker, requestWithRetry } from './RequestTracker';
import { SocketStore } from './SocketStore';
import { UserStore } from './UserStore';

// Stores change only in their own methods. MobX must not enforce this: it would treat the code after an `await` as
// being outside of the method.
configure({ enforceActions: 'never' });

/**
 * All state that outlives a page. These functions handle the stages of a session:
 *
 *     start    `restoreSession` restores what the phone has stored, `initStore` loads the rest from the platform
 *     login    `finishLogin`
 *     choice   `goToRoleApp` and `switchEnterprise` of the user store: the user's identity and company
 *     change   `loadIdentityData`, after each of the above
 *     end      `endSession`, called by app/request/session.ts: removes all of the user's data
 */
export class RootStore {
  readonly requestTracker = new RequestTracker();
  readonly authorityStore = new AuthorityStore(this);
  readonly basicStore = new BasicStore(this);
  readonly userStore = new UserStore(this);
  readonly messageCenterStore = new MessageCenterStore(this);
  readonly socketStore = new SocketStore(this);
  readonly lendivaStore = lendivaStore;

  /** The user, identity and company whose messages are loaded. */
  private loadedIdentity = '';

  constructor() {
    setSessionHandlers({
      onEnd: this.endSession,
      onCertificationRequired: this.userStore.setGlobalCertiProcess,
    });
  }

  /**
   * Restores the session that the phone has stored. Returns whether the home page can open, which needs a login and a
   * role.
   */
  restoreSession = async () => {
    const storedEntries = await AsyncStorage.multiGetItem(Object.values(sessionKeys));
    if (!storedEntries) return false;
    const { userStore, authorityStore } = this;
    // Don't use the setters, because they also write to the phone's storage. If the phone can't read the token this
    // time, it must not be lost for good.
    runInAction(() => {
      for (const [field, name] of Object.entries(sessionKeys)) {
        const targetStore = field in userStore ? userStore : authorityStore;
        if (storedEntries[name]) Object.assign(targetStore, { [field]: storedEntries[name] });
      }
    });
    // A token without a user means that the app was closed during a login. The token is removed.
    if (storedEntries[sessionKeys.tokenId] && !storedEntries[sessionKeys.userBaseInfo]) userStore.setTokenId();
    return Boolean(storedEntries[sessionKeys.tokenId] && storedEntries[sessionKeys.role]);
  };

  /** Loads what the app needs from the start. */
  initStore = () => {
    const { basicStore, userStore } = this;
    basicStore.getSystemInfo();
    basicStore.getCustomService();
    basicStore.getQvyhHotline();
    basicStore.getCnpcServiceMobile();
    basicStore.getAgreementByArray();
    basicStore.getAppVersionOperation();
    userStore.listDepositSourceEnterpriseId();

    if (userStore.userBaseInfo.userId) basicStore.reportDevice(userStore.userBaseInfo);
    if (!userStore.tokenId) return;
    userStore.getUserInfo();
    userStore.getEnterpriseList();
    // This may run again, for example after a failed start. The identity's data must then be reloaded, too.
    this.loadedIdentity = '';
    this.loadIdentityData();
  };

  /**
   * Called after a change of user, identity or company. Loads the permissions and messages of the new one, and connects
   * the socket for new messages.
   */
  loadIdentityData = () => {
    const { tokenId, userBaseInfo, role, modCode, enterpriseInfo } = this.userStore;
    const currentIdentity = [userBaseInfo.userId, role, modCode, enterpriseInfo.enterpriseId].join('/');
    if (!tokenId || currentIdentity === this.loadedIdentity) return;
    if (this.loadedIdentity) this.messageCenterStore.removeGroups();
    this.loadedIdentity = currentIdentity;
    // The permissions of the previous identity must not apply to this one, even if its own permissions don't arrive.
    this.authorityStore.currentButtonPermissionList = [];
    this.userStore.enterAuthority = {};
    runDetached(() => {
      this.userStore.detailsEntInfo();
      this.socketStore.setupSocket();
      this.messageCenterStore.loadGroups();
    });
  };

  /** Repeats the requests for data that the app needs and has not received. Called when they may succeed. */
  retryFailedRequests = () => {
    this.requestTracker.retryFailed();
    this.basicStore.requestTracker.retryFailed();
  };

  /** Clears everything that belongs to the user. Replies that arrive later are ignored. */
  clearStore = () => {
    this.requestTracker.forgetAll();
    this.loadedIdentity = '';
    runInAction(() => {
      this.userStore.clear();
      this.authorityStore.clear();
      this.messageCenterStore.clear();
      lendivaStore.clear();
    });
  };

  /**
   * Ends the session on this phone, whatever the reason. Afterwards, none of the user's data is left, and no messages
   * arrive.
   */
  endSession = () => {
    // Cancel running tasks first, because they may still store something about the user. If nobody is logged in, a
    // login may be in progress, which has to continue.
    if (this.userStore.tokenId) msg.emit('app:sessionEnds');
    // An open dialog may report the end of this session. Its button would end the next session, too.
    closeMessageBox();
    this.socketStore.disconnectSocket();
    AsyncStorage.clearUserStorage();
    this.clearStore();
    RNCookieManagerIOS.clearAll();
  };

  /**
   * Completes every login after the platform has returned a token, and opens the user's home page. `acceptedAgreements`
   * contains the agreements that the user has accepted.
   */
  finishLogin = async (token: string, acceptedAgreements: AcceptedAgreement[] = []) => {
    const { userStore } = this;
    // An open dialog may report the end of the previous session. Its button would end the new one.
    closeMessageBox();
    // Remove the data of a previous user whose session has expired. Without a previous user, keep the identity that was
    // chosen before the login.
    if (userStore.userBaseInfo.userId) this.endSession();
    userStore.setTokenId(token);
    try {
      const reply = acceptedAgreements.length
        ? await requestWithRetry(() => api.user.addUserDeal(acceptedAgreements))
        : undefined;
      if (reply?.success === false) {
        endProgress();
        return tip(reply.msg);
      }
      await userStore.loginSuccessQueryUserInfo();
    } finally {
      // Remove the token if the login was not completed, for example because the user has cancelled it.
      if (userStore.tokenId === token && !userStore.userBaseInfo.userId) userStore.setTokenId();
      if (userStore.tokenId) this.basicStore.requestTracker.retryAfterLogin();
    }
    openUnseenPayment();
  };
}

// Created in this file, because Fast Refresh takes a file that only exports a class without methods for a component.
// After a change in a store, the app would then silently continue with the previous store.
export const store = new RootStore();
