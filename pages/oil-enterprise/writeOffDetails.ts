/*
 * Converts two kinds of records into the common form for detail pages: purchases charged to a
 * company's cards, and changes to a driver's account for the platform's own stations. For an
 * account change, the code of the business type selects the icon, the rows and the optional parts.
 * Allocations reuse the rows of their own detail page, so that both pages stay alike.
 */
import type { Amount, EnumValue } from '@/app/utils';
import { formatCardUser, formatYuanIfKnown, type RecordDetails, withoutSign } from '@/business/oil';
import type { PlatformStationTransaction } from '@/business/oil/apiTypes';

import { toPlatformStationAllocationRows } from './platformStationAllocationDetails';

type WriteOffField =
  | 'stationName'
  | 'oilLabel'
  | 'cnpcOrderTime'
  | 'entName'
  | 'organizationName'
  | 'userName'
  | 'mobile'
  | 'cardNo'
  | 'cardOwnerName';
/** A fuel purchase that a PetroChina station has charged to one of the company's cards. */
export type WriteOff = Partial<Record<WriteOffField, string>> & {
  /** 4 means successful. */
  verificationStatus?: EnumValue;
  amount?: Amount;
  oilPrice?: Amount;
  oilCount?: Amount;
  cardType?: EnumValue;
};

export function toWriteOffDetails(record: WriteOff): RecordDetails {
  // The price and the volume are shown only if they are numbers other than 0, so "0.00" leaves the
  // row without a value instead of showing "0.00L".
  const { verificationStatus: status, oilPrice, oilCount, cardType } = record;
  // Cards of other types get no row for the type. A vehicle's card (1) also gets a plate number,
  // which is stored as the name of the card's owner.
  const isVehicleOrDriverCard = cardType?.code === 1 || cardType?.code === 2;
  return {
    icon: status?.code === 4 ? 'iconSuccessGreen' : 'iconWaringGray',
    state: status?.name,
    amount: `¥${record.amount ?? ''}`,
    caption: '订单金额',
    rows: [
      ['油站', record.stationName],
      ['油品', record.oilLabel],
      ['油品单价', Number(oilPrice) ? `￥${oilPrice}` : undefined],
      ['加油升数', Number(oilCount) ? `${oilCount}L` : undefined],
      ['下单时间', record.cnpcOrderTime],
      ['所属公司', record.entName],
      ['所属机构', record.organizationName],
      ['油卡使用人', formatCardUser(record)],
      ['卡号', record.cardNo],
      isVehicleOrDriverCard && ['油卡类型', cardType.name],
      cardType?.code === 1 && ['车牌号', record.cardOwnerName],
    ],
  };
}

/**
 * Codes that are not listed, such as 3, get the green success icon.
 */
const icons: Record<number, RecordDetails['icon'] | undefined> = {
  1: 'iconOilSuccessGreen',
  2: 'iconResaveGreen',
  4: 'iconResaveGreen',
  5: 'iconChangeGreen',
  6: 'iconChangeGreen',
};

/**
 * If the details are undefined, the rows still appear, but without the values that come from them.
 */
function toTransactionRows(
  code: number,
  { businessNo, createTime, businessDetailVO: details = {} }: PlatformStationTransaction,
): RecordDetails['rows'] {
  // The order number comes from the transaction itself, while the other values are in its details.
  if (code === 1 || code === 2) {
    return [
      ...toPlatformStationAllocationRows(businessNo, details, formatYuanIfKnown(details.oilAmountPer)),
      ['拨油备注', details.rejectReason],
    ];
  }
  // Transfers between two drivers. The time is that of the details, not that of the transaction as
  // in the rows below.
  if (code === 5 || code === 6) {
    return [
      ['所属企业', details.outEnterpriseName],
      ['转出司机姓名', details.outDriverName],
      ['转出司机手机', details.outDriverMobile],
      ['转入司机姓名', details.inDriverName],
      ['转入司机手机', details.inDriverMobile],
      ['操作人', details.updateUserName],
      ['操作时间', details.createTime],
    ];
  }
  // Used for purchases and refunds (3 and 4), and also for unknown codes.
  return [
    ['订单号', details.pumpOilNo],
    ['油站', details.stationName],
    ['枪号', details.gunNo],
    ['挂牌价', details.writeOffAmountPer],
    ['加油升数', details.oilCount],
    ['核销时间', createTime],
    ['所属公司', details.legalName],
    ['司机姓名', details.driverName],
    ['司机手机号', details.driverMobile],
    ['车牌号', details.carNo],
    ['核销人', details.driverName],
  ];
}

export function toTransactionDetails(transaction: PlatformStationTransaction, title: string): RecordDetails {
  const { businessType, money, businessDetailVO: details = {} } = transaction;
  const code = businessType?.code ?? 0;
  // Only these codes have payers: an empty list if none are known, and undefined for other codes.
  const isRefuelOrRefund = code === 3 || code === 4;
  // For these codes, a missing proof is null, whereas for others it is undefined, so "none
  // uploaded" differs from "not applicable". The recall reason also appears only for them.
  const showsVouchers = code === 2 || code === 3;
  return {
    icon: icons[code] ?? 'iconSuccessGreen',
    state: title,
    amount: `¥${withoutSign(money)}`,
    caption: '金额',
    payers: isRefuelOrRefund ? (details.detailAPPVOList ?? []) : undefined,
    rows: toTransactionRows(code, transaction),
    proof: showsVouchers ? (details.proof ?? null) : undefined,
    notes: [showsVouchers && Boolean(details.backReason) && ['收回理由:', details.backReason]],
  };
}
