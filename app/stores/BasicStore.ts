import { makeAutoObservable } from 'mobx';

import { api } from '@/app/api';
import { config, systemInfo } from '@/app/config';
import { BridgeManager, DataModule, hotUpdate, type SystemInfo } from '@/app/host';
import { tip } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';

import type { Agreement, User } from './records';
import type { RootStore } from './RootStore';
import { isOutdated } from './version';

type Version = {
  versionNum?: number | string;
  versionName?: string;
  appFileId: string;
  deployNote: string;
  /** 1 = the app is of no use without it. */
  mustUpdate?: number;
};
/** `state`: 1 = on, 2 = off. */
type Operation = { code: string; state: number };

const agreementCodes = ['user_register_agreement', 'privacy_policy', 'info_share_list', 'contract_agreement'];

async function configured(code: string) {
  const reply = await api.user.getConfigValue<{ keys: string }>({ code });
  return reply.success ? reply.data?.keys : undefined;
}

/** What is the same for every user: hotlines, agreements, features of this version, the phone itself. */
export class BasicStore {
  serviceNum = '';
  qvyhHostline = ''; // sic
  cnpcServiceMobile = '';
  /** The agreements in force; the place of a missing one stays empty. */
  agreements: (Agreement | null)[] = [];
  appVersionOperationMap: Record<string, Operation | undefined> = {};
  systemInfo: Partial<SystemInfo> = {};

  constructor(readonly store: RootStore) {
    makeAutoObservable(this, { store: false }, { deep: false, autoBind: true });
  }

  /** What the platform records of the phone with every login. */
  get deviceFields() {
    const { appVersion, os, sysVersionNum, brand, model, deviceName } = this.systemInfo;
    const { terminalCode } = config;
    return { terminalCode, appVersion, terminalType: os, versionNum: sysVersionNum, brand, model, deviceName };
  }

  /** Offers a newer version of the app; who asked for it himself also hears that there is none. */
  async checkVersion(manual = false) {
    const installed = await systemInfo();
    const reply = await api.home.checkVersion<Version>({
      type: installed.os,
      appCode: config.terminalCode,
      modType: this.store.userStore.role,
    });
    if (!reply.success) return;
    const { data: latest } = reply;
    if (latest && isOutdated(installed, latest)) {
      DataModule.downloadApk(latest.appFileId, latest.deployNote, latest.mustUpdate === 1, manual);
    } else if (manual) tip('已经是最新版本');
  }

  async getCustomService() {
    const number = await configured(`${config.terminalCode}kfdh`);
    if (number === undefined) return;
    this.serviceNum = number;
    AsyncStorage.setItem(cache.SERVICE_NUMBER, number);
  }

  async getQvyhHotline() {
    this.qvyhHostline = (await configured('ykktzx')) ?? this.qvyhHostline;
  }

  async getCnpcServiceMobile() {
    this.cnpcServiceMobile = (await configured('cnpc_service_mobile')) ?? this.cnpcServiceMobile;
  }

  async getAgreementByArray() {
    const reply = await api.file.getContentInfoListByCode<(Agreement | null)[]>(agreementCodes);
    if (reply.success) this.agreements = reply.data ?? [];
  }

  getAppVersionOperation() {
    BridgeManager.getAppVersion(async (version) => {
      if (!version) return;
      const { os } = await systemInfo();
      const fields = { terminalCode: config.terminalCode, type: os, versionNum: version };
      const reply = await api.user.getOperation<Operation[] | null>(fields);
      if (!reply.success || !reply.data?.length) return;
      this.appVersionOperationMap = Object.fromEntries(reply.data.map((operation) => [operation.code, operation]));
    });
  }

  async getSystemInfo() {
    this.systemInfo = await systemInfo();
  }

  /** Tells the platform with which phone and version a user works. */
  async recordDevice({ name, custId, wholeMobile }: User) {
    const [phone, update] = await Promise.all([systemInfo(), hotUpdate.getCurrentVersionInfo()]);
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
