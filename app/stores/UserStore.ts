import { makeAutoObservable } from 'mobx';

import { api } from '@/app/api';
import type { CompanyMember } from '@/app/api/apiTypes';
import {
  endProgress,
  goTo,
  isRefetch,
  resetTo,
  runAsRefetch,
  runDetached,
  runInBackground,
  showMessageBox,
  showProgress,
  tip,
} from '@/app/navigation';
import { endSessionAndGoToLogin, requireData, type ServerReply } from '@/app/request';
import { AsyncStorage, sessionKeys, setPersistedFields } from '@/app/storage';
import { requiresCertification, requiresLogin } from '@/app/utils/isPlatformReply';

import { homeRouteOf, type Identity, isDriver, isEnterprise, isRoleType, toPlatformIdentity } from './identity';
import type { CertificationProgress, CurrentEnterprise, DriverCert, Enterprise, Membership, User } from './records';
import { requestWithRetry } from './RequestTracker';
import type { RootStore } from './RootStore';

/** State of a driver's application → state of the driver's certification. */
const certStates: Record<number, DriverCert['state']> = { 1: 'inReview', 3: 'refused' };

/** The login session: the user, their identity and company, and their certifications. */
export class UserStore {
  /** Empty if nobody is logged in. */
  tokenId = '';
  userBaseInfo: User = {};
  role = '';
  roleList: unknown[] = [];
  enterpriseInfo: CurrentEnterprise = {};
  isRealName = true;
  private certificate: DriverCert = {};
  /** The `state` of the driver's application to a company: see `DriverApplication`. Null if there is none. */
  applyEnterpriseStatus: number | null = null;
  /** The platform's code for the set of certifications that was checked last. No page reads this yet. */
  sceneCode = '';
  globalCertiProcess: CertificationProgress = {};
  unionId = '';
  enterpriseList: Enterprise[] = [];
  /** What the user may do in the company. */
  enterAuthority: CompanyMember = {};
  isWholesale = false;
  enterpriseListState: 'loading' | 'loaded' | 'failed' = 'loading';
  /**
   * The business platform that `role` belongs to. If `role` is empty, this may be left over from an earlier identity
   * and means nothing.
   */
  modCode = '';
  /** Ids of the companies whose cargo sources require a deposit. */
  specialEnterpriseIdList: string[] = [];

  constructor(readonly store: RootStore) {
    makeAutoObservable(this, { store: false }, { deep: false, autoBind: true });
  }

  get membership(): Membership {
    const { enterpriseId, isAppliedFor } = this.enterpriseInfo;
    if (!enterpriseId) return 'none';
    return isAppliedFor ? 'applicant' : 'member';
  }

  /**
   * Whether the user belongs to a company in their current role. For users with a role type, `list` may be missing, so
   * `membership` decides.
   */
  get hasEnterprise() {
    return Boolean(this.enterpriseInfo.list?.length || (isRoleType(this.role) && this.membership === 'member'));
  }

  /**
   * State of the request for the driver's application to a company: 'loading' or 'failed'. Undefined before the first
   * request, and once a reply has arrived.
   */
  get applicationLoadState() {
    return this.store.requestTracker.loadStateOf('application');
  }

  /** Why the platform refused to return the driver's application to a company, if it did. */
  get applicationLoadFailureReason() {
    return this.store.requestTracker.refusalReasonOf('application');
  }

  /** Why the platform refused to return the user's companies, if it did. */
  get enterpriseListRefusalReason() {
    return this.store.requestTracker.refusalReasonOf('enterprises');
  }

  /** Whether the user may be waiting for a company to accept them. */
  get mayAwaitEnterprise() {
    return !this.hasEnterprise || this.applyEnterpriseStatus === 1;
  }

  /**
   * The state of the driver's certification. If there is no certificate, the application to the company shows whether
   * one is under review.
   */
  get driverCert(): DriverCert {
    const { certificate, applicationLoadState, applyEnterpriseStatus } = this;
    if (certificate.state !== 'toApply') return certificate;
    const state = applicationLoadState ? undefined : (certStates[applyEnterpriseStatus ?? 0] ?? 'toApply');
    return { ...certificate, state };
  }

  /** The name of the company, or the reason why there is none. */
  get enterpriseName() {
    if (this.enterpriseInfo.entName) return this.enterpriseInfo.entName;
    const { enterpriseLoadState } = this.store.authorityStore;
    if (enterpriseLoadState) return enterpriseLoadState === 'failed' ? '企业加载失败' : '企业加载中...';
    return '暂无企业';
  }

