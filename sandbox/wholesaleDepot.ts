import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { type Handlers, handlersFor, page, refuse, routeOf } from './answers';
import { now, roundToCents, type Row, tons } from './data';
import { chosen, within } from './oilBooks';
import { contractToSign } from './signing';
import { bookOf, containsText, deliverSoon, found, saleShown } from './wholesaleBook';
import { pick, stateOf, type Take } from './wholesaleSamples';

const takeShown = ({ entName }: { entName: string }, { sale, ...take }: Take): Row => ({
  ...saleShown(sale),
  entName,
  ...take,
});

const takingOut: Handlers = handlersFor('wholesale', {
  addTake(call) {
    const book = bookOf(call);
    const { businessId, takeCount, deliveryTime, transportDriverId, remark } = call.params;
    const sale = found(book.sales, businessId);
    const weight = tons(Number(takeCount));
    if (![1, 2].includes(sale.state.code)) refuse('订单还不能提油');
    if (!(weight > 0) || weight > 35) refuse('单次提油量不得大于35吨');
    if (weight > tons(sale.saleCount - sale.takedStock)) refuse('提油量超过可提油量');
    const car = transportDriverId ? found(book.cars, transportDriverId) : undefined;
    sale.takedStock = tons(sale.takedStock + weight);
    sale.state = stateOf(sale.takedStock < sale.saleCount ? 2 : 3);
    const take: Take = {
      ...(car && { carNo: car.carNo, driverName: car.driverName, driverMobile: car.driverMobile, idCard: car.idCard }),
      id: call.data.nextId(),
      sale,
      takeCount: weight,
      takeMoney: roundToCents(weight * Number(sale.salePrice)),
      appState: { code: 1, name: '配送中' },
      state: { code: 1 },
      createTime: now(),
      createUserName: call.me.name,
      deliveryTime,
      remark,
    };
    book.takes.unshift(take);
    deliverSoon(call, take);
  },
  [routeOf(lists.wholesale.pageTake)](call) {
    const { brandIds, oilTypes, appState, depotOrTakeNo } = call.params;
    const rows = bookOf(call).takes.filter(
      ({ sale, ...take }) =>
        chosen(brandIds, sale.brandId) &&
        chosen(oilTypes, (sale.oilType as Row).code) &&
        chosen(appState, take.appState.code) &&
        containsText([sale.depotName, sale.saleNo, take.id], depotOrTakeNo) &&
        within(call.params, take.createTime),
    );
    return page(
      rows.map((take) => takeShown(call.enterprise, take)),
      call.params,
    );
  },
  getTake: (call) => takeShown(call.enterprise, found(bookOf(call).takes, call.params.id)),
  cancelTake(call) {
    const take = found(bookOf(call).takes, call.params.id);
    if (take.appState.code !== 1) refuse('该提油单不能取消');
    Object.assign(take, { appState: { code: 4, name: '已取消' }, state: { code: 5 } });
    take.sale.takedStock = tons(take.sale.takedStock - take.takeCount);
    take.sale.state = stateOf(take.sale.takedStock ? 2 : 1);
  },

  [routeOf(lists.wholesale.pageCustomerAddress)]: (call) =>
    page(
      bookOf(call).addresses.filter(({ province, city, district, address, addressAlias }) =>
        containsText(
          [`${String(province)}${String(city)}${String(district)}${String(address)}`, addressAlias],
          call.params.address,
        ),
      ),
      call.params,
    ),
  editCustomerAddress(call) {
    const { addresses } = bookOf(call);
    const { id, isDefault, ...fields } = call.body as Row;
    if (isDefault === 1) addresses.forEach((one) => (one.isDefault = { code: 2, name: '否' }));
    const kept = { ...fields, isDefault: isDefault === 1 ? { code: 1, name: '是' } : { code: 2, name: '否' } };
    if (id) Object.assign(found(addresses, id), kept);
    else addresses.unshift({ ...kept, id: call.data.nextId() });
  },
  deleteAddress(call) {
    const book = bookOf(call);
    const gone = found(book.addresses, call.params.id);
    book.addresses = book.addresses.filter((one) => one !== gone);
  },
  [routeOf(lists.wholesale.listTransportDriver)](call) {
    const { name, tonnages, compartments, isPumps } = call.params;
    return bookOf(call).cars.filter(
      (one) =>
        containsText([one.carNo, one.driverName, one.driverMobile], name) &&
        chosen(tonnages, one.tonnage.code) &&
        chosen(compartments, one.compartment.code) &&
        chosen(isPumps, one.isPump.code),
    );
  },
  editTransportDriver(call) {
    const { cars } = bookOf(call);
    const { id, tonnage, compartment, isPump, ...fields } = call.body as Row;
    if (cars.some((one) => one.carNo === fields.carNo && one.id !== id)) refuse('该车辆已登记');
    const kept = {
      ...fields,
      tonnage: pick('TonnageEnum', tonnage),
      compartment: pick('CompartmentEnum', compartment),
      isPump: pick('PumpEnum', isPump),
    };
    if (id) Object.assign(found(cars, id), kept);
    else cars.unshift({ ...kept, id: call.data.nextId() });
  },
});

const signing: Handlers = handlersFor('wholesale', {
  [routeOf(lists.wholesale.contractList)](call) {
    const { contracts } = bookOf(call);
    // After the company has seen a new contract in the list, the platform signs it. Then the company has to sign, too.
    for (const contract of contracts.filter(({ state }) => state.code === 1)) {
      call.data.later(0, () => (contract.state = { code: 2, name: '待签署' }));
    }
    return contracts.map((contract) => ({ ...contract }));
  },
  submitSignInfo(call) {
    const { entName, accountList, salesmanList } = call.body as Record<string, unknown[]>;
    if (!entName) refuse('请填写开票信息');
    if (!accountList.length) refuse('请填写对公账户信息');
    if (!salesmanList.length) refuse('请填写业务员信息');
    const id = call.data.nextId();
    const contractId = `YP${dayjs().format('YYYYMMDD')}${id.slice(-3)}`;
    const { contracts, signed } = bookOf(call);
    contractToSign(call.data, () => signed.add(id), contractId);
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
    const { contracts, signed } = bookOf(call);
    const contract = found(contracts, call.params.id);
    if (!signed.has(contract.id)) refuse('合同尚未签署');
    Object.assign(contract, { state: { code: 3, name: '已签署' }, updateTime: now() });
  },
});

/** Fuel withdrawals from the depots, with their destinations and vehicles, and the purchase contracts. */
export const wholesaleDepot: Handlers = { ...takingOut, ...signing };
