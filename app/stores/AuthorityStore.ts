import * as SplashScreen from 'expo-splash-screen';
import { makeAutoObservable } from 'mobx';

import { api } from '@/app/api';
import type { IdentityRecord, IdentityRequest } from '@/app/api/apiTypes';
import { config } from '@/app/config';
import { endProgress, goTo, goToByName, runDetached, showMessageBox, tip } from '@/app/navigation';
import { createLostReply, requireData } from '@/app/request';
import { setPersistedFields } from '@/app/storage';
import { requiresCertification } from '@/app/utils/isPlatformReply';

import { driverIdentity, hasOwnMenus, isDriver, isEnterprise, toPlatformIdentity } from './identity';
import type { MenuNode } from './records';
import { requestWithRetry } from './RequestTracker';
import type { RootStore } from './RootStore';

/** A menu entry to open. All its fields except `url` and `id` become params of the page. */
export type MenuEntry = Pick<MenuNode, 'id' | 'authority' | 'code' | 'url' | 'name'> & { sourceType?: number };
/** An identity that the user switches to. `timeoutMs` is the time limit for each of the two attempts. */
type IdentitySwitch = Pick<IdentityRequest, 'modCode' | 'type'> & { choose?: boolean; timeoutMs?: number };
type Condition = 'login' | 'realName' | 'enterprise';

const requestIdentity = (fields: IdentityRequest) => requireData(api.passport.listModSysByUserId(fields));
const menusOf = ({ modSysTree }: IdentityRecord) => modSysTree?.[0]?.children;

/**
 * The menus and permissions of the current identity, and functions that open a page only if the user is allowed to see
 * it.
 */
export class AuthorityStore {
  /** The menu tree. */
  authorityList: MenuNode[] = [];
  currentButtonPermissionList: string[] = [];
  /** Set while the user switches to another identity. If there are several switches, only the latest one counts. */
  private pendingSwitch: object | null = null;
  /** The initial values of the fields above, which apply while nobody is logged in. */
  private readonly initialFields: object = { ...this };

  constructor(readonly store: RootStore) {
    makeAutoObservable<this, 'initialFields'>(
      this,
      { store: false, initialFields: false },
      { deep: false, autoBind: true },
    );
  }

  /** 'loading' or 'failed' from the first request for the menus until they arrive, otherwise undefined. */
  get menusLoadState() {
    return this.authorityList.length ? undefined : this.store.requestTracker.loadStateOf('menus');
  }

  /** Like `menusLoadState`, but for the company, which arrives in the same reply. */
  get enterpriseLoadState() {
    // Users with a role type may have no company. If the platform then refuses the request, the app suggests joining a
    // company instead of showing 企业加载失败.
    const isExpectedRefusal = this.menusRefusalReason !== undefined && !hasOwnMenus(this.store.userStore.role);
    return isExpectedRefusal ? undefined : this.menusLoadState;
  }

  /** Why the platform refused to return the menus, if it did. */
  get menusRefusalReason() {
    return this.store.requestTracker.refusalReasonOf('menus');
  }

  setAuthorityList(menus?: MenuNode[] | null) {
    setPersistedFields(this, { authorityList: menus ?? [] });
  }

  clear() {
    Object.assign(this, this.initialFields);
  }

  /**
   * Removes the menus and permissions of an identity that the user has left, both here and in the phone's storage.
   */
  removeMenusAndPermissions() {
    // This also forgets an earlier switch of identity that still has no reply. Otherwise,
    // `reloadMenusAndEnterprise` would not load the new menus.
    this.clear();
    this.setAuthorityList();
  }

  /** Whether the user may use buttons that have one of these codes. */
  hasPermission(...codes: string[]) {
    return codes.some((code) => this.currentButtonPermissionList.includes(code));
  }

  private getLatestIdentity(request: ReturnType<typeof requestIdentity>) {
    return this.store.requestTracker.getLatest('menus', request, this.reloadMenusAndEnterprise);
  }