  setTokenId(token?: string | null) {
    setPersistedFields(this, { tokenId: token ?? '' });
  }
  setUserBaseInfo(user?: User | null) {
    setPersistedFields(this, { userBaseInfo: user ?? {} });
  }
  setRole(role?: string | null) {
    setPersistedFields(this, { role: role ?? '' });
  }
  setModCode(modCode?: string | null) {
    setPersistedFields(this, { modCode: modCode ?? '' });
  }
  setRoleList(roles?: unknown[] | null) {
    setPersistedFields(this, { roleList: roles ?? [] });
  }
  /** Sets the company that the user acts for in all further requests. */
  setEnterpriseInfo(enterprise?: CurrentEnterprise | null) {
    setPersistedFields(this, { enterpriseInfo: enterprise ?? {} });
  }
  /** Lets the user act for a company that they want to drive for, before it has accepted them. */
  setDriverEnterprise(enterprise: Enterprise) {
    // Company staff stay with their own company.
    if (isEnterprise(toPlatformIdentity(this).role)) return;
    const { entName = enterprise.enterpriseName } = enterprise;
    const { list } = this.enterpriseInfo;
    // If the user already belongs to another company, treat them as a member of the new one, so that they keep access
    // to members-only features.
    this.setEnterpriseInfo({ ...enterprise, entName, list, isAppliedFor: this.membership !== 'member' });
  }
  /** Stores the company that the platform returns for a role. */
  updateEnterprise(newEnterprise: CurrentEnterprise | null | undefined, role: string) {
    const canKeepEnterprise = isDriver(role) && (!this.role || isDriver(this.role));
    const { enterpriseId, mayHaveLeft } = this.enterpriseInfo;
    // Until a driver is certified, the platform may return no company. In that case, keep the previous one, because the
    // driver's documents are submitted to it.
    if (canKeepEnterprise && enterpriseId && !mayHaveLeft && !newEnterprise?.enterpriseId)
      this.setEnterpriseInfo({ ...this.enterpriseInfo, list: undefined, isAppliedFor: true });
    else this.setEnterpriseInfo(newEnterprise);
    // If the driver has not left the company after all, this restores it.
    if (mayHaveLeft) void runInBackground(this.getApplyEnterpriseStatus);
  }

  setEnterpriseList(enterprises?: Enterprise[] | null) {
    this.enterpriseList = enterprises ?? [];
  }
  setDriverCert(certificate?: DriverCert | null) {
    this.certificate = certificate ?? {};
  }
  /**
   * The platform may send these ids as numbers. `convertTypesByName` does not convert them, because their field is just
   * called `data`.
   */
  setSpecialEnterpriseIdList(ids?: (string | number)[] | null) {
    this.specialEnterpriseIdList = (ids ?? []).map(String);
  }
  setIsWholesale(isWholesale: boolean) {
    this.isWholesale = isWholesale;
  }
  setGlobalCertiProcess(progress: CertificationProgress) {
    this.globalCertiProcess = progress;
  }

  /** Removes everything that belongs to the user, and keeps what belongs to the phone. */
  clear() {
    const { modCode, specialEnterpriseIdList } = this;
    Object.assign(this, new UserStore(this.store), { modCode, specialEnterpriseIdList });
  }

