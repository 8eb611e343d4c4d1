/*
 * Covers the data side of allocating money to drivers for the platform's own stations. The loaders
 * fetch drivers, accounts and purposes, and toDriver turns an account into the kind of record that
 * the form holds. A filled form goes through validateAllocationForm first, and only a valid one
 * should be converted by toRequestFields. Until then, the form keeps its amounts as text.
 */
import { api } from '@/app/api';
import type { ServerReply } from '@/app/request';
import type { Amount } from '@/app/utils';
import { normalizePlateOrVin } from '@/common/plate/plateRule';

import type { PlatformStationAllocationRequest, PlatformStationPurpose } from './apiTypes';

/** A driver's account for the platform's own stations. */
export type OwnStationAccount = {
  id: string;
  /** "N" enabled, "Y" disabled. */
  status?: string;
  legalCustId?: string;
  legalCustName?: string;
  carownerName?: string;
  carownerPhone?: string;
  carownerCustId?: string;
  ownerBalance?: Amount;
  carNo?: string;
};

/** A company user who has verified their identity. */
export type RealUser = {
  userId?: string;
  userName?: string;
  mobile?: string;
  custId?: string;
  ownerBalance?: Amount;
  carNo?: string;
  uniqueKey?: string;
};

type ListReply<Row> = ServerReply<{ list?: Row[] } | null>;
/**
 * Unwraps the list, so that callers get a plain array. A successful reply without a list gives [],
 * whereas a failed one has undefined data, which keeps "nothing found" and "not loaded" apart.
 */
const toRowsReply = <Row>(reply: ListReply<Row>): ServerReply<Row[]> =>
  reply.success ? { ...reply, data: reply.data?.list ?? [] } : { ...reply, data: undefined };

/**
 * Requests everything as one page, so rows after the first 10000 would not be loaded.
 */
const allRowsParams = { pageSize: 10000, pageNo: 1 };

/** Loads a company's drivers whose name or mobile number matches. */
export const loadDrivers = async (nameOrMobile: string, enterpriseId?: string) =>
  toRowsReply(await api.energy.queryRealUserList({ ...allRowsParams, nameOrMobile, enterpriseId }));
export const loadAccounts = async (nameOrMobile = '') =>
  toRowsReply(await api.energy.queryAccountList({ ...allRowsParams, nameOrMobile }));

export const loadPlatformStationPurposes = (fields: { pageNo: number; pageSize: number; del?: number }) =>
  api.energy.pagePumpOilWay(fields);

/**
 * The customer id is the car owner's, not legalCustId. The fields userId and uniqueKey stay unset,
 * so a driver made from an account can't be identified by them.
 */
export const toDriver = (account: OwnStationAccount): RealUser => ({
  userName: account.carownerName,
  mobile: account.carownerPhone,
  custId: account.carownerCustId,
  ownerBalance: account.ownerBalance,
  carNo: account.carNo,
});

export type PlatformStationAllocationForm = {
  driver?: RealUser;
  carNo: string;
  baseAmount: string;
  discountAmount: string;
  oilPrice: string;
  purpose?: PlatformStationPurpose;
  picUrl: string;
};

/**
 * An empty amount counts as 0: "100" and "" give "100.00".
 */
export const totalOf = ({
  baseAmount,
  discountAmount,
}: Pick<PlatformStationAllocationForm, 'baseAmount' | 'discountAmount'>) =>
  (Number(baseAmount) + Number(discountAmount)).toFixed(2);

/** Returns the message for the first missing or invalid field, or undefined if the form can be submitted. */
export function validateAllocationForm(form: PlatformStationAllocationForm) {
  // The order of the checks decides which message appears if several fields are wrong.
  if (!form.driver?.userName) return '请选择司机';
  // Tests the normalised value, so a plate number that consists of spaces counts as missing.
  if (!normalizePlateOrVin(form.carNo)) return '请填写车牌号';
  if (!form.baseAmount) return '请填写基础金额';
  // Compares the rounded total, so 0.004 is rejected because it becomes "0.00".
  if (Number(totalOf(form)) <= 0) return '拨油总金额必须大于0';
  return form.purpose ? undefined : '请选择拨油用途';
}

/**
 * Expects a validated form, because wayId would be NaN without a purpose. An empty price is sent
 * as null, but an empty discount as 0. The plate number is normalised again, since the form still
 * holds the text as it was entered.
 */
export const toRequestFields = ({
  driver,
  purpose,
  ...form
}: PlatformStationAllocationForm): PlatformStationAllocationRequest => ({
  carNo: normalizePlateOrVin(form.carNo),
  wayId: Number(purpose?.id),
  oilAmount: form.oilPrice ? Number(form.oilPrice) : null,
  ownerCustId: driver?.custId,
  ownerPhone: driver?.mobile,
  ownerCustName: driver?.userName,
  pumpAmountNomal: Number(form.baseAmount), // sic
  pumpAmountYouhui: Number(form.discountAmount), // sic
  picUrl: form.picUrl,
});
