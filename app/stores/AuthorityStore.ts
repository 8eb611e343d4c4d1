import * as SplashScreen from 'expo-splash-screen';
import { makeAutoObservable } from 'mobx';

import { api } from '@/app/api';
import { config } from '@/app/config';
import { detached, endProgress, goTo, goToNamed, messageBox, tip } from '@/app/navigation';
import { failureOf, requireData } from '@/app/request';
import { keep } from '@/app/storage';
import { replyCodes } from '@/app/utils/isReply';

import { driver, hasMenus, isDriver, knownAs } from './identity';
import { insist } from './LatestReplies';
import type { Enterprise, MenuNode } from './records';
import type { RootStore } from './RootStore';

type IdentityReply = { modSysTree?: MenuNode[]; enterpriseInfo?: Enterprise; type?: string; platform?: string };
/** An entry to open: a menu node, or the fields of one that count. What else it holds goes along as params. */
export type Entry = Pick<MenuNode, 'id' | 'authority' | 'code' | 'url' | 'name'> & { sourceType?: number };
type Wanted = { modCode: string; type: string; choose?: boolean; patience?: number };
type Condition = 'login' | 'realName' | 'enterprise';

const menusOf = (wanted: Wanted) => requireData(api.passport.listModSysByUserId<IdentityReply>(wanted));
const menusIn = ({ modSysTree }: IdentityReply) => modSysTree?.[0]?.children;

/** What the platform lets the present identity see and do, and the ways that lead there only who may go. */
export class AuthorityStore {
  /** The menu tree. */
  authorityList: MenuNode[] = [];
  currentButtonPermissionList: string[] = [];
  /** The wait for another identity, as long as it lasts; the newest will count. */
  private awaited: object | null = null;
  /** The fields above as they are while nobody is logged in. */
  private readonly nobody: object = { ...this };

  constructor(readonly store: RootStore) {
    makeAutoObservable<this, 'nobody'>(this, { store: false, nobody: false }, { deep: false, autoBind: true });
  }

  /** 'loading' or 'failed' from the first question for the menus until they are there, and with them the enterprise. */
  get lacksMenus() {
    return this.authorityList.length ? undefined : this.store.replies.lacks('menus');
  }

  /** The same for the enterprise alone: a role type that is refused menus has none. */
  get lacksEnterprise() {
    const isRefused = this.menusRefusal !== undefined && !hasMenus(this.store.userStore.role);
    return isRefused ? undefined : this.lacksMenus;
  }

  /** Why the platform does not tell them. */
  get menusRefusal() {
    return this.store.replies.refusalOf('menus');
  }

  setAuthorityList(menus?: MenuNode[] | null) {
    keep(this, { authorityList: menus ?? [] });
  }

  clear() {
    Object.assign(this, this.nobody);
  }

  /** The menus of an identity that the user has left are gone, also for the next start, and so is the wait for others. */
  dropMenus() {
    this.clear();
    this.setAuthorityList();
  }

  /** Whether the user may press buttons with one of these codes. */
  may(...codes: string[]) {
    return codes.some((code) => this.currentButtonPermissionList.includes(code));
  }

  private takeMenus(asked: ReturnType<typeof menusOf>) {
    return this.store.replies.reply('menus', asked, this.reloadMenus);
  }

  /**
   * Makes an identity the session; the former one stays when the platform refuses. Gives nothing when another was asked for
   * meanwhile.
   */
  async listModSysByUserId({ modCode, type, choose = true, patience }: Wanted) {
    const mine = (this.awaited = {});
    // Asked once more, the platform would take him, or whoever has logged in since, for what he no longer wants to be.
    const ask = async () => (this.awaited === mine ? menusOf({ modCode, type, choose }) : failureOf(undefined));
    try {
      const reply = await this.takeMenus(insist(ask, patience));
      if (reply?.success) this.adopt(reply.data);
      else if (reply) tip(reply.msg);
      return reply;
    } finally {
      if (this.awaited === mine) this.awaited = null;
      setTimeout(() => SplashScreen.hideAsync().catch(() => {}), 500);
      endProgress();
    }
  }

  /** Asks anew for the menus of the present identity, unless it is being changed. */
  async reloadMenus() {
    const { userStore } = this.store;
    const { tokenId, role, modCode } = userStore;
    if (!tokenId || this.awaited) return;
    if (hasMenus(role)) {
      const reply = await this.takeMenus(menusOf({ modCode, type: role, choose: true }));
      if (reply?.success) this.adopt(reply.data);
      else if (reply?.code) tip(reply.msg);
    } else if (isDriver(role)) {
      // Role types have no menus of their own; who drives in one sees those of every driver, and stays who he is.
      const reply = await this.takeMenus(menusOf({ modCode: driver.modCode, type: driver.role, choose: false }));
      if (!reply?.success) return;
      this.setAuthorityList(menusIn(reply.data));
      // The one that he has chosen stays. Who belongs to none may have been taken in by a company.
      if (userStore.membership === 'member' && !userStore.enterpriseInfo.mayHaveLeft) return;
      userStore.takeEnterprise(reply.data.enterpriseInfo, role);
      this.follow();
    }
  }

