import dayjs from 'dayjs';

import { type AnyParams, goBack, goTo, goToByName, pushPage, remountAndGoTo } from '@/app/navigation';
import type { Amount } from '@/app/utils';

import { type CostType, isFuelOrUreaCost } from './costs';

/** Params for a report form. The ids identify the earlier report if one is being resubmitted. */
export type ReportParams = {
  data?: CostType;
  /**
   * Usually the page that opened the form. It determines whether a report is loaded, and where the app goes afterwards.
   */
  routerFrom?: string;
  costVerifyId?: string;
  costOilId?: string;
  /** A fuel purchase that was just paid for. */
  oilInfo?: { oilCount?: Amount; amount?: Amount; price?: Amount };
  pageCode?: string;
};

/** Whether the form starts with the content of an earlier report. */
export const isResubmission = ({ routerFrom = '' }: ReportParams) =>
  ['DriverExpenseReportDetail', 'DriverAddOilReportDetail', 'MessageCenterList'].includes(routerFrom);

const valueLimit = 1000000;
type ReportValues = { money: string; oilCount?: string; mileage?: string };
/** Returns an error message if the report cannot be sent. Only some companies require the odometer reading. */
export function validateCostReport({ money, oilCount = '', mileage }: ReportValues, needsMileage = false) {
  if (Number(money) >= valueLimit) return '上报金额不能超过1000000';
  if (Number(oilCount) >= valueLimit) return '上报油量不能超过1000000';
  if (needsMileage && !mileage) return '请填写表显里程';
}

/** Opens the form for this type of cost. */
export function openCostReportForm(data: CostType) {
  const params = { data, routerFrom: 'DriverExpenseTpyeList', oilInfo: {} };
  if (isFuelOrUreaCost(data.code)) goTo('DriverAddOilReport', params);
  else if (data.code === 'repairCost' || data.code === 'otherCost') goTo('DriverExpenseReport', params);
}

export const toRecordsParams = (kind?: string) => ({ pageType: isFuelOrUreaCost(kind) ? 2 : 1, pageCode: kind });

/**
 * How to return from the report form, for each value of `routerFrom`. For pages that are not listed here, the app shows
 * the records instead.
 */
const returnActions: Record<string, (() => unknown) | undefined> = {
  MessageCenterList: goBack,
  QvyhSriverShellOrder: () => goTo('QvyhSriverShellOrder'), // sic
  OilPlatformQVAddOilDriver: () => remountAndGoTo('OilPlatformQVAddOilDriver', { current: 0 } as AnyParams),
  OilPlatformTransactionRecord: () => goToByName('OilPlatformTransactionRecord'),
};

/**
 * Params for the records page. The list includes the day of the cost, because drivers who do not find their report
 * there would send it again.
 */
const toRecordsParamsSince = (kind?: string, costTime = '') => ({
  ...toRecordsParams(kind),
  since: costTime.slice(0, 10),
});

/** Opens the records on top of a report that is being filled in. */
export const openRecords = (kind?: string, costTime?: string) =>
  pushPage('DriverExpenseReportRecord', { ...toRecordsParamsSince(kind, costTime), isFormOpenBelow: true });

export function leaveReportForm({ routerFrom = '' }: ReportParams, kind?: string, costTime?: string) {
  const returnFromForm = returnActions[routerFrom];
  if (returnFromForm) returnFromForm();
  else remountAndGoTo('DriverExpenseReportRecord', toRecordsParamsSince(kind, costTime));
}

/** Returns an error message if these two days are not a valid range. */
export function validateDateRange(start: string, end: string) {
  const today = dayjs().format('YYYY-MM-DD');
  if (!start || !end) return '开始时间和结束时间必填';
  if (start > today || end > today) return '只能查看今天之前的数据';
  if (start > end) return '开始时间要小于结束时间';
}