  /**
   * Switches to another identity. If the platform refuses, the previous one stays. Resolves with undefined if the user
   * has chosen yet another identity in the meantime.
   */
  async listModSysByUserId({ modCode, type, choose = true, timeoutMs }: IdentitySwitch) {
    const currentSwitch = (this.pendingSwitch = {});
    // `requestWithRetry` may call this twice. The second request must not be sent if the user has changed their mind,
    // or another user has logged in: the platform would switch them to this identity.
    const sendRequest = async () =>
      this.pendingSwitch === currentSwitch ? requestIdentity({ modCode, type, choose }) : createLostReply();
    try {
      const reply = await this.getLatestIdentity(requestWithRetry(sendRequest, timeoutMs));
      if (reply?.success) this.applyIdentity(reply.data);
      else if (reply) tip(reply.msg);
      return reply;
    } finally {
      if (this.pendingSwitch === currentSwitch) this.pendingSwitch = null;
      setTimeout(() => SplashScreen.hideAsync().catch(() => {}), 500);
      endProgress();
    }
  }

  /** Reloads the menus and the company of the current identity, unless the user is switching to another one. */
  async reloadMenusAndEnterprise() {
    const { userStore } = this.store;
    const { tokenId, role, modCode } = userStore;
    if (!tokenId || this.pendingSwitch) return;
    if (hasOwnMenus(role)) {
      const reply = await this.getLatestIdentity(requestIdentity({ modCode, type: role, choose: true }));
      if (reply?.success) this.applyIdentity(reply.data);
      else if (reply && !reply.isLost) tip(reply.msg);
    } else if (isDriver(role)) {
      // Role types have no menus of their own. A driver with a role type gets the same menus as any other driver, and
      // keeps the role type.
      const reply = await this.getLatestIdentity(
        requestIdentity({ modCode: driverIdentity.modCode, type: driverIdentity.role, choose: false }),
      );
      if (!reply?.success) return;
      this.setAuthorityList(menusOf(reply.data));
      // Keep the company that the driver has chosen, if they belong to it. Otherwise, take the company from the reply,
      // because it may have accepted the driver in the meantime.
      if (userStore.membership === 'member' && !userStore.enterpriseInfo.mayHaveLeft) return;
      userStore.updateEnterprise(reply.data.enterpriseInfo, role);
      this.loadDependentData();
    }
  }

  /** Loads the menus and permissions of a user with a role type. */
  async loadMenusAndPermissions() {
    await this.reloadMenusAndEnterprise();
    await this.getButtonByClientCode();
  }

  private applyIdentity(identity: IdentityRecord) {
    const { enterpriseInfo, type, platform } = identity;
    const { userStore } = this.store;
    const newIdentity = { role: type ?? '', modCode: platform ?? '' };
    this.setAuthorityList(menusOf(identity));
    userStore.updateEnterprise(enterpriseInfo, newIdentity.role);
    userStore.setIdentity(newIdentity);
    this.loadDependentData();
  }

  private loadDependentData() {
    this.store.loadIdentityData();
    void runDetached(this.getButtonByClientCode);
  }

  async getButtonByClientCode() {
    const request = api.passport.getButtonByClientCode({ clientCode: config.terminalCode });
    const reply = await this.store.requestTracker.getLatest('buttons', request, this.getButtonByClientCode);
    if (reply?.success) this.currentButtonPermissionList = reply.data ?? [];
  }

  /** If nobody is logged in, opens the login page and returns true. */
  haveNoLogin() {
    if (this.store.userStore.tokenId) return false;
    goTo('LoginView');
    return true;
  }

  /**
   * Opens the page for joining a company. A driver whose application to another company is still pending must withdraw
   * it first.
   */
  goToJoinEnterprise() {
    const { userStore } = this.store;
    const { role } = toPlatformIdentity(userStore);
    const openJoinPage = () => goTo('JoinEnterpriseEntry', { joinType: isEnterprise(role) ? 'enterprise' : '' });
    return isDriver(role) ? userStore.checkApplyEnterprise(openJoinPage) : openJoinPage();
  }

