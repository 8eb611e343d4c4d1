/*
 * Tests the handling of a waybill exception in two ways: through the rendered page, from choosing
 * a vehicle to the report that is sent, and directly on the functions that validate, build and
 * limit a resolution. The simulated platform offers three vehicles whose driver requests end
 * differently, so the choice of vehicle decides what the driver picker can show.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import {
  type ExceptionResolution,
  operationsFor,
  toggleDriver,
  toResolvedReport,
  validateResolution,
} from './parts/resolution';
import { ToDoCenterProblemDetail } from './ToDoCenterProblemDetail';

/**
 * Status 1 means that the exception is still open, so the page shows the form. The null remark has
 * to become an empty field.
 */
const breakdownReport = {
  id: '8',
  abnormalId: '9',
  abnormalType: '车辆故障',
  auditStatus: 1,
  carNo: '云A1',
  remark: null,
};
/**
 * The mobile number equals the id, so driver 1 appears in the picker as 司机1(1).
 */
const createDriver = (id: string) => ({ id, name: `司机${id}`, mobile: id });

/** Renders the details of an exception, which is a problem with a waybill. */
function renderDetail(report: object = breakdownReport) {
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  const cars = ['云B1', '云B2', '云B3'].map((carNo) => ({ carNo, carId: `id of ${carNo}` }));
  const { requests } = mockPlatform({
    [paths.supply.queryReport]: { data: report },
    // Filters by part of the number, as the search field needs: B1 finds 云B1 but not 云B2.
    [paths.fleet.getEnterpriseCarList]: ({ carNo }) => ({
      data: cars.filter((car) => car.carNo.includes(String(carNo))),
    }),
    // One vehicle has two drivers, one request is refused and one returns null. The tests ask for
    // no other ids, which is what the non-null assertion relies on.
    [paths.supply.listCarDriver]: ({ carId }) =>
      ({
        'id of 云B1': { data: [createDriver('1'), createDriver('2')] },
        'id of 云B2': { success: false, msg: '没有权限' },
        'id of 云B3': { data: null },
      })[String(carId)]!,
    [paths.supply.auditReport]: { data: null },
    [paths.user.listTodoGroup]: { data: [] },
  });
  const getSentReports = () =>
    requests.filter(([path]) => path === paths.supply.auditReport).map(([, record]) => record);
  return { requests, getSentReports, ...renderPage(ToDoCenterProblemDetail, { id: '8' }) };
}

/**
 * Takes the last match, because a text can be on the page and in an opened picker at once, for
 * example a selected vehicle's number. Rejects if the text does not appear.
 */
const tap = async (text: string) => fireEvent.click((await screen.findAllByText(text)).at(-1) as HTMLElement);

test('replaces a broken-down vehicle with another vehicle and its driver', async () => {
  const { getSentReports, toasts, navigations } = renderDetail();
  await tap('派车');
  await tap('司机');
  await tap('安排车辆');
  fireEvent.change(await screen.findByPlaceholderText('输入车牌号'), { target: { value: 'B1' } });
  await waitFor(() => expect(screen.queryByText('云B2')).toBeNull());
  // Typing in the search field does not select a vehicle, and without a vehicle there are no drivers to select.
  expect(screen.getAllByText('请选择')).toHaveLength(2);
  // Comes from the tap on the driver field before a vehicle was selected.
  expect(toasts).toEqual(['请选择安排车辆']);

  await tap('云B1');
  await tap('司机');
  await tap('司机1(1)');
  fireEvent.change(screen.getByPlaceholderText('请输入备注，选填'), { target: { value: '换车' } });
  fireEvent.click(screen.getAllByText('确定')[0]);
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // These fields are laid over the original report: the status goes from 1 to 2 and the remark
  // from null to the typed text, while the id, type and vehicle of the report are sent back
  // unchanged.
  const resolutionFields = {
    operation: 1,
    operationCarNo: '云B1',
    driver: [createDriver('1')],
    remark: '换车',
    auditStatus: 2,
  };
  expect(getSentReports()).toEqual([{ ...breakdownReport, ...resolutionFields }]);
});

test('offers only the drivers of the selected vehicle, or says why there are none', async () => {
  const { toasts } = renderDetail();
  await tap('派车');
  await tap('安排车辆');
  await tap('云B1');
  await tap('司机');
  await tap('司机1(1)');
  await tap('安排车辆');
  await tap('云B2');
  await tap('司机');
  await waitFor(() => expect(toasts).toEqual(['没有权限']));
  // The driver selected for 云B1 has to disappear with the change of vehicle, or the report could
  // pair a driver with the wrong one.
  expect(screen.queryByText(/司机1/)).toBeNull();
  await tap('安排车辆');
  await tap('云B3');
  await tap('司机');
  // A reply without data is not a failure, so it gets its own text and not the platform's reason.
  await screen.findByText('该车辆没有司机');
});

/**
 * A complete resolution. The cases below replace single fields of it; the empty remark is valid,
 * since remarks are optional.
 */
const validResolution: ExceptionResolution = {
  operation: 1,
  vehicle: { carId: 'B', carNo: '云B1' },
  drivers: [createDriver('1')],
  remark: '',
};

// Operation 1 dispatches a vehicle and needs both vehicle and driver; operation 4 just confirms
// and needs neither. An empty string means that nothing is missing.
test.each([
  ['the choice between confirming it and dispatching a vehicle', { operation: undefined }, '请选择对应操作'],
  ['a vehicle', { vehicle: undefined }, '请选择安排车辆'],
  ['a driver', { drivers: [] }, '请选择司机'],
  ['nothing, if the user only confirms it', { operation: 4, vehicle: undefined, drivers: [] }, ''],
  ['nothing, if a vehicle and a driver are selected', {}, ''],
])('says what is still missing before an exception can be handled: %s', (_, changedFields, errorMessage) => {
  expect(validateResolution({ ...validResolution, ...changedFields })).toBe(errorMessage);
});

test('if the user only confirms an exception, leaves out the vehicle and the drivers that were selected before', () => {
  expect(toResolvedReport(breakdownReport, { ...validResolution, operation: 4 })).toMatchObject({
    operation: 4,
    driver: [],
    operationCarNo: '',
  });
});

test('allows two drivers at most; a second tap deselects a driver', () => {
  const twoDrivers = toggleDriver([createDriver('1')], createDriver('2'));
  // The third driver is ignored; it does not replace one of the first two.
  expect(toggleDriver(twoDrivers, createDriver('3'))).toEqual([createDriver('1'), createDriver('2')]);
  expect(toggleDriver(twoDrivers, createDriver('1'))).toEqual([createDriver('2')]);
});

test.each(['oil123456', 'load444', 'load666', 'upload444', 'upload666'])(
  'an exception of type %s can only be confirmed',
  (abnormalId) => {
    // The report has no `abnormalType` here, so `abnormalId` alone has to rule out dispatching a
    // vehicle.
    expect(operationsFor({ id: '1', abnormalId }).map(({ name }) => name)).toEqual(['确定处理']);
  },
);
