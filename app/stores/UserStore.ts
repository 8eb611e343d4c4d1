import { makeAutoObservable } from 'mobx';

import { api } from '@/app/api';
import {
  asRefetch,
  detached,
  endProgress,
  goTo,
  isRefetch,
  messageBox,
  quietly,
  resetTo,
  showProgress,
  tip,
} from '@/app/navigation';
import { logInAnew, requireData, type ServerReply } from '@/app/request';
import { AsyncStorage, keep, session } from '@/app/storage';
import { replyCodes } from '@/app/utils/isReply';

import { homeOf, type Identity, isDriver, isRoleType, knownAs } from './identity';
import { insist } from './LatestReplies';
import type { CertificationProgress, DriverCert, Enterprise, Membership, User } from './records';
import type { RootStore } from './RootStore';

/** State of a driver's application → how far his certification is. */
const certStates: Record<number, DriverCert['state']> = { 1: 'inReview', 3: 'refused' };

/** The login session: who the user is, as whom and for which enterprise, and what is certified. */
export class UserStore {
  /** Not empty = logged in. */
  tokenId = '';
  userBaseInfo: User = {};
  role = '';
  roleList: unknown[] = [];
  enterpriseInfo: Enterprise = {};
  isRealName = true;
  private certificate: DriverCert = {};
  /** The driver's application to an enterprise: 1 = under review, 3 = refused, nothing = none. */
  applyEnterpriseStatus: number | null = null;
  /** The scene that was asked about last; kept for screens to come. */
  sceneCode = '';
  globalCertiProcess: CertificationProgress = {};
  unionId = '';
  enterpriseList: Enterprise[] = [];
  /** What the user may do inside the enterprise; `type.code` 0 or 1 manages its staff. */
  enterAuthority: { type?: { code?: number } } = {};
  isWholesale = false;
  /** How far the platform's answer about his enterprises is. */
  enterpriseListState: 'loading' | 'loaded' | 'failed' = 'loading';
  /** The platform of the last identity: alone it means nothing. */
  modCode = '';
  /** Enterprises whose cargo sources ask for a deposit. */
  specialEnterpriseIdList: string[] = [];

  constructor(readonly store: RootStore) {
    makeAutoObservable(this, { store: false }, { deep: false, autoBind: true });
  }

  get membership(): Membership {
    const { enterpriseId, isAppliedFor } = this.enterpriseInfo;
    if (!enterpriseId) return 'none';
    return isAppliedFor ? 'applicant' : 'member';
  }

  /** Whether the user belongs to an enterprise. Those chosen for a role type come without a `list`. */
  get hasEnterprise() {
    return Boolean(this.enterpriseInfo.list?.length || (isRoleType(this.role) && this.membership === 'member'));
  }

  /** 'loading' or 'failed' from the first question whether he has applied to an enterprise until the answer is there. */
  get lacksApplication() {
    return this.store.replies.lacks('application');
  }

  /** Why the platform does not tell it. */
  get applicationRefusal() {
    return this.store.replies.refusalOf('application');
  }

  /** Why the platform does not tell his enterprises. */
  get enterpriseListRefusal() {
    return this.store.replies.refusalOf('enterprises');
  }

  /** Whether somebody else may let him into an enterprise any moment. */
  get awaitsEnterprise() {
    return !this.hasEnterprise || this.applyEnterpriseStatus === 1;
  }

  /** Whether a driver without a certificate waits for one, his application to the enterprise tells. */
  get driverCert(): DriverCert {
    const { certificate, lacksApplication, applyEnterpriseStatus } = this;
    if (certificate.state !== 'toApply') return certificate;
    const state = lacksApplication ? undefined : (certStates[applyEnterpriseStatus ?? 0] ?? 'toApply');
    return { ...certificate, state };
  }

  /** Stands where the enterprise has its name: also why there is none to read. */
  get enterpriseName() {
    if (this.enterpriseInfo.entName) return this.enterpriseInfo.entName;
    const { lacksEnterprise } = this.store.authorityStore;
    if (lacksEnterprise) return lacksEnterprise === 'failed' ? '企业加载失败' : '企业加载中...';
    return '暂无企业';
  }

