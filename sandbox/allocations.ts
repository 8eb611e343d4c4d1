import dayjs from 'dayjs';

import { type Data, type Enterprise, now, type Row } from './data';
import { stationCardPurposes } from './entOilSamples';
import { type Call, refuse } from './handlers';
import { formatMoney } from './oilHelpers';
import { createAllocationTransaction, type OilAllocation } from './oilSamples';

/** How long an employee of the company takes to approve an allocation, in milliseconds. */
const approvalDurationMs = 60_000;

export const plateOfDriver = (data: Data, driverId: string) =>
  data.cars.find(({ driverIds }) => driverIds.includes(driverId))?.carNo ?? '';

/**
 * Returns the card on which the company puts money, so that the driver can pay at the platform's own stations. Creates
 * the card if there is none yet.
 */
export function getOrCreateStationCard(data: Data, userId: string, { enterpriseId, entName }: Enterprise) {
  const existingCard = data.oil.stationCards.find(
    (other) => other.userId === userId && other.legalCustId === enterpriseId,
  );
  if (existingCard) return existingCard;
  const card = { id: data.nextId(), userId, legalName: entName, legalCustId: enterpriseId };
  data.oil.stationCards.push(card);
  return card;
}

function approve(data: Data, allocation: OilAllocation) {
  if (allocation.status !== 1) return;
  Object.assign(allocation, { status: 2, updateTime: now() });
  data.ledger.addTransaction(createAllocationTransaction(allocation));
}

type AllocationFields = {
  userId: string;
  enterpriseId: string;
  amount: number;
  discount?: number;
  wayId?: unknown;
} & Row;

/**
 * Creates an allocation of money to a driver's card. The driver and the company see the same record, no matter which of
 * them started it.
 */
export function createAllocation(
  { data }: Call,
  { userId, enterpriseId, amount, discount = 0, wayId = stationCardPurposes[0].id, ...otherFields }: AllocationFields,
) {
  if (!(amount + discount > 0)) refuse('拨油金额必须大于0');
  const enterprise = data.enterprises.find((other) => other.enterpriseId === enterpriseId) ?? refuse('没有这家企业');
  const driver = data.people.find((person) => person.userId === userId) ?? refuse('司机不存在');
  const id = data.nextId();
  const allocation: OilAllocation = {
    id,
    cardId: getOrCreateStationCard(data, userId, enterprise).id,
    userId,
    enterpriseId,
    legalName: enterprise.entName,
    status: 1,
    oilPumpNo: `BY${dayjs().format('YYYYMMDD')}${id}`,
    carownerCustName: driver.name,
    carownerPhone: driver.wholeMobile,
    carNo: plateOfDriver(data, userId),
    oilPumpAmount: (Math.round(amount * 100) + Math.round(discount * 100)) / 100,
    oilPumpAmountNomal: amount, // sic
    oilPumpAmountYouhui: discount,
    wayId,
    pumpWayName:
      stationCardPurposes.find((stationCardPurpose) => stationCardPurpose.id === wayId)?.name ??
      refuse('请选择拨油用途'),
    createTime: now(),
    ...otherFields,
  };
  data.oil.allocations.unshift(allocation);
  data.runLater(approvalDurationMs, () => approve(data, allocation));
  return allocation;
}

const formatAmounts = ({ oilPumpAmount, oilPumpAmountNomal, oilPumpAmountYouhui }: OilAllocation) => ({
  oilPumpAmount: formatMoney(oilPumpAmount),
  oilPumpAmountNomal: formatMoney(oilPumpAmountNomal), // sic
  oilPumpAmountYouhui: formatMoney(oilPumpAmountYouhui),
});

const stateNames = ['', '待审核', '已拨油', '已拒绝', '已退回', '已取消'];
/** Returns an allocation as the company's manager sees it. */
export const toAllocationReply = (allocation: OilAllocation) => ({
  ...allocation,
  ...formatAmounts(allocation),
  status: { code: allocation.status, name: stateNames[allocation.status] },
});

const stateNamesForDriver = ['', '待拨油', '已拨油', '已拒绝', '已回退'];
/** Returns an allocation as its driver sees it. If it was cancelled, the driver sees it as rejected. */
export function toDriverAllocationReply(allocation: OilAllocation) {
  const value = allocation.status === 5 ? 3 : allocation.status;
  return { ...allocation, ...formatAmounts(allocation), status: { value, name: stateNamesForDriver[value] } };
}
