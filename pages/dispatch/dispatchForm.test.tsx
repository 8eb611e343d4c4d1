/*
 * Runs the vehicle selection and submit pages against a mocked platform. The tests act through
 * visible texts and then compare the recorded toasts, navigations and requests. The selection
 * tests check which vehicles are handed to the next page; the submit tests check the order heading
 * and the sequence of check and creation.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { markDataOutdated } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { ImmediateSendCar } from './ImmediateSendCar';
import { ImmediateSendSubmit } from './ImmediateSendSubmit';

const unitReplies = { [paths.supply.unitList]: { data: [{ code: 'ton', name: '吨' }] } };
const drivers = [1, 2, 3].map((id) => ({ id: `d${id}`, name: `司机${id}`, mobile: `1380000000${id}` }));
/**
 * The first vehicle has more drivers than may be selected, and the second is a rigid truck (type
 * 3). The tests rely on both.
 */
const cars = [
  { id: '1', carNo: '云A11111', trailerCarNo: '云A1挂', type: 1, driver: drivers },
  { id: '2', carNo: '云A22222', type: 3, driver: [drivers[0]] },
];
const tap = async (text: string | RegExp) => fireEvent.click(await screen.findByText(text));
const typeText = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });

test('selects one vehicle, or several in batch mode; does not search for fewer than three characters', async () => {
  const { requests } = mockPlatform({
    [paths.dispatch.immediateSendCar]: ({ carNo }) => {
      // An empty search text matches every plate, since every string includes "".
      const lisr = cars.filter((car) => car.carNo.includes(String(carNo)));
      return { data: { lisr, total: lisr.length } };
    },
  });
  const { toasts, navigations } = renderPage(ImmediateSendCar, { orderId: '6101', orderMode: 2 });
  await tap('确认调度');
  expect(toasts).toEqual(['请先选择车辆']);
  await tap('云A11111');
  // Outside batch mode a second tap replaces the selection, so only 云A22222 is expected below.
  await tap('云A22222');
  await tap('确认调度');

  await tap('批量调度');
  await tap('云A11111');
  // "A2" is too short to be searched, "A22" is long enough and leaves one vehicle. Waiting for the
  // total of 1 ensures that the new list is shown before the next tap.
  typeText('请输入车牌号搜索,至少三位', 'A2');
  typeText('请输入车牌号搜索,至少三位', 'A22');
  await waitFor(() => expect(screen.queryByText('（总计：1辆）')).toBeTruthy());
  await tap('云A22222');
  await tap('确认调度');

  const [singleParams, batchParams] = navigations.map(([, params]) => params);
  expect(singleParams).toMatchObject({ routeName: 'ImmediateSendSubmit', cur: 0, carNo: ['云A22222'], orderMode: 2 });
  // 云A22222 comes first although it was tapped last: it is in the current list, while 云A11111 was
  // selected in the earlier one.
  expect(batchParams).toMatchObject({ cur: 1, carNo: ['云A22222', '云A11111'] });
  expect(requests.map(([, params]) => params.carNo)).not.toContain('A2');
});

test('selects both vehicles if the second is tapped before a busy phone has rendered the first selection', async () => {
  mockPlatform({ [paths.dispatch.immediateSendCar]: { data: { lisr: cars, total: 2 } } });
  const { navigations } = renderPage(ImmediateSendCar, { orderId: '6101', orderMode: 2 });
  await tap('批量调度');
  const rows = [await screen.findByText('云A11111'), screen.getByText('云A22222')];
  // The outer `act` holds back rendering until both clicks are done, so the second click meets
  // handlers from before the first selection.
  act(() => rows.forEach((row) => void fireEvent.click(row)));
  await tap('确认调度');
  expect(navigations).toMatchObject([['goToNext', { carNo: ['云A11111', '云A22222'] }]]);
});