  /** Registers a WeChat account with a mobile number, and logs the user in. */
  async wechatRegister(mobile: string, code: string) {
    const { unionId } = this;
    const reply = await requireData(
      api.user.weixinRegister({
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
    showMessageBox({
      title: '温馨提醒',
      text: reply.isLost ? '网络异常，手机号可能已经绑定，请重新使用微信登录确认' : reply.msg,
      okText: '确定',
    });
  }

  /**
   * Continues a login with the code that WeChat has returned: logs the user in, or opens the page for linking a mobile
   * number.
   */
  async getUnionID(code: string) {
    try {
      const accountReply = await requireData(api.user.getUnionID({ code }));
      if (!accountReply.success) return tip(accountReply.msg);
      // The platform may return the id itself instead of an object.
      this.unionId = typeof accountReply.data === 'string' ? accountReply.data : accountReply.data.unionId;
      const loginReply = await api.user.weixinLoginByCode({
        ...this.store.basicStore.deviceFields,
        wxCode: code,
      });
      if (loginReply.success && loginReply.data) await this.store.finishLogin(loginReply.data);
      else if (!loginReply.isLost) goTo('WechatBindMobile');
    } finally {
      endProgress();
    }
  }

  /**
   * The steps after every login: loads the user's record, opens the home page of the identity, and loads the messages.
   */
  async loginSuccessQueryUserInfo() {
    try {
      const request = requestWithRetry(() => requireData(api.user.getUserInfo()));
      const reply = await this.store.requestTracker.getLatest('login', request);
      if (!reply) return;
      if (!reply.success) {
        this.setTokenId();
        const text = reply.isLost ? '登录用户信息异常，请重新登录' : reply.msg;
        return showMessageBox({ title: '温馨提示', text, isClickBg: false });
      }
      this.setUserBaseInfo(reply.data);
      await this.goToRoleApp();
      this.store.loadIdentityData();
    } finally {
      endProgress();
    }
  }

  /**
   * Logs the user out on this phone, whatever happens. The platform is informed, but neither a refusal nor a dead
   * network can prevent the logout.
   */
  async loginout() {
    await Promise.race([api.user.logout(), new Promise((resolve) => setTimeout(resolve, 3000))]);
    endSessionAndGoToLogin('NeedAround');
  }

  /**
   * Switches to an identity, and closes all pages except its home page. The default is the user's current identity.
   * Resolves to true if the home page was opened.
   */
  async goToRoleApp({
    role = this.role,
    modCode = this.modCode,
    ...options
  }: Partial<Identity> & { choose?: boolean; timeoutMs?: number } = {}) {
    if (!this.tokenId || isRoleType(role)) return this.setIdentityAndOpenHome({ role, modCode });
    const isNewIdentity = role !== this.role || modCode !== this.modCode;
    const reply = await this.requestIdentityAndOpenHome({ role, modCode: role && modCode }, options);
    // If the platform refuses a new identity, the user stays where they are.
    if (!reply || reply.success || isNewIdentity) return Boolean(reply?.success);
    // Without a network, the user continues with the previous menus. If the identity was refused, the user must choose
    // another one.
    resetTo(reply.isLost ? homeRouteOf(role) : 'JoinSelectEntry');
    // `resetTo` has closed the certification page that the platform demands, so open it again.
    if (requiresCertification(reply) && !isRefetch()) goTo('CertiProgressGlobal');
    return reply.isLost;
  }

  /** Opens the home page of a role type, or of a user who is not logged in. This does not depend on the platform. */
  private setIdentityAndOpenHome({ role, modCode }: Identity) {
    if (role !== this.role) {
      const { authorityStore, requestTracker } = this.store;
      // Both role names for drivers have the same menus.
      const menus = isDriver(role) && isDriver(this.role) ? authorityStore.authorityList : [];
      authorityStore.removeMenusAndPermissions();
      authorityStore.setAuthorityList(menus);
      requestTracker.forget('menus');
    }
    this.setIdentity({ role, modCode: toPlatformIdentity({ role, modCode }).modCode });
    this.store.loadIdentityData();
    endProgress();
    resetTo(homeRouteOf(role));
    if (this.tokenId) void this.store.authorityStore.loadMenusAndPermissions();
    return true;
  }

  /**
   * Switches to another company without changing the identity. If the platform refuses, the previous company stays
   * selected.
   */
  async switchEnterprise(enterprise: CurrentEnterprise) {
    const { enterpriseInfo: previousEnterprise, role, modCode } = this;
    showProgress('正在切换中...');
    this.setEnterpriseInfo(enterprise);
    if (isRoleType(role)) return this.goToRoleApp();
    let mustRestore = true;
    try {
      const reply = await this.requestIdentityAndOpenHome({ role, modCode });
      mustRestore = reply?.success === false;
      return Boolean(reply?.success);
    } finally {
      // The previous company also stays if the user cancels.
      if (mustRestore) this.setEnterpriseInfo(previousEnterprise);
    }
  }

  /** Requests an identity and opens its home page. Resolves with undefined if the reply is outdated when it arrives. */
  private async requestIdentityAndOpenHome(
    { role, modCode }: Identity,
    options?: { choose?: boolean; timeoutMs?: number },
  ) {
    const isLatest = this.store.requestTracker.track('home');
    const reply = await this.store.authorityStore.listModSysByUserId({ type: role, modCode, ...options });
    if (!isLatest()) return;
    if (reply?.success) {
      resetTo(homeRouteOf(this.role));
      runDetached(() => {
        this.getUserAuthInBusiness();
        if (isDriver(this.role)) void this.loadCertification();
      });
    }
    return reply;
  }

  setIdentity({ role, modCode }: Identity) {
    this.setRole(role);
    this.setModCode(modCode);
  }

  /**
   * Removes the role and the company from the phone's storage while the user chooses another role. If they close the
   * app without choosing, it asks for a role the next time it starts.
   */
  clearStoredRoleAndEnterprise() {
    AsyncStorage.multiRemoveItem([sessionKeys.role, sessionKeys.enterpriseInfo]);
  }

  /**
   * Called when the user leaves the role selection without choosing a role. Stores the current role and company
   * again, so that they still apply the next time the app starts.
   */
  persistRoleAndEnterprise() {
    this.setIdentity(this);
    this.setEnterpriseInfo(this.enterpriseInfo);
  }

  async getUserInfo() {
    const reply = await this.store.requestTracker.getLatest('user', api.user.getUserInfo(), this.getUserInfo);
    if (reply?.success && reply.data) this.setUserBaseInfo(reply.data);
  }

  /** Loads what the user may do in the current company. */
  async detailsEntInfo() {
    const { enterpriseId } = this.enterpriseInfo;
    if (!enterpriseId) return;
    const request = api.home.getMember({ enterpriseId });
    const reply = await this.store.requestTracker.getLatest('member', request, this.detailsEntInfo);
    if (reply?.success) this.enterAuthority = reply.data ?? {};
  }

  /** Loads the companies of the current identity. */
  async getEnterpriseList() {
    this.enterpriseListState = this.tokenId ? 'loading' : 'loaded';
    if (!this.tokenId) return;
    this.setEnterpriseList();
    const { role: type, modCode: platform } = toPlatformIdentity(this);
    const request = api.user.userLogined({ type, platform });
    const reply = await this.store.requestTracker.getLatest('enterprises', request, this.getEnterpriseList);
    // A newer request will set the state.
    if (!reply) return;
    this.enterpriseListState = reply.success ? 'loaded' : 'failed';
    if (reply.success) this.setEnterpriseList(reply.data);
  }

  /**
   * Checks every minute whether the user has received a role or lost it, and then opens the matching home page. Returns
   * the timer, which the caller must stop.
   */
  loopCheckRole() {
    if (!this.tokenId) return;
    return setInterval(() => runAsRefetch(this.checkRole), 60_000);
  }

  private async checkRole() {
    const reply = await this.store.requestTracker.getLatest('roles', api.user.queryUserRoleType({}));
    if (reply?.success && Boolean(reply.data?.length) !== Boolean(this.role))
      this.getRoleAndSelectEnterprise(reply.data);
  }

  private getRoleAndSelectEnterprise(roles: unknown[] | null) {
    this.setRoleList(roles);
    return this.goToRoleApp();
  }

  async getUserAuthInBusiness() {
    const request = api.user.getUserAuthInBusiness();
    const reply = await this.store.requestTracker.getLatest('certification', request, this.getUserAuthInBusiness);
    if (!reply?.success) return;
    this.isRealName = !reply.data?.some(
      ({ validateCode, state }) => validateCode === 'REAL_NAME_AUTHENTICATION' && state === 2,
    );
  }

  loadCertification() {
    return Promise.all([this.getDriverCertInfo(), this.getApplyEnterpriseStatus()]);
  }

  /**
   * Marks the driver's documents as under review right away, because loading their state from the platform may fail.
   */
  markDocumentsSubmitted() {
    this.applyEnterpriseStatus = 1;
    void this.loadCertification();
  }

  async getDriverCertInfo() {
    const request = api.supply.getDriverCer();
    const reply = await this.store.requestTracker.getLatest('driver', request, this.getDriverCertInfo);
    if (!reply?.success) return;
    const { state, entName, reason } = reply.data ?? {};
    this.setDriverCert({ entName, reason, state: state === 2 ? 'certified' : 'toApply' });
  }

  async getApplyEnterpriseStatus() {
    const request = api.fleet.checkApply();
    const reply = await this.store.requestTracker.getLatest('application', request, this.getApplyEnterpriseStatus);
    if (!reply?.success) return;
    const { state, enterpriseName } = reply.data ?? {};
    this.applyEnterpriseStatus = state ?? null;
    if (state && !this.enterpriseInfo.enterpriseId) await this.loadDriverEnterprise(enterpriseName);
  }

  /**
   * Finds the company that the driver has applied to. Until the driver is certified, the menu reply may not contain
   * this company.
   */
  async loadDriverEnterprise(entName = '') {
    const request = api.user.listDispatchEnterprise({ entName });
    const reply = await this.store.requestTracker.getLatest('own enterprise', request);
    // The search also returns companies whose names only contain this name.
    const driverEnterprise = reply?.success && reply.data?.find((item) => !entName || item.entName === entName);
    // In the meantime, the user may have joined a company, or another user may have logged in. Their company must not
    // be replaced.
    if (driverEnterprise && !this.enterpriseInfo.enterpriseId) this.setDriverEnterprise(driverEnterprise);
  }

  /** Awaits a request that makes a driver leave a company. */
  async awaitLeaveRequest(request: Promise<ServerReply>) {
    let reply: ServerReply | undefined;
    try {
      return (reply = await request);
    } finally {
      // Without a reply, the driver may have left anyway. The next reload of the menus can then remove the company.
      if (!reply || reply.isLost) this.setEnterpriseInfo({ ...this.enterpriseInfo, mayHaveLeft: true });
    }
  }

  /** Runs the callback if no application to a company is pending, or after the user has withdrawn it. */
  async checkApplyEnterprise(onAllowed: () => unknown) {
    const reply = await api.fleet.checkApply();
    if (!reply.success) return requiresLogin(reply) ? undefined : tip(reply.msg);
    if (reply.data?.state !== 1) return onAllowed();

    showMessageBox({
      title: '您已申请加入',
      subject: reply.data.enterpriseName,
      text: '请联系企业人员审核；若需加入其他物流公司，可点击下方“撤销申请”',
      // Users in a hurry tap the coloured button without reading, so it must not withdraw anything.
      okText: '取消',
      cancelText: '撤销申请',
      cancelFn: async () => {
        const request = api.fleet.cancelApply();
        const withdrawalReply = await (this.membership === 'applicant' ? this.awaitLeaveRequest(request) : request);
        tip(withdrawalReply.success ? '撤销申请成功' : withdrawalReply.msg);
        if (!withdrawalReply.success) {
          if (withdrawalReply.isLost) void runInBackground(this.store.authorityStore.reloadMenusAndEnterprise);
          return;
        }
        if (this.membership === 'applicant') {
          // Remove the company now, because `updateEnterprise` would keep it.
          this.setEnterpriseInfo();
          // If the application was only for a review of new documents, the driver may still belong to the company. This
          // request then restores it.
          void runInBackground(this.getApplyEnterpriseStatus);
        }
        await onAllowed();
      },
    });
  }

  /**
   * Reloads what depends on other people's decisions: the user's company with its menus, and a driver's application and
   * certification.
   */
  reloadMembership() {
    if (!this.tokenId) return;
    void this.store.authorityStore.reloadMenusAndEnterprise();
    if (!isDriver(this.role)) return;
    void this.getUserAuthInBusiness();
    void this.loadCertification();
  }

  async listDepositSourceEnterpriseId() {
    const request = api.supply.listDepositSourceEnterpriseId({});
    const { requestTracker } = this.store.basicStore;
    const reply = await requestTracker.getLatest('deposit', request, this.listDepositSourceEnterpriseId);
    if (reply?.success) this.setSpecialEnterpriseIdList(reply.data);
  }

  /**
   * Loads the certification steps for `sceneCode`, the platform's code for a set of certifications. The wizard then
   * leads the user through them.
   */
  async businessPrepareFromScene(sceneCode: string) {
    this.sceneCode = sceneCode;
    const reply = await api.user.businessPrepareFromScene({ sceneCode });
    if (reply.success && reply.data) this.setGlobalCertiProcess(reply.data);
    return reply;
  }

  /** Continues with the next certification step. Resolves with the remaining steps. */
  async businessPrepareFromSceneNoFetch() {
    const remainingSteps = this.globalCertiProcess.need_do?.slice(1) ?? [];
    this.setGlobalCertiProcess({ ...this.globalCertiProcess, need_do: remainingSteps });
    return remainingSteps;
  }
}