  setTokenId(token?: string | null) {
    keep(this, { tokenId: token ?? '' });
  }
  setUserBaseInfo(user?: User | null) {
    keep(this, { userBaseInfo: user ?? {} });
  }
  setRole(role?: string | null) {
    keep(this, { role: role ?? '' });
  }
  setModCode(modCode?: string | null) {
    keep(this, { modCode: modCode ?? '' });
  }
  setRoleList(roles?: unknown[] | null) {
    keep(this, { roleList: roles ?? [] });
  }
  /** The enterprise for which every request is made from now on. */
  setEnterpriseInfo(enterprise?: Enterprise | null) {
    keep(this, { enterpriseInfo: enterprise ?? {} });
  }
  /**
   * He acts for an enterprise for which he wants to drive, before it has taken him in; who drives for another one already
   * belongs to it at once. A company's staff stay with theirs.
   */
  applyTo(enterprise: Enterprise & { enterpriseName?: string }) {
    if (knownAs(this).role === 'qyyg') return;
    const { entName = enterprise.enterpriseName } = enterprise;
    const { list } = this.enterpriseInfo;
    this.setEnterpriseInfo({ ...enterprise, entName, list, isAppliedFor: this.membership !== 'member' });
  }
  /**
   * Takes what the platform names as his enterprise in a role. It may name none until a driver is certified there: his
   * papers go out in the name of the one that he had.
   */
  takeEnterprise(named: Enterprise | null | undefined, role: string) {
    const staysDriver = isDriver(role) && (!this.role || isDriver(this.role));
    const { enterpriseId, mayHaveLeft } = this.enterpriseInfo;
    if (staysDriver && enterpriseId && !mayHaveLeft && !named?.enterpriseId)
      this.setEnterpriseInfo({ ...this.enterpriseInfo, list: undefined, isAppliedFor: true });
    else this.setEnterpriseInfo(named);
    // Where he has not left it after all, his application names it again.
    if (mayHaveLeft) void quietly(this.getApplyEnterpriseStatus);
  }

  setEnterpriseList(enterprises?: Enterprise[] | null) {
    this.enterpriseList = enterprises ?? [];
  }
  setDriverCert(certificate?: DriverCert | null) {
    this.certificate = certificate ?? {};
  }
  /** Bare ids may come as numbers. */
  setSpecialEnterpriseIdList(ids?: (string | number)[] | null) {
    this.specialEnterpriseIdList = (ids ?? []).map(String);
  }
  setIsWholesale(isWholesale: boolean) {
    this.isWholesale = isWholesale;
  }
  setGlobalCertiProcess(progress: CertificationProgress) {
    this.globalCertiProcess = progress;
  }

  /** Nothing of the user stays, only what belongs to the phone. */
  clear() {
    const { modCode, specialEnterpriseIdList } = this;
    Object.assign(this, new UserStore(this.store), { modCode, specialEnterpriseIdList });
  }

  /** Registers a WeChat account under a mobile number and logs it in. */
  async wechatRegister(mobile: string, code: string) {
    const { unionId } = this;
    const reply = await requireData(
      api.user.weixinRegister<string>({
        ...this.store.basicStore.deviceFields,
        unionId,
        mobile,
        code,
      }),
    );
    if (reply.success) {
      showProgress('正在登录中...');
      return this.store.finishLogin(reply.data);
    }
    messageBox({
      title: '温馨提醒',
      text: reply.code ? reply.msg : '网络异常，手机号可能已经绑定，请重新使用微信登录确认',
      okText: '确定',
    });
  }

