/*
 * Tells drivers and companies which vehicle checks are required, takes in their reports and lists
 * them. The required checks in `configs` are fixed, while the submitted ones are in a list that
 * `checksOf` finds by the `data` of the call and that begins with samples. `addCheck` puts new
 * reports at the front of that list. Whether a check has been done for a vehicle isn't stored:
 * `vehicleConfigList` works it out from the age of the reports on each request.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { ago, now, perSandbox, type Row } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';

/**
 * `type` counts from 1, so 3 picks the third name, 数字. `overrides` is spread last and can replace
 * any default, as the pressure gauge photo does with `fileUploadRoad`.
 */
const createField = (id: string, itemName: string, type: number, isRequired = false, overrides: Row = {}): Row => ({
  id,
  itemName,
  itemType: { code: type, name: ['图片', '视频', '数字', '文本', '日期', '时间'][type - 1] },
  itemProperty: isRequired ? { code: 2, name: '必填' } : { code: 1, name: '选填' },
  fileUploadRoad: 1,
  exampleFile: '',
  fileUrl: '',
  value: '',
  ...overrides,
});

/**
 * `reportCycleOften` is a number of days, since `vehicleConfigList` passes it to `isRecent`.
 */
const weeklyCycle = { reportCycleOften: 7, reportCycleSwitch: { code: 1, name: '开启' } };
/** The vehicle checks that companies require, and what drivers have to submit for each. */
const configs = [
  {
    id: '1',
    configName: '轮胎磨损检查',
    ...weeklyCycle,
    fields: [
      createField('11', '轮胎照片', 1, true, {
        exampleFile: 'photo_tire_blue,photo_tire_indigo,photo_tire_green,photo_tire_orange',
      }),
      createField('12', '最小花纹深度', 3, true, { unit: 'mm' }),
      createField('13', '检查时间', 6),
    ],
  },
  {
    id: '2',
    configName: '灯光与制动检查',
    ...weeklyCycle,
    fields: [createField('21', '灯光视频', 2), createField('22', '制动情况', 4, true)],
  },
  {
    id: '3',
    configName: '灭火器检查',
    reportCycleOften: 30,
    reportCycleSwitch: { code: 2, name: '关闭' },
    fields: [createField('31', '压力表照片', 1, true, { fileUploadRoad: 2 }), createField('32', '有效期至', 5, true)],
  },
];

/** Values for the sample checks, keyed by field id. */
const sampleValues: Record<number, Row | undefined> = {
  11: { fileUrl: 'photo_tire_blue,photo_tire_indigo' },
  12: { value: '3.2' },
  22: { value: '制动正常，无跑偏' },
};

type Check = { id: string; carNo: string; userId: string; enterpriseId: string; createTime: string } & Row;

/**
 * Copies the fields of the config and merges in the sample values by field id, so the shared
 * `configs` stay unchanged. A field without a sample value keeps its defaults, because spreading
 * `undefined` adds nothing.
 */
const createCheck = (id: string, configIndex: number, hoursAgo: number, code: number, overrides: Row): Check => ({
  id,
  carNo: '云AD5821',
  userId: '10001',
  createUserName: '李建国',
  enterpriseId: '2001',
  vehicleReportConfigId: configs[configIndex].id,
  configName: configs[configIndex].configName,
  reportResult: code === 1 ? { code, name: '正常' } : { code, name: '异常' },
  createTime: ago(hoursAgo),
  annexBusinessRelationList: configs[configIndex].fields.map((item) => ({
    ...item,
    ...sampleValues[Number(item.id)],
  })),
  ...overrides,
});
/**
 * Newest first, the order that `addCheck` continues. With a cycle of 7 days, the tyre check of
 * 云AF9036 from 54 hours ago still counts, while that of 云AD5821 from 260 hours ago, which is 10
 * whole days, doesn't.
 */
