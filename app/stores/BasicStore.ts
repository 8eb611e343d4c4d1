import { makeAutoObservable } from 'mobx';

import { api } from '@/app/api';
import type { DeviceFields, FeatureFlag } from '@/app/api/apiTypes';
import { config, readSystemInfo } from '@/app/config';
import { BridgeManager, DataModule, hotUpdate, type SystemInfo } from '@/app/host';
import { runInBackground, tip } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';

import type { Agreement, User } from './records';
import { RequestTracker } from './RequestTracker';
import type { RootStore } from './RootStore';
import { isOutdated } from './version';

const agreementCodes = ['user_register_agreement', 'privacy_policy', 'info_share_list', 'contract_agreement'];

/** Data that is the same for every user: hotlines, agreements, the features of this version, and the phone itself. */
export class BasicStore {
  serviceNum = '';
  qvyhHostline = ''; // sic
  cnpcServiceMobile = '';
  /** The agreements in force. A missing one is null, so that the others keep their positions. */
  agreements: (Agreement | null)[] = [];
  appVersionOperationMap: Record<string, FeatureFlag | undefined> = {};
  /** Addresses of the platform's web pages, by their codes in the platform's settings. */
  pageUrls: Record<string, string | undefined> = {};
  systemInfo: Partial<SystemInfo> = {};
  /** Keeps track of the requests that do not belong to a session. */
  readonly requestTracker = new RequestTracker();

  constructor(readonly store: RootStore) {
    makeAutoObservable(this, { store: false, requestTracker: false }, { deep: false, autoBind: true });
  }

  /**
   * State of the request for the features that the platform has enabled: 'loading' or 'failed'. Undefined before the
   * first request, and after a successful reply.
   */
  get featureFlagsLoadState() {
    return this.requestTracker.loadStateOf('operations');
  }

  /** What the platform records about the phone at every login. */
  get deviceFields(): DeviceFields {
    const { appVersion, os, sysVersionNum, brand, model, deviceName } = this.systemInfo;
    const { terminalCode } = config;
    return { terminalCode, appVersion, terminalType: os, versionNum: sysVersionNum, brand, model, deviceName };
  }

  /** Offers a newer version of the app. If there is none and the user started the check (`manual`), says so. */
  async checkVersion(manual = false) {
    const installedVersion = await readSystemInfo();
    const params = { type: installedVersion.os, appCode: config.terminalCode, modType: this.store.userStore.role };
    const requestLatestVersion = () => api.home.checkVersion(params);
    const reply = await (manual ? requestLatestVersion() : runInBackground(requestLatestVersion));
    if (!reply.success) return;
    const { data: latestVersion } = reply;
    if (latestVersion && isOutdated(installedVersion, latestVersion)) {
      DataModule.downloadApk(latestVersion.appFileId, latestVersion.deployNote, latestVersion.mustUpdate === 1, manual);
    } else if (manual) tip('已经是最新版本');
  }

  /** Returns a platform setting, or undefined if it has not arrived. */
  private async getSetting(code: string, retry: () => unknown) {
    const reply = await this.requestTracker.getLatest(code, api.user.getConfigValue({ code }), retry);
    return reply?.success ? reply.data?.keys : undefined;
  }

  async getCustomService() {
    const number = await this.getSetting(`${config.terminalCode}kfdh`, this.getCustomService);
    if (number === undefined) return;
    this.serviceNum = number;
    AsyncStorage.setItem(cache.SERVICE_NUMBER, number);
  }

  async getQvyhHotline() {
    this.qvyhHostline = (await this.getSetting('ykktzx', this.getQvyhHotline)) ?? this.qvyhHostline;
  }

  async getCnpcServiceMobile() {
    const number = await this.getSetting('cnpc_service_mobile', this.getCnpcServiceMobile);
    this.cnpcServiceMobile = number ?? this.cnpcServiceMobile;
  }

  async loadPageUrl(code: string) {
    if (this.pageUrls[code]) return;
    const url = await this.getSetting(code, () => this.loadPageUrl(code));
    if (url) this.pageUrls = { ...this.pageUrls, [code]: url };
  }

  async getAgreementByArray() {
    const request = api.file.getContentInfoListByCode(agreementCodes);
    const reply = await this.requestTracker.getLatest('agreements', request, this.getAgreementByArray);
    if (reply?.success) this.agreements = reply.data ?? [];
  }

  async getAppVersionOperation() {
    const version = await new Promise<string>((resolve) => BridgeManager.getAppVersion(resolve));
    if (version) await this.loadFeatureFlags(version, (await readSystemInfo()).os);
  }

  private async loadFeatureFlags(versionNum: string, type?: string) {
    const request = api.user.getOperation({
      terminalCode: config.terminalCode,
      type,
      versionNum,
    });
    const reply = await this.requestTracker.getLatest('operations', request, () =>
      this.loadFeatureFlags(versionNum, type),
    );
    if (!reply?.success || !reply.data?.length) return;
    this.appVersionOperationMap = Object.fromEntries(reply.data.map((operation) => [operation.code, operation]));
  }

  async getSystemInfo() {
    this.systemInfo = await readSystemInfo();
  }

  /** Reports the user's phone and app version to the platform. */
  async reportDevice({ name, custId, wholeMobile }: User) {
    const [phone, update] = await Promise.all([readSystemInfo(), hotUpdate.getCurrentVersionInfo()]);
    this.systemInfo = phone;
    await api.user.insertUserDeviceInfo({
      ...this.deviceFields,
      hotUpdateVersion: update.name ? `${phone.appVersion}.${update.name}` : '',
      name,
      userId: custId,
      mobile: wholeMobile,
    });
  }
}