  /** If the user has no company, suggests joining one and returns true. */
  haveNoEnterprise() {
    if (this.store.userStore.hasEnterprise) return;
    if (this.enterpriseLoadState) {
      if (this.enterpriseLoadState === 'failed') void runDetached(this.reloadMenusAndEnterprise);
      tip('正在获取企业信息，请稍后再试');
      return true;
    }
    showMessageBox({
      title: '温馨提醒',
      text: '您暂无所属企业，请先加入企业',
      okText: '加入企业',
      cancelText: '再看看',
      okFn: this.goToJoinEnterprise,
    });
    return true;
  }

  private promptIfUncertified() {
    if (this.store.userStore.isRealName) return false;
    showMessageBox({
      title: '温馨提醒',
      text: '您还未完成实名认证，请先认证',
      okText: '去认证',
      cancelText: '再看看',
      okFn: () => goTo('IdCardCertif'),
    });
    return true;
  }

  /**
   * Returns whether the user meets all of these conditions. If not, opens the login page or shows a message for the
   * first one that isn't met.
   */
  private ensureConditions(...conditions: Condition[]) {
    const promptIfMissing = {
      login: this.haveNoLogin,
      realName: this.promptIfUncertified,
      enterprise: this.haveNoEnterprise,
    };
    return !conditions.some((condition) => promptIfMissing[condition]());
  }

  private openRoute(routeName: string | undefined, ...conditions: Condition[]) {
    if (this.ensureConditions(...conditions) && routeName) goToByName(routeName);
  }

  private openEntry(entry: MenuEntry, ...conditions: Condition[]) {
    if (!entry.authority) {
      // If nobody is logged in, `haveNoLogin` opens the login page, because the user may have the permission after
      // logging in.
      if (!this.haveNoLogin()) tip('您暂无该功能权限');
      return;
    }
    if (this.ensureConditions(...conditions)) this.open(entry);
  }

  /**
   * Opens the page for a menu entry. Leaves out the entry's own id, because pages expect a record's id in the param
   * `id`.
   */
  private open({ url, id, ...params }: MenuEntry) {
    if (!url) return;
    // Phones load unencrypted pages only in their browser, not in the app.
    const isTrusted = /^https:/i.test(url) || undefined;
    if (/^https?:/i.test(url)) goTo('H5Page', { url, title: params.name, isTrusted });
    else goToByName(url, params);
  }

  goToAndLogin(routeName?: string) {
    this.openRoute(routeName, 'login');
  }
  goToAndLoginAndEnterprise(routeName: string) {
    this.openRoute(routeName, 'login', 'enterprise');
  }
  goToAndLoginAndRealName(routeName: string) {
    this.openRoute(routeName, 'login', 'realName');
  }
  goToAndLoginAndRealNameAndEnterprise(routeName: string) {
    this.openRoute(routeName, 'login', 'realName', 'enterprise');
  }
  goToAndAuthority(entry: MenuEntry) {
    this.openEntry(entry);
  }
  goToAndAuthorityAndRealName(entry: MenuEntry) {
    this.openEntry(entry, 'login', 'realName');
  }
  goToAndAuthorityAndEnterprise(entry: MenuEntry) {
    this.openEntry(entry, 'login', 'enterprise');
  }
  goToSelectEnterprise() {
    this.openRoute('EnterpriseSwitchList', 'login', 'enterprise');
  }

  /**
   * Opens a menu entry if the user has all the certifications that it requires. `scene` is the platform's code for this
   * set of certifications. If any are missing, the wizard asks for them.
   */
  goToGlobalErrorCode(scene: string, entry?: MenuEntry) {
    return this.goToGlobalErrorCodeCallBack(scene, () => (entry ? this.openEntry(entry) : tip('您已完成认证')));
  }

  async goToGlobalErrorCodeCallBack(scene: string, onCertified: () => unknown) {
    if (this.haveNoLogin()) return;
    const reply = await this.store.userStore.businessPrepareFromScene(scene);
    // For this code, the request layer has already opened the wizard.
    if (requiresCertification(reply)) return;
    if (!reply.success) return tip(reply.msg);
    if (reply.data?.need_do?.length) goTo('CertiProgressGlobal');
    else onCertified();
  }
}
