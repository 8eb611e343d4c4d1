import dayjs from 'dayjs';

import { type Data, type Enterprise, now, type Row } from './data';
import { stationCardPurposes } from './entOilSamples';
import { type Call, refuse } from './handlers';
import { formatMoney } from './oilHelpers';
import { allocationBooking, type OilAllocation } from './oilSamples';

/** How long an employee of the company takes to approve an allocation, in milliseconds. */
const approval = 60_000;

export const plateOf = (data: Data, driverId: string) =>
  data.cars.find(({ driverIds }) => driverIds.includes(driverId))?.carNo ?? '';

/**
 * Returns the card on which the company puts money, so that the driver can pay at the platform's own stations. Creates
 * the card if there is none yet.
 */
export function stationCardOf(data: Data, userId: string, { enterpriseId, entName }: Enterprise) {
  const known = data.oil.cards.find((other) => other.userId === userId && other.legalCustId === enterpriseId);
  if (known) return known;
  const card = { id: data.nextId(), userId, legalName: entName, legalCustId: enterpriseId };
  data.oil.cards.push(card);
  return card;
}

function approve(data: Data, pump: OilAllocation) {
  if (pump.status !== 1) return;
  Object.assign(pump, { status: 2, updateTime: now() });
  data.ledger.book(allocationBooking(pump));
}

type Asked = { userId: string; enterpriseId: string; amount: number; discount?: number; wayId?: unknown } & Row;

/**
 * Creates an allocation of money to a driver's card. The driver and the company see the same record, no matter which of
 * them started it.
 */
export function createAllocation(
  { data }: Call,
  { userId, enterpriseId, amount, discount = 0, wayId = stationCardPurposes[0].id, ...more }: Asked,
) {
  if (!(amount + discount > 0)) refuse('拨油金额必须大于0');
  const enterprise = data.enterprises.find((other) => other.enterpriseId === enterpriseId) ?? refuse('没有这家企业');
  const driver = data.people.find((person) => person.userId === userId) ?? refuse('司机不存在');
  const id = data.nextId();
  const pump: OilAllocation = {
    id,
    cardId: stationCardOf(data, userId, enterprise).id,
    userId,
    enterpriseId,
    legalName: enterprise.entName,
    status: 1,
    oilPumpNo: `BY${dayjs().format('YYYYMMDD')}${id}`,
    carownerCustName: driver.name,
    carownerPhone: driver.wholeMobile,
    carNo: plateOf(data, userId),
    oilPumpAmount: (Math.round(amount * 100) + Math.round(discount * 100)) / 100,
    oilPumpAmountNomal: amount, // sic
    oilPumpAmountYouhui: discount,
    wayId,
    pumpWayName:
      stationCardPurposes.find((stationCardPurpose) => stationCardPurpose.id === wayId)?.name ??
      refuse('请选择拨油用途'),
    createTime: now(),
    ...more,
  };
  data.oil.allocations.unshift(pump);
  data.runLater(approval, () => approve(data, pump));
  return pump;
}

const amountsOf = ({ oilPumpAmount, oilPumpAmountNomal, oilPumpAmountYouhui }: OilAllocation) => ({
  oilPumpAmount: formatMoney(oilPumpAmount),
  oilPumpAmountNomal: formatMoney(oilPumpAmountNomal), // sic
  oilPumpAmountYouhui: formatMoney(oilPumpAmountYouhui),
});

const states = ['', '待审核', '已拨油', '已拒绝', '已退回', '已取消'];
/** Returns an allocation as the company's manager sees it. */
export const allocationReply = (pump: OilAllocation) => ({
  ...pump,
  ...amountsOf(pump),
  status: { code: pump.status, name: states[pump.status] },
});

const driverStates = ['', '待拨油', '已拨油', '已拒绝', '已回退'];
/** Returns an allocation as its driver sees it. If it was cancelled, the driver sees it as rejected. */
export function driverAllocationReply(pump: OilAllocation) {
  const value = pump.status === 5 ? 3 : pump.status;
  return { ...pump, ...amountsOf(pump), status: { value, name: driverStates[value] } };
}
