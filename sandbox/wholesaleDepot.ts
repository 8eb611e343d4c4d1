/*
 * Handles what follows a purchase: taking fuel out of a depot, the addresses and vehicles for it,
 * and the contracts that payment depends on. All handlers work on the company's records from
 * wholesaleDataOf. A pickup holds a reference to its sale, so addTake and cancelTake keep the
 * sale's taken weight and state in step with its pickups. A contract moves through three calls in
 * order: submitSignInfo creates it, the contract list makes it ready to sign, and
 * updateContractState completes it after the signing page has reported back.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, roundToCents, roundToThreeDecimals, type Row } from './data';
import { type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { isInPeriod, matchesCodes } from './oilHelpers';
import { registerContractToSign } from './signing';
import { anyContainsText, deliverLater, findById, toSaleReply, wholesaleDataOf } from './wholesaleData';
import { findOption, orderStateOf, type Pickup } from './wholesaleSamples';

/**
 * Flattens a pickup and its sale into one row. The order of the spreads matters: id, state,
 * createTime and remark exist on both, and the pickup's values have to win. The sale still
 * contributes fields such as saleCount and canTakeCount.
 */
const toPickupReply = ({ entName }: { entName: string }, { sale, ...pickup }: Pickup): Row => ({
  ...toSaleReply(sale),
  entName,
  ...pickup,
});

const pickupHandlers: Handlers = handlersFor('wholesale', {
  // Reserves weight on a sale and records the pickup. With 12 of 32 tons taken, a pickup of 5
  // gives 17 and state 2, while a pickup of 20 gives 32 and state 3.
  addTake(call) {
    const records = wholesaleDataOf(call);
    const { businessId, takeCount, deliveryTime, transportDriverId, remark } = call.params;
    const sale = findById(records.sales, businessId);
    const weight = roundToThreeDecimals(Number(takeCount));
    // Only a paid order (1) or one that is partly taken (2) has fuel to give out.
    if (![1, 2].includes(sale.state.code)) refuse('订单还不能提油');
    if (!(weight > 0) || weight > 35) refuse('单次提油量不得大于35吨');
    // The difference is rounded because of binary fractions: 0.3 - 0.2 gives slightly less than
    // 0.1, so a pickup of the last 0.1 tons would be refused.
    if (weight > roundToThreeDecimals(sale.saleCount - sale.takedStock)) refuse('提油量超过可提油量');
    // The vehicle is optional, but an unknown id is refused. This has to happen before the sale is
    // changed, so that a refused call reserves no weight.
    const car = transportDriverId ? findById(records.cars, transportDriverId) : undefined;
    sale.takedStock = roundToThreeDecimals(sale.takedStock + weight);
    sale.state = orderStateOf(sale.takedStock < sale.saleCount ? 2 : 3);
    // The vehicle's fields are copied, so later edits in editTransportDriver don't alter this
    // pickup. The sale is stored by reference, because cancelTake gives the weight back through
    // it.
    const pickup: Pickup = {
      ...(car && { carNo: car.carNo, driverName: car.driverName, driverMobile: car.driverMobile, idCard: car.idCard }),
      id: call.data.nextId(),
      sale,
      takeCount: weight,
      takeMoney: roundToCents(weight * Number(sale.salePrice)),
      appState: { code: 1, name: '配送中' },
      state: { code: 1 },
      createTime: now(),
      createUserName: call.caller.name,
      deliveryTime,
      remark,
    };
    records.pickups.unshift(pickup);
    deliverLater(call, pickup);
  },
  [routeOf(lists.wholesale.pageTake)](call) {
    const { brandIds, oilTypes, appState, depotOrTakeNo } = call.params;
    // The text search covers the depot, the sale number and the pickup's id. The period applies to
    // the creation of the pickup, not of the sale.
    const rows = wholesaleDataOf(call).pickups.filter(
      ({ sale, ...pickup }) =>
        matchesCodes(brandIds, sale.brandId) &&
        matchesCodes(oilTypes, (sale.oilType as Row).code) &&
        matchesCodes(appState, pickup.appState.code) &&
        anyContainsText([sale.depotName, sale.saleNo, pickup.id], depotOrTakeNo) &&
        isInPeriod(call.params, pickup.createTime),
    );
    return paginate(
      rows.map((pickup) => toPickupReply(call.enterprise, pickup)),
      call.params,
    );
  },
  getTake: (call) => toPickupReply(call.enterprise, findById(wholesaleDataOf(call).pickups, call.params.id)),
  // Undoes addTake while the pickup is still under way. The new appState also stops the pending
  // step of deliverLater, which only completes pickups in state 1.
  cancelTake(call) {
    const pickup = findById(wholesaleDataOf(call).pickups, call.params.id);
    if (pickup.appState.code !== 1) refuse('该提油单不能取消');
    Object.assign(pickup, { appState: { code: 4, name: '已取消' }, state: { code: 5 } });
    pickup.sale.takedStock = roundToThreeDecimals(pickup.sale.takedStock - pickup.takeCount);
    // Zero means that no other pickup holds fuel, so the order goes back to 1. The test needs an
    // exact zero, which is why the line above rounds. An order that was complete reopens in the
    // same way.
    pickup.sale.state = orderStateOf(pickup.sale.takedStock ? 2 : 1);
  },

  [routeOf(lists.wholesale.pageCustomerAddress)]: (call) =>
    paginate(
      wholesaleDataOf(call).addresses.filter(({ province, city, district, address, addressAlias }) =>
        anyContainsText(
          [`${String(province)}${String(city)}${String(district)}${String(address)}`, addressAlias],
          call.params.address,
        ),
      ),
      call.params,
    ),
  editCustomerAddress(call) {
    const { addresses } = wholesaleDataOf(call);
    const { id, isDefault, ...fields } = call.body as Row;
    // Clears the old default first, so that at most one address has the flag. After the assignment
    // below, this loop would clear the new one as well.
    if (isDefault === 1) addresses.forEach((address) => (address.isDefault = { code: 2, name: '否' }));
    const addressFields = { ...fields, isDefault: isDefault === 1 ? { code: 1, name: '是' } : { code: 2, name: '否' } };
    if (id) Object.assign(findById(addresses, id), addressFields);
    else addresses.unshift({ ...addressFields, id: call.data.nextId() });
  },
  deleteAddress(call) {
    const records = wholesaleDataOf(call);
    const deletedAddress = findById(records.addresses, call.params.id);
    // The list is replaced, not changed in place, so it has to be assigned on the records object.
    // An array that was taken from it earlier still contains the address.
    records.addresses = records.addresses.filter((address) => address !== deletedAddress);
  },
  [routeOf(lists.wholesale.listTransportDriver)](call) {
    const { name, tonnages, compartments, isPumps } = call.params;
    return wholesaleDataOf(call).cars.filter(
      (car) =>
        anyContainsText([car.carNo, car.driverName, car.driverMobile], name) &&
        matchesCodes(tonnages, car.tonnage.code) &&
        matchesCodes(compartments, car.compartment.code) &&
        matchesCodes(isPumps, car.isPump.code),
    );
  },
  editTransportDriver(call) {
    const { cars } = wholesaleDataOf(call);
    const { id, tonnage, compartment, isPump, ...fields } = call.body as Row;
    // A plate number may occur only once. The comparison of ids lets an existing vehicle keep its
    // own number when it is edited.
    if (cars.some((car) => car.carNo === fields.carNo && car.id !== id)) refuse('该车辆已登记');
    const carFields = {
      ...fields,
      tonnage: findOption('TonnageEnum', tonnage),
      compartment: findOption('CompartmentEnum', compartment),
      isPump: findOption('PumpEnum', isPump),
    };
    if (id) Object.assign(findById(cars, id), carFields);
    else cars.unshift({ ...carFields, id: call.data.nextId() });
  },
});