  /** Carries a login on from the code that WeChat gave: into the account, or to the binding of a mobile number. */
  async getUnionID(code: string) {
    try {
      const account = await requireData(api.user.getUnionID<{ unionId: string } | string>({ code }));
      if (!account.success) return tip(account.msg);
      // The platform may answer with the bare id.
      this.unionId = typeof account.data === 'string' ? account.data : account.data.unionId;
      const login = await api.user.weixinLoginByCode<string>({ ...this.store.basicStore.deviceFields, wxCode: code });
      if (login.success && login.data) await this.store.finishLogin(login.data);
      else if (login.code) goTo('WechatBindMobile');
    } finally {
      endProgress();
    }
  }

  /** The steps after every login: the user's record, his identity's home, his messages. */
  async loginSuccessQueryUserInfo() {
    try {
      const asked = insist(() => requireData(api.user.getUserInfo<User>()));
      const reply = await this.store.replies.reply('login', asked);
      if (!reply) return;
      if (!reply.success) {
        this.setTokenId();
        const text = reply.code ? reply.msg : '登录用户信息异常，请重新登录';
        return messageBox({ title: '温馨提示', text, isClickBg: false });
      }
      this.setUserBaseInfo(reply.data);
      await this.goToRoleApp();
      this.store.followIdentity();
    } finally {
      endProgress();
    }
  }

  /** Whoever logs out is out on this phone. The platform hears of it, but has no say in it, nor has a dead network. */
  async loginout() {
    await Promise.race([api.user.logout(), new Promise((end) => setTimeout(end, 3000))]);
    logInAnew('NeedAround');
  }

  /**
   * Makes an identity the session and its home the only screen; without one, the identity that the user has already.
   * A refused change leaves the user where he is. Resolves with whether the home was opened.
   */
  async goToRoleApp({
    role = this.role,
    modCode = this.modCode,
    ...how
  }: Partial<Identity> & { choose?: boolean; patience?: number } = {}) {
    if (!this.tokenId || isRoleType(role)) return this.openRoleType({ role, modCode });
    const isChange = role !== this.role || modCode !== this.modCode;
    const reply = await this.select({ role, modCode: role && modCode }, how);
    if (!reply || reply.success || isChange) return Boolean(reply?.success);
    // Without a network the user goes on with the menus that he had; a refused identity needs another.
    resetTo(reply.code ? 'JoinSelectEntry' : homeOf(role));
    // That has closed the certification which the platform demands.
    if (reply.code === replyCodes.uncertified && !isRefetch()) goTo('CertiProgressGlobal');
    return !reply.code;
  }

  /** Opens the home of a role type, or of somebody who is not logged in: the platform has no say in these. */
  private openRoleType({ role, modCode }: Identity) {
    if (role !== this.role) {
      const { authorityStore, replies } = this.store;
      // A driver has the same ones by both of his names.
      const menus = isDriver(role) && isDriver(this.role) ? authorityStore.authorityList : [];
      authorityStore.dropMenus();
      authorityStore.setAuthorityList(menus);
      replies.forget('menus');
    }
    this.keepIdentity({ role, modCode: knownAs({ role, modCode }).modCode });
    this.store.followIdentity();
    endProgress();
    resetTo(homeOf(role));
    if (this.tokenId) void this.store.authorityStore.loadRoleType();
    return true;
  }

  /** Acts for another enterprise in the same identity; when the platform refuses, the former one stays. */
  async switchEnterprise(enterprise: Enterprise) {
    const { enterpriseInfo: former, role, modCode } = this;
    showProgress('正在切换中...');
    this.setEnterpriseInfo(enterprise);
    if (isRoleType(role)) return this.goToRoleApp();
    let isRefused = true;
    try {
      const reply = await this.select({ role, modCode });
      isRefused = reply?.success === false;
      return Boolean(reply?.success);
    } finally {
      // Who gives up waiting acts for the former one, too.
      if (isRefused) this.setEnterpriseInfo(former);
    }
  }

  /** Asks for an identity and opens its home; gives nothing when the user has moved on in the meantime. */
  private async select({ role, modCode }: Identity, how?: { choose?: boolean; patience?: number }) {
    const counts = this.store.replies.ask('home');
    const reply = await this.store.authorityStore.listModSysByUserId({ type: role, modCode, ...how });
    if (!counts()) return;
    if (reply?.success) {
      resetTo(homeOf(this.role));
      detached(() => {
        this.getUserAuthInBusiness();
        if (isDriver(this.role)) void this.getCertification();
      });
    }
    return reply;
  }