const checksOf = perSandbox(() => [
  createCheck('7801', 1, 30, 1, {}),
  createCheck('7803', 0, 54, 1, { carNo: '云AF9036', userId: '10005', createUserName: '赵国强' }),
  createCheck('7802', 0, 260, 2, { remark: '左后外侧轮胎磨损，已安排更换' }),
]);

/**
 * Day.js cuts the difference down to whole days. With `days` at 7, a check that is 6 days and 23
 * hours old gives 6 and is recent; after 7 full days it no longer is.
 */
const isRecent = (check: Check, days: number) => dayjs().diff(check.createTime, 'day') < days;

function listChecks(call: Call, isDriver: boolean) {
  const { data, caller, enterprise, params, body } = call;
  const { carNo = '', createUserName = '', startTime, endTime } = params;
  // The config ids come from the body, the other filters from `params`. A missing or empty list
  // lets every config through. The time filters compare text, so both sides need the same format
  // with the year first.
  const configIds = ((body as Row).configIdList ?? []) as string[];
  const rows = checksOf(data)
    .filter((check) => (isDriver ? check.userId === caller.userId : check.enterpriseId === enterprise.enterpriseId))
    .filter(
      (check) => check.carNo.includes(carNo.toUpperCase()) && String(check.createUserName).includes(createUserName),
    )
    .filter(({ createTime }) => (!startTime || createTime >= startTime) && (!endTime || createTime <= endTime))
    .filter((check) => !configIds.length || configIds.includes(String(check.vehicleReportConfigId)));
  return paginate(rows, params);
}

function addCheck({ data, caller, enterprise, body }: Call) {
  const { reportResult: code, ...report } = body as Row;
  const config = configs.find(({ id }) => id === report.vehicleReportConfigId) ?? refuse('上报项目不存在');
  // The report is spread first so that the fields after it win: the body can't choose the id, the
  // time or the author of the check. The bare result code is replaced by a code with its name.
  checksOf(data).unshift({
    ...report,
    id: data.nextId(),
    carNo: String(report.carNo),
    configName: config.configName,
    createTime: now(),
    userId: caller.userId,
    createUserName: caller.name,
    enterpriseId: enterprise.enterpriseId,
    reportResult: code === 1 ? { code, name: '正常' } : { code, name: '异常' },
  });
}

const listVehicles = ({ data, enterprise, params: { carNo = '' } }: Call) =>
  data.cars
    .filter((car) => car.enterpriseId === enterprise.enterpriseId && car.carNo.includes(carNo.toUpperCase()))
    .map(({ carId: id, carNo: plate }) => ({ id, carNo: plate }));

/** Checks of the vehicles' condition. Companies require most of them at fixed intervals, such as every week. */
export const vehicleCheckHandlers: Handlers = handlersFor('vehicleConditionReport', {
  queryCarListByEnt: listVehicles,
  vehicleQueryCarListByEnt: listVehicles,
  // A report counts for the plate whoever sent it. The fields of each config are left out here;
  // `configItemList` returns them for a single config.
  vehicleConfigList: ({ data, caller, params }) =>
    caller &&
    configs.map(({ fields: _, ...config }) => ({
      ...config,
      reportState: checksOf(data).some(
        (check) =>
          check.carNo === params.carNo &&
          check.vehicleReportConfigId === config.id &&
          isRecent(check, config.reportCycleOften),
      ),
    })),
  vehicleConfigAllList: ({ caller }) => caller && configs.map(({ id, configName }) => ({ id, configName })),
  configItemList: ({ caller, params }) => caller && (configs.find(({ id }) => id === params.id)?.fields ?? []),
  addVehicleReport: addCheck,
  addVehicleReportEnterprise: addCheck,
  vehicleDetail: ({ caller, data, params }) =>
    (caller && checksOf(data).find(({ id }) => id === params.id)) || refuse('没有这条车况记录'),
  [routeOf(lists.fleet.checksOfDriver)]: (call) => listChecks(call, true),
  [routeOf(lists.fleet.companyChecks)]: (call) => listChecks(call, false),
});