  /** What the user may see and do in a role type. */
  async loadRoleType() {
    await this.reloadMenus();
    await this.getButtonByClientCode();
  }

  private adopt(identity: IdentityReply) {
    const { enterpriseInfo, type, platform } = identity;
    const { userStore } = this.store;
    const present = { role: type ?? '', modCode: platform ?? '' };
    this.setAuthorityList(menusIn(identity));
    userStore.takeEnterprise(enterpriseInfo, present.role);
    userStore.keepIdentity(present);
    this.follow();
  }

  private follow() {
    this.store.followIdentity();
    void detached(this.getButtonByClientCode);
  }

  async getButtonByClientCode() {
    const asked = api.passport.getButtonByClientCode<string[] | null>({ clientCode: config.terminalCode });
    const reply = await this.store.replies.reply('buttons', asked, this.getButtonByClientCode);
    if (reply?.success) this.currentButtonPermissionList = reply.data ?? [];
  }

  /** Opens the login when nobody is logged in, and says so by true. */
  haveNoLogin() {
    if (this.store.userStore.tokenId) return false;
    goTo('LoginView');
    return true;
  }

  /** Opens the ways to join an enterprise. A driver on whom another one has yet to decide is asked first. */
  joinEnterprise() {
    const { userStore } = this.store;
    const { role } = knownAs(userStore);
    const open = () => goTo('JoinEnterpriseEntry', { joinType: role === 'qyyg' ? 'enterprise' : '' });
    return isDriver(role) ? userStore.checkApplyEnterprise(open) : open();
  }

  /** Asks a user without an enterprise to join one, and says so by true. */
  haveNoEnterprise() {
    if (this.store.userStore.hasEnterprise) return;
    if (this.lacksEnterprise) {
      if (this.lacksEnterprise === 'failed') void detached(this.reloadMenus);
      tip('正在获取企业信息，请稍后再试');
      return true;
    }
    messageBox({
      title: '温馨提醒',
      text: '您暂无所属企业，请先加入企业',
      okText: '加入企业',
      cancelText: '再看看',
      okFn: this.joinEnterprise,
    });
    return true;
  }

  private haveNoRealName() {
    if (this.store.userStore.isRealName) return false;
    messageBox({
      title: '温馨提醒',
      text: '您还未完成实名认证，请先认证',
      okText: '去认证',
      cancelText: '再看看',
      okFn: () => goTo('IdCardCertif'),
    });
    return true;
  }

  /** Whether the user meets all of these; the first that he lacks is explained to him. */
  private meets(...conditions: Condition[]) {
    const lacks = { login: this.haveNoLogin, realName: this.haveNoRealName, enterprise: this.haveNoEnterprise };
    return !conditions.some((condition) => lacks[condition]());
  }

  private openRoute(routeName: string | undefined, ...conditions: Condition[]) {
    if (this.meets(...conditions) && routeName) goToNamed(routeName);
  }

  private openEntry(entry: Entry, ...conditions: Condition[]) {
    if (!entry.authority) {
      // Somebody who logs in may have the permission.
      if (!this.haveNoLogin()) tip('您暂无该功能权限');
      return;
    }
    if (this.meets(...conditions)) this.open(entry);
  }

  /** The entry's own id stays behind: pages take an `id` for that of the record to show. */
  private open({ url, id, ...params }: Entry) {
    if (!url) return;
    // Phones load what is not encrypted in their browser alone.
    const isOwn = /^https:/i.test(url) || undefined;
    if (/^https?:/i.test(url)) goTo('H5Page', { url, title: params.name, isOwn });
    else goToNamed(url, params);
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
  goToAndAuthority(entry: Entry) {
    this.openEntry(entry);
  }
  goToAndAuthorityAndRealName(entry: Entry) {
    this.openEntry(entry, 'login', 'realName');
  }
  goToAndAuthorityAndEnterprise(entry: Entry) {
    this.openEntry(entry, 'login', 'enterprise');
  }
  goToSelectEnterprise() {
    this.openRoute('EnterpriseSwitchList', 'login', 'enterprise');
  }

  /** Opens an entry when everything is certified that its scene needs; the wizard asks for what is missing. */
  goToGlobalErrorCode(scene: string, entry?: Entry) {
    return this.goToGlobalErrorCodeCallBack(scene, () => (entry ? this.openEntry(entry) : tip('您已完成认证')));
  }

  async goToGlobalErrorCodeCallBack(scene: string, certified: () => unknown) {
    if (this.haveNoLogin()) return;
    const reply = await this.store.userStore.businessPrepareFromScene(scene);
    // With this code the request layer has opened the wizard already.
    if (reply.code === replyCodes.uncertified) return;
    if (!reply.success) return tip(reply.msg);
    if (reply.data?.need_do?.length) goTo('CertiProgressGlobal');
    else certified();
  }
}