  keepIdentity({ role, modCode }: Identity) {
    this.setRole(role);
    this.setModCode(modCode);
  }

  /** Who closes the app while he chooses what else he works as is asked again at the next start. */
  leaveRole() {
    AsyncStorage.multiRemoveItem([session.role, session.enterpriseInfo]);
  }

  /** Who has made no choice is who he was, also after the next start. */
  stayInRole() {
    this.keepIdentity(this);
    this.setEnterpriseInfo(this.enterpriseInfo);
  }

  async getUserInfo() {
    const reply = await this.store.replies.reply('user', api.user.getUserInfo<User>(), this.getUserInfo);
    if (reply?.success && reply.data) this.setUserBaseInfo(reply.data);
  }

  /** What the user may do in the current enterprise. */
  async detailsEntInfo() {
    const { enterpriseId } = this.enterpriseInfo;
    if (!enterpriseId) return;
    const asked = api.home.getMember<UserStore['enterAuthority'] | null>({ enterpriseId });
    const reply = await this.store.replies.reply('member', asked, this.detailsEntInfo);
    if (reply?.success) this.enterAuthority = reply.data ?? {};
  }

  /** The enterprises of the present identity. */
  async getEnterpriseList() {
    this.enterpriseListState = this.tokenId ? 'loading' : 'loaded';
    if (!this.tokenId) return;
    this.setEnterpriseList();
    const { role: type, modCode: platform } = knownAs(this);
    const asked = api.user.userLogined<Enterprise[] | null>({ type, platform });
    const reply = await this.store.replies.reply('enterprises', asked, this.getEnterpriseList);
    // A newer question will say how far it is.
    if (!reply) return;
    this.enterpriseListState = reply.success ? 'loaded' : 'failed';
    if (reply.success) this.setEnterpriseList(reply.data);
  }

  /**
   * Looks every minute whether somebody without a role has got one, or the reverse, and opens the home that follows. Gives
   * the timer, for whoever started it to stop.
   */
  loopCheckRole() {
    if (!this.tokenId) return;
    return setInterval(() => asRefetch(this.checkRole), 60_000);
  }

  private async checkRole() {
    const reply = await this.store.replies.reply('roles', api.user.queryUserRoleType<unknown[] | null>({}));
    if (reply?.success && Boolean(reply.data?.length) !== Boolean(this.role))
      this.getRoleAndSelectEnterprise(reply.data);
  }

  private getRoleAndSelectEnterprise(roles: unknown[] | null) {
    this.setRoleList(roles);
    return this.goToRoleApp();
  }

  async getUserAuthInBusiness() {
    const asked = api.user.getUserAuthInBusiness<{ validateCode: string; state: number }[] | null>();
    const reply = await this.store.replies.reply('certification', asked, this.getUserAuthInBusiness);
    if (!reply?.success) return;
    this.isRealName = !reply.data?.some(
      ({ validateCode, state }) => validateCode === 'REAL_NAME_AUTHENTICATION' && state === 2,
    );
  }

  getCertification() {
    return Promise.all([this.getDriverCertInfo(), this.getApplyEnterpriseStatus()]);
  }

  /** His papers are under review from now on, also where the platform does not get to say so. */
  papersSent() {
    this.applyEnterpriseStatus = 1;
    void this.getCertification();
  }

  async getDriverCertInfo() {
    const asked = api.supply.getDriverCer<{ state?: number; entName?: string; reason?: string } | null>();
    const reply = await this.store.replies.reply('driver', asked, this.getDriverCertInfo);
    if (!reply?.success) return;
    const { state, entName, reason } = reply.data ?? {};
    this.setDriverCert({ entName, reason, state: state === 2 ? 'certified' : 'toApply' });
  }