const contractHandlers: Handlers = handlersFor('wholesale', {
  [routeOf(lists.wholesale.contractList)](call) {
    const { contracts } = wholesaleDataOf(call);
    // After the company has seen a new contract in the list, the platform signs it. Then the company has to sign, too.
    for (const contract of contracts.filter(({ state }) => state.code === 1)) {
      call.data.runLater(0, () => (contract.state = { code: 2, name: '待签署' }));
    }
    // Copies keep the state that each contract has now. A shallow copy is enough, because later
    // steps replace the state object and don't modify it.
    return contracts.map((contract) => ({ ...contract }));
  },
  submitSignInfo(call) {
    const { entName, accountList, salesmanList } = call.body as Record<string, unknown[]>;
    if (!entName) refuse('请填写开票信息');
    if (!accountList.length) refuse('请填写对公账户信息');
    if (!salesmanList.length) refuse('请填写业务员信息');
    const id = call.data.nextId();
    const contractId = `YP${dayjs().format('YYYYMMDD')}${id.slice(-3)}`;
    const { contracts, idsOfSignedContracts } = wholesaleDataOf(call);
    // Signing only records the id in the set. The contract's own state changes later, in
    // updateContractState.
    registerContractToSign(call.data, () => idsOfSignedContracts.add(id), contractId);
    contracts.unshift({
      id,
      contractId,
      contractName: '成品油购销合同',
      updateTime: '',
      state: { code: 1, name: '待平台签署' },
    });
  },
  checkAuthorize: () => true,
  updateContractState(call) {
    const { contracts, idsOfSignedContracts } = wholesaleDataOf(call);
    const contract = findById(contracts, call.params.id);
    // The request alone doesn't complete a contract; the callback from submitSignInfo must have
    // run for it. State 3 is what toPay looks for.
    if (!idsOfSignedContracts.has(contract.id)) refuse('合同尚未签署');
    Object.assign(contract, { state: { code: 3, name: '已签署' }, updateTime: now() });
  },
});

/** Fuel pickups from the depots, with their destinations and vehicles, and the purchase contracts. */
export const wholesaleDepotHandlers: Handlers = { ...pickupHandlers, ...contractHandlers };
