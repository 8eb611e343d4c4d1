import { configure, runInAction } from 'mobx';

import { api } from '@/app/api';
import { RNCookieManagerIOS } from '@/app/host';
import { closeMessageBox, detached, endProgress, msg, tip } from '@/app/navigation';
import { onSessionEvents } from '@/app/request';
import { AsyncStorage, session } from '@/app/storage';

import { AuthorityStore } from './AuthorityStore';
import { BasicStore } from './BasicStore';
import { insist, LatestReplies } from './LatestReplies';
import { lendivaStore } from './lendivaStore';
import { MessageCenterStore } from './MessageCenterStore';
import { lookUpPayment } from './payments';
import { SocketStore } from './SocketStore';
import { UserStore } from './UserStore';

// Stores change in their own methods; the part of a method after an `await` would count as outside.
configure({ enforceActions: 'never' });

/**
 * Everything that outlives a screen. Where the steps of a session's life stand:
 *
 *     start    `restoreSession` takes up what the phone has kept, `initStore` asks the platform for the rest
 *     login    `finishLogin`
 *     choice   `goToRoleApp` and `switchEnterprise` of the user store: as whom he acts, and for which enterprise
 *     change   `followIdentity`, after each of these
 *     end      `logInAnew` in app/request/session.ts, whatever the reason; `endSession` leaves nothing of the user
 */
export class RootStore {
  readonly replies = new LatestReplies();
  readonly authorityStore = new AuthorityStore(this);
  readonly basicStore = new BasicStore(this);
  readonly userStore = new UserStore(this);
  readonly messageCenterStore = new MessageCenterStore(this);
  readonly socketStore = new SocketStore(this);
  readonly lendivaStore = lendivaStore;

  /** For whom messages are shown and awaited. */
  private followed = '';

  constructor() {
    onSessionEvents({
      ended: this.endSession,
      certificationDemanded: this.userStore.setGlobalCertiProcess,
    });
  }

  /** Takes up the session that the phone has kept, and tells whether there is one. */
  restoreSession = async () => {
    const stored = await AsyncStorage.multiGetItem(Object.values(session));
    if (!stored) return false;
    const { userStore, authorityStore } = this;
    // Not by the setters: a token that the phone cannot read this time would be lost for good.
    runInAction(() => {
      for (const [field, name] of Object.entries(session)) {
        const owner = field in userStore ? userStore : authorityStore;
        if (stored[name]) Object.assign(owner, { [field]: stored[name] });
      }
    });
    // The app was closed in the middle of a login.
    if (stored[session.tokenId] && !stored[session.userBaseInfo]) userStore.setTokenId();
    return Boolean(stored[session.tokenId] && stored[session.role]);
  };

  /** Asks the platform for what the app needs from its start on. */
  initStore = () => {
    const { basicStore, userStore } = this;
    basicStore.getSystemInfo();
    basicStore.getCustomService();
    basicStore.getQvyhHotline();
    basicStore.getCnpcServiceMobile();
    basicStore.getAgreementByArray();
    basicStore.getAppVersionOperation();
    userStore.listDepositSourceEnterpriseId();

    if (userStore.userBaseInfo.userId) basicStore.recordDevice(userStore.userBaseInfo);
    if (!userStore.tokenId) return;
    userStore.getUserInfo();
    userStore.getEnterpriseList();
    // A second start in one run comes after a failure; what failed is asked for again.
    this.followed = '';
    this.followIdentity();
  };

  /** After a change of user, identity or enterprise: its own rights and messages, and the socket that tells of new ones. */
  followIdentity = () => {
    const { tokenId, userBaseInfo, role, modCode, enterpriseInfo } = this.userStore;
    const present = [userBaseInfo.userId, role, modCode, enterpriseInfo.enterpriseId].join('/');
    if (!tokenId || present === this.followed) return;
    if (this.followed) this.messageCenterStore.dropGroups();
    this.followed = present;
    // What the former identity might do is not for this one, also when its own rights do not arrive.
    this.authorityStore.currentButtonPermissionList = [];
    this.userStore.enterAuthority = {};
    detached(() => {
      this.userStore.detailsEntInfo();
      this.socketStore.setupSocket();
      this.messageCenterStore.loadGroups();
    });
  };

  /** When there is hope for answers: asks anew for what the app needs and was not told. */
  askAgain = () => {
    this.replies.askAgain();
    this.basicStore.replies.askAgain();
  };

  /** Empties what belongs to the user; answers that are still under way are dropped. */
  clearStore = () => {
    this.replies.forgetAll();
    this.followed = '';
    runInAction(() => {
      this.userStore.clear();
      this.authorityStore.clear();
      this.messageCenterStore.clear();
      lendivaStore.clear();
    });
  };

  /** Every end of a session on this phone: afterwards nothing of the user is left, and nothing more reaches him. */
  endSession = () => {
    // What still ends by this may yet write down something of the user. Without one it would only end the next login.
    if (this.userStore.tokenId) msg.emit('app:sessionEnds');
    // A box that tells of the end would end the next session as well.
    closeMessageBox();
    this.socketStore.disconnectSocket();
    AsyncStorage.clearUserStorage();
    this.clearStore();
    RNCookieManagerIOS.clearAll();
  };

  /**
   * Every login, once the platform has given a token: keeps it, records the agreements that the user has accepted, loads
   * him and opens his home.
   */
  finishLogin = async (token: string, deals: object[] = []) => {
    const { userStore } = this;
    // It may tell of the end of the former session, and would end this one.
    closeMessageBox();
    // Somebody may log in over a session that has expired; the identity chosen before a login is his own.
    if (userStore.userBaseInfo.userId) this.endSession();
    userStore.setTokenId(token);
    try {
      const reply = deals.length ? await insist(() => api.user.addUserDeal(deals)) : undefined;
      if (reply?.success === false) {
        endProgress();
        return tip(reply.msg);
      }
      await userStore.loginSuccessQueryUserInfo();
    } finally {
      // A login that did not come to its end is none, also when he does not want to wait any longer.
      if (userStore.tokenId === token && !userStore.userBaseInfo.userId) userStore.setTokenId();
      if (userStore.tokenId) this.basicStore.replies.loggedIn();
    }
    lookUpPayment();
  };
}