  async getApplyEnterpriseStatus() {
    const asked = api.fleet.checkApply<{ state?: number; enterpriseName?: string } | null>();
    const reply = await this.store.replies.reply('application', asked, this.getApplyEnterpriseStatus);
    if (!reply?.success) return;
    const { state, enterpriseName } = reply.data ?? {};
    this.applyEnterpriseStatus = state ?? null;
    if (state && !this.enterpriseInfo.enterpriseId) await this.findEnterprise(enterpriseName);
  }

  /** The menus may name no enterprise until a driver is certified there, but he has to apply in its name. */
  async findEnterprise(entName = '') {
    const asked = api.user.listDispatchEnterprise<Enterprise[] | null>({ entName });
    const reply = await this.store.replies.reply('own enterprise', asked);
    // Others may have the name as a part of theirs.
    const mine = reply?.success && reply.data?.find((one) => !entName || one.entName === entName);
    // He may have joined one meanwhile, or be somebody else.
    if (mine && !this.enterpriseInfo.enterpriseId) this.applyTo(mine);
  }

  /** Without a reply, or when he gives up waiting, a driver may have left his enterprise all the same: the menus tell. */
  async leaveBy(request: Promise<ServerReply>) {
    let reply: ServerReply | undefined;
    try {
      return (reply = await request);
    } finally {
      if (!reply?.code) this.setEnterpriseInfo({ ...this.enterpriseInfo, mayHaveLeft: true });
    }
  }

  /** Runs the callback when no application to an enterprise is pending, or when the user withdraws it. */
  async checkApplyEnterprise(free: () => unknown) {
    const reply = await api.fleet.checkApply<{ state?: number; enterpriseName?: string } | null>();
    if (!reply.success) return reply.code === replyCodes.expired ? undefined : tip(reply.msg);
    if (reply.data?.state !== 1) return free();

    messageBox({
      title: '您已申请加入',
      subject: reply.data.enterpriseName,
      text: '请联系企业人员审核；若需加入其他物流公司，可点击下方“撤销申请”',
      okText: '撤销申请',
      cancelText: '取消',
      okFn: async () => {
        const request = api.fleet.cancelApply();
        const withdrawal = await (this.membership === 'applicant' ? this.leaveBy(request) : request);
        tip(withdrawal.success ? '撤销申请成功' : withdrawal.msg);
        if (!withdrawal.success) {
          if (!withdrawal.code) void quietly(this.store.authorityStore.reloadMenus);
          return;
        }
        // The menus do not tell that he has left; where he has not, the platform names it again.
        if (this.membership === 'applicant') {
          this.setEnterpriseInfo();
          void quietly(this.getApplyEnterpriseStatus);
        }
        await free();
      },
    });
  }

  /** What others decide on: the user's enterprise with its menus, a driver's application and certification. */
  renewStanding() {
    if (!this.tokenId) return;
    void this.store.authorityStore.reloadMenus();
    if (!isDriver(this.role)) return;
    void this.getUserAuthInBusiness();
    void this.getCertification();
  }

  async listDepositSourceEnterpriseId() {
    const asked = api.supply.listDepositSourceEnterpriseId<string[]>({});
    const { replies } = this.store.basicStore;
    const reply = await replies.reply('deposit', asked, this.listDepositSourceEnterpriseId);
    if (reply?.success) this.setSpecialEnterpriseIdList(reply.data);
  }

  /** Asks which certification steps a scene needs; the wizard then walks them. */
  async businessPrepareFromScene(sceneCode: string) {
    this.sceneCode = sceneCode;
    const reply = await api.user.businessPrepareFromScene<CertificationProgress | null>({ sceneCode });
    if (reply.success && reply.data) this.setGlobalCertiProcess(reply.data);
    return reply;
  }

  /** Goes on to the next certification step; resolves with those that remain. */
  async businessPrepareFromSceneNoFetch() {
    const remaining = this.globalCertiProcess.need_do?.slice(1) ?? [];
    this.setGlobalCertiProcess({ ...this.globalCertiProcess, need_do: remaining });
    return remaining;
  }
}