test('dispatches a selected vehicle with its current drivers, even if another search hides it', async () => {
  const car = { ...cars[0], driverName: '司机1' };
  mockPlatform({
    // Each reply contains a copy of `car`. Otherwise `changeDriver` would alter the object the
    // page already holds, and the test would pass without a reload. Any search text gives an empty
    // list.
    [paths.dispatch.immediateSendCar]: ({ carNo }) => ({ data: { lisr: carNo ? [] : [{ ...car }] } }),
  });
  const { navigations } = renderPage(ImmediateSendCar, { orderId: '6101' });
  async function changeDriver(id: number) {
    Object.assign(car, { driverName: `司机${id}`, driver: [drivers[id - 1]] });
    act(markDataOutdated);
    // Waiting for the new name ensures that the reloaded vehicle is on screen before the test
    // continues. The dash stands for the phone number, which `car` lacks.
    await screen.findByText(`司机：司机${id} -`);
  }
  await tap('云A11111');
  await changeDriver(2);
  await tap('确认调度');
  await changeDriver(3);
  typeText('请输入车牌号搜索,至少三位', 'A22');
  await screen.findByText('未搜索到该车辆');
  await tap('确认调度');
  expect(navigations.map(([, params]) => params)).toMatchObject([
    { checkListClick: [{ driver: [{ id: 'd2' }] }] },
    { checkListClick: [{ driver: [{ id: 'd3' }] }] },
  ]);
});

test('names the order for which a vehicle is dispatched, because orders of the same customer look alike', async () => {
  const order = {
    custName: '云岭建材贸易有限公司',
    loadAddress: [{ addressAlias: '云岭水泥一厂', addressDetails: '海口镇' }, { addressAlias: '安宁货场' }],
    unLoadAddress: [{ addressAlias: '大理货场' }, { city: '大理市', addressDetails: '华营物流园3号库' }],
    goodsTypeName: '水泥',
    packagingTypeName: '袋装',
    weight: 320,
    weightUnit: 'ton',
  };
  mockPlatform({ ...unitReplies, [paths.salesman.getContractOrderDetail]: { data: order } });
  renderPage(ImmediateSendSubmit, { orderId: '6101', carNo: ['云A11111'], checkListClick: [cars[0]], cur: 0 });
  await screen.findByText('云岭建材贸易有限公司');
  // The heading is expected to name the first loading place and the last unloading place. The
  // latter has no alias, so its address details appear instead.
  screen.getByText('云岭水泥一厂 → 华营物流园3号库');
  await screen.findByText('水泥 | 袋装 | 320吨');
});

test('creates a waybill if the platform allows it; keeps the form if the platform refuses or no reply arrives', async () => {
  let checkReply: object = { success: false, msg: '该车辆有未完成的运单' };
  // The first creation fails without a reply, the second succeeds. Each attempt takes one entry,
  // so a third would find none.
  const creationReplies: object[] = [new Error('Network Error'), {}];
  const order = { orderId: '6101', weightUnit: 'ton', loadAddress: [], unLoadAddress: [], remark: null };
  const { requests } = mockPlatform({
    ...unitReplies,
    [paths.salesman.getContractOrderDetail]: { data: order },
    [paths.dispatch.checkTransportOrder]: () => checkReply,
    [paths.dispatch.createTransportOrder]: () => creationReplies.shift()!,
  });
  const { toasts, navigations } = renderPage(ImmediateSendSubmit, {
    orderId: '6101',
    orderMode: 1,
    carNo: ['云A11111'],
    checkListClick: [cars[0]],
    cur: 0,
  });
  // d1 and d2 are selected from the start. Tapping d3 is refused, tapping d1 frees a place, and
  // the second tap on d3 succeeds, which leaves d2 and d3.
  await tap(/司机3/);
  await tap(/司机1/);
  await tap(/司机3/);
  typeText('请输入计划发货量', '32');
  await tap('确认');
  await waitFor(() => expect(toasts).toEqual(['最多只能选两个司机', '该车辆有未完成的运单']));

  // From here on the check passes. The first confirmation then meets the lost reply, and the
  // second completes with the form still filled in.
  checkReply = { data: null };
  await tap('确认');
  await screen.findByText(/运单可能已经生成/);
  await tap('知道了');
  await tap('确认');
  await waitFor(() =>
    expect(navigations).toEqual([
      ['closeFlowAndGoTo', { routeName: 'CarDispatchMain', preferredRoute: 'DispatchHomeTab' }],
    ]),
  );
  const { checkTransportOrder, createTransportOrder } = paths.dispatch;
  const [firstCheck, secondCheck, creation] = requests.filter(([path]) =>
    [checkTransportOrder, createTransportOrder].includes(path),
  );
  // The creation must send exactly what was checked just before.
  expect(creation).toEqual([createTransportOrder, secondCheck[1]]);
  expect(firstCheck[1]).toMatchObject({ weight: '32', driver: [{ id: 'd2' }, { id: 'd3' }] });
});
