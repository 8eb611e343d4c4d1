/*
 * Builds the complete starting data of a sandbox as one Samples object. The small create functions
 * fill in the repeated fields of people, companies, messages and source links; createSamples
 * collects the results of the other sample modules and adds the hand-written records. Order
 * matters there: waybills and sources come first, because message texts and exception reports look
 * up their numbers and routes through helpers that close over them. Records refer to each other by
 * plain string ids, such as a member's userId and enterpriseId, and nothing here checks that a
 * referenced record exists.
 */
import { accounts, loginPassword } from './accounts';
import { placeNameOf } from './carriage';
import { createCarriedSourceSamples, createCarriedWaybillSamples, linkToSources } from './carriedSamples';
import { createCarDocumentSamples, createDriverDocumentSamples } from './certificateSamples';
import { createContractSamples } from './contractSamples';
import { createCustomerAddressSamples, createCustomerSamples, createRoadSamples } from './customerSamples';
import { ago, type Enterprise, type Message, type Person, type Row, type Samples, type Waybill } from './data';
import { createDriverSamples } from './driverSamples';
import { createGoodsSourceSamples } from './goodsSourceSamples';
import { createSampleLedger } from './ledgerSamples';
import { createOilData } from './oilSamples';
import { createOrdersAndLinkWaybills } from './orderSamples';
import { createReceipts } from './receiptSamples';
import { repairShop } from './repairData';
import { createSourceSamples } from './sourceSamples';
import { createOtherCarrierWaybillSamples } from './transport';
import { createWaybillSamples } from './waybillSamples';

/**
 * Builds a person who has the common login password and counts as real-named unless overridden.
 * Callers name only what differs, such as isRealName: false for 10004 or certificationState: 2 for
 * the hand-written members of type 'qyyh'.
 */
function createPerson(userId: string, wholeMobile: string, name: string, overrides: Partial<Person> = {}): Person {
  // overrides is spread last and so wins over each default; a key given as undefined would also
  // blank its default. The citizen number takes the last digit of userId as its tenth character:
  // '10007' gives 53010219870615001X, 18 characters in all. Ids with the same last digit, such as
  // 10001 and 10041, get the same number, so it cannot serve as a key.
  return {
    userId,
    wholeMobile,
    name,
    password: loginPassword,
    nickName: '',
    avatarId: '',
    sex: '1',
    citizenIdNumber: `530102198${userId.slice(-1)}0615001X`,
    isRealName: true,
    unionId: '',
    certificationState: 0,
    ...overrides,
  };
}

/**
 * The logo also decides the audit state: with one, the company gets code 1, and without one, code
 * 0. Enterprise 2006 passes no logo and is thus the unaudited company in the list. Giving it a
 * logo would change its state as well, as there is no separate argument for it.
 */
const createEnterprise = (enterpriseId: string, entName: string, logo = ''): Enterprise => ({
  enterpriseId,
  entName,
  logo,
  auditState: logo ? { code: 1, name: '已认证' } : { code: 0, name: '未认证' },
});

/**
 * The parts of a message that differ, in the order in which createMessages destructures them;
 * swapping two strings would still compile. messageNo joins userId, the first letter of client and
 * the index, so user 10001 as 'driver' starts with 10001d0, while 10002 with an empty client
 * starts with 100020. A sample of ago(6, 'day') gets a readTime of 20 hours ago, and one of
 * ago(20, 'hour') keeps ''. The 20 hours keep the reading later than any createTime beyond the
 * one-day limit.
 */
type MessageSample = [groupCode: string, title: string, content: string, createTime: string, extra?: Message['extra']];

/** Returns messages for one identity of a user. Those older than a day are marked as read. */
const createMessages = (userId: string, client: string, samples: MessageSample[]): Message[] =>
  samples.map(([groupCode, messageTitle, messageContent, createTime, extra = {}], index) => ({
    messageNo: `${userId}${client.slice(0, 1)}${index}`,
    userId,
    client,
    groupCode,
    messageTitle,
    messageContent,
    createTime,
    readTime: createTime < ago(1, 'day') ? ago(20, 'hour') : '',
    extra,
  }));

/**
 * In the messages below, messageType '2' goes with newly published sources and '1' with news about
 * a source of the recipient. id is the source's id and not its sourceNo: 5103 is passed here,
 * while the text of the same message gets its number through sourceNoOf.
 */
const createSourceExtra = (id: string, messageType: string) => ({
  BusinessType: 'orderSoure',
  messageType,
  status: '1',
  id,
});

/** Returns the people, companies and business records of a new sandbox. Their dates are relative to its start. */
export function createSamples(): Samples {
  // Names and mobile numbers come from accounts, while the user ids are written out below.
  // Members, messages and cars refer to those ids, so a changed id must be changed in each of
  // them. enterprise is renamed to dispatcher, since it holds a person here and not a company.
  const { driver, enterprise: dispatcher, owner, newcomer, carOwner, station, repairStation, insurer } = accounts;
  // Called once, because its people, members, cars, waybills and queuedDriverIds go to five places
  // in the result, and parts of separate calls might not match.
  const drivers = createDriverSamples();
  // Kept in a variable because the result holds this object as oil and the ledger is created from
  // the same one.
  const oil = createOilData();
  // This one array serves the orders, the lookups of waybillOf and the final waybill list, so all
  // of them start from the same objects.
  const waybills = createWaybillSamples();
  // Takes the waybills as input, so it cannot come before them. The tests expect a waybill to be
  // younger than the order that has its orderNo.
  const orders = createOrdersAndLinkWaybills(waybills);
  // Finds only the waybills of createWaybillSamples; those of carried sources, other carriers and
  // further drivers are added in the result. The ! hides a miss from the compiler, so an unknown
  // id fails with a TypeError as soon as a field is read.
  const waybillOf = (id: string) => waybills.find(({ transportId }) => transportId === id)!;
  // Puts the waybill's own number into message texts, so that they stay right when the waybill
  // samples change. The tests find such numbers in the texts and compare the creation times.
  const transportNoOf = (id: string) => String(waybillOf(id).transportNo);
  // Joined up front, so that sourceNoOf can find sources of both kinds; the same array is returned
  // as sources.
  const sources = [...createSourceSamples(), ...createCarriedSourceSamples()];
  // Unlike waybillOf, a wrong id does not throw: ?. gives undefined, and String turns it into the
  // text 'undefined' inside the message. 5103 and 5106, the ids used below, therefore have to stay
  // among the source samples.
  const sourceNoOf = (sourceId: string) => String(sources.find(({ id }) => id === sourceId)?.sourceNo);
  // Takes the first and the last entry of roads, so stops in between do not show: places A, B and
  // C give A as the start and C as the end. roads must not be empty, or placeNameOf receives
  // undefined. Report 8001 uses this for two waybills, 7012 and 7005.
  const routeOf = ({ roads, goodsName }: Waybill) => ({
    startAddress: placeNameOf((roads as Row[])[0]),
    endAddress: placeNameOf((roads as Row[]).at(-1)),
    goodsName,
  });
  /** Returns the fields of an exception report that describe the waybill and its vehicle. */
  const exceptionFieldsOf = (waybill: Waybill) => ({
    enterpriseId: '2001',
    carNo: String(waybill.carNo),
    trailerNo: waybill.trailerCarNo,
    carTypes: { code: 1, name: '主车' },
    driverName: waybill.driverName,
    driverMobile: waybill.driverMobile,
    transportNo: waybill.transportNo,
    ...routeOf(waybill),
  });
  // Later fields win in these literals, so each exception report first spreads exceptionFieldsOf
  // and then adjusts it: 8001 clears transportNo, and 8004 replaces the vehicle and driver of
  // waybill 7014. The ages have to fit together too. Messages and reports must not be older than
  // the waybill or source that they name, which the tests check, and 8004 is reported 280 hours
  // ago and handled 279 hours ago, one hour later. 8003 takes its time from the limitDeliveryTime
  // of waybill 7008 instead, so it moves with that sample.
  return {
    people: [
      createPerson('10001', driver.mobile, driver.name, {
        nickName: '老李',
        avatarId: 'avatar_user_blue',
        certificationState: 2,
      }),
      createPerson('10002', dispatcher.mobile, dispatcher.name, {
        nickName: '调度王敏',
        avatarId: 'avatar_user_orange',
        sex: '2',
      }),
      createPerson('10003', owner.mobile, owner.name, { nickName: '云岭陈总', avatarId: 'avatar_user_green' }),
      createPerson('10004', newcomer.mobile, newcomer.name, { sex: '2', isRealName: false }),
      createPerson('10005', '13800000005', '赵国强', { certificationState: 2 }),
      createPerson('10006', '13800000006', '孙丽'),
      createPerson('10007', '13800000007', '马文涛', { certificationState: 2 }),
      createPerson('10008', '13800000008', '杨晓东'),
      createPerson('10010', '13800000010', '茶文斌', { certificationState: 2 }),
      createPerson('10041', carOwner.mobile, carOwner.name, { nickName: '老陆', avatarId: 'avatar_user_teal' }),
      createPerson('10301', station.mobile, station.name, { sex: '2' }),
      createPerson('10302', repairStation.mobile, repairStation.name),
      createPerson('10351', insurer.mobile, insurer.name, { sex: '2' }),
      ...drivers.people,
    ],
    enterprises: [
      createEnterprise('2001', '顺达物流有限公司', 'logo_truck-trailer_blue'),
      createEnterprise('2002', '云岭建材贸易有限公司', 'logo_mountains_green'),
      createEnterprise('2003', '滇西恒通运输有限公司', 'logo_road-horizon_indigo'),
      createEnterprise('2004', '顺达冷链运输有限公司', 'logo_snowflake_teal'),
      createEnterprise('2005', '安途保险服务有限公司', 'logo_umbrella_orange'),
      createEnterprise('2006', '金沙江货运部'),
      createEnterprise('2007', '西山加油站', 'logo_gas-pump_orange'),
      createEnterprise(repairShop.enterpriseId, repairShop.entName, 'logo_wrench_teal'),
    ],
    members: [
      { userId: '10001', enterpriseId: '2001', type: 'qyyh', platform: 'servicedesk', manager: false },
      { userId: '10002', enterpriseId: '2001', type: 'qyyg', platform: 'servicedesk', manager: true },
      { userId: '10002', enterpriseId: '2003', type: 'qyyg', platform: 'servicedesk', manager: false },
      { userId: '10002', enterpriseId: '2005', type: 'qyyg', platform: 'businessPlat', manager: false },
      { userId: '10003', enterpriseId: '2002', type: 'qyyg', platform: 'cargoOwner', manager: true },
      { userId: '10005', enterpriseId: '2001', type: 'qyyh', platform: 'servicedesk', manager: false },
      { userId: '10006', enterpriseId: '2001', type: 'qyyg', platform: 'servicedesk', manager: false },
      { userId: '10006', enterpriseId: '2003', type: 'qyyg', platform: 'servicedesk', manager: true },
      { userId: '10006', enterpriseId: '2004', type: 'qyyg', platform: 'servicedesk', manager: true },
      { userId: '10007', enterpriseId: '2003', type: 'qyyh', platform: 'servicedesk', manager: false },
      { userId: '10010', enterpriseId: '2001', type: 'qyyh', platform: 'servicedesk', manager: false },
      { userId: '10041', enterpriseId: '', type: 'car_owner', platform: '', manager: false },
      { userId: '10041', enterpriseId: '2006', type: 'qyyg', platform: 'servicedesk', manager: false },
      { userId: '10301', enterpriseId: '2007', type: 'qyyg', platform: 'businessPlat', manager: true },
      { userId: '10302', enterpriseId: repairShop.enterpriseId, type: 'qyyg', platform: 'businessPlat', manager: true },
      { userId: '10351', enterpriseId: '2005', type: 'qyyg', platform: 'businessPlat', manager: true },
      ...drivers.members,
    ],
    joinApplications: [
      {
        id: '3001',
        userId: '10008',
        enterpriseId: '2001',
        name: '杨晓东',
        createTime: ago(2, 'hour'),
        auditState: 0,
        auditName: '',
      },
      {
        id: '3002',
        userId: '10008',
        enterpriseId: '2001',
        name: '杨晓东',
        createTime: ago(3, 'day'),
        auditState: 3,
        auditName: '王敏',
      },
    ],
    messages: [
      ...createMessages('10001', 'driver', [
        [
          'VERIFY_NOTICE',
          '加油报备审核通过',
          '您12升尿素的报备已通过审核，金额86.40元。',
          ago(2, 'hour'),
          { typeParentCode: 'ureaCost', id: '6101' },
        ],
        [
          'VERIFY_NOTICE',
          '回单审核未通过',
          `运单${transportNoOf('7005')}的装货单照片不清晰，请重新上传。`,
          ago(4, 'hour'),
          { typeParentCode: 'receipt', id: '7005', transportNo: transportNoOf('7005') },
        ],
        [
          'SOURE_NOTICE',
          '新货源提醒',
          '昆明市 → 大理市，水泥320吨，欢迎抢单。',
          ago(20, 'minute'),
          { BusinessType: 'sourceNotice', messageType: '2', status: '1', id: '5101' },
        ],
        ['ORDER_TAKING', '运单已派给您', `运单${transportNoOf('7001')}已派给您，请按时到场装货。`, ago(7, 'hour')],
        ['BXBX', '保险即将到期', '云AD5821的交强险将于30天后到期，请及时续保。', ago(6, 'day')],
      ]),
      ...createMessages('10002', 'enterprise', [
        [
          'soure',
          '新货源提醒',
          '云岭建材发布了新货源：昆明市 → 大理市，水泥320吨。',
          ago(20, 'minute'),
          createSourceExtra('5101', '2'),
        ],
        [
          'soure',
          '新货源提醒',
          '云岭建材发布了新货源：安宁市 → 瑞丽市，钢材120吨。',
          ago(230, 'minute'),
          createSourceExtra('5102', '2'),
        ],
        [
          'SOURE_AUDIT',
          '货源审核通过',
          `您发布的货源${sourceNoOf('5103')}已通过审核。`,
          ago(8, 'hour'),
          createSourceExtra('5103', '1'),
        ],
        ['ORDER_TAKING', '司机已接单', `李建国已接受运单${transportNoOf('7001')}。`, ago(6, 'hour')],
        ['STAFF_APPLY', '新成员申请加入', '杨晓东（138****0008）申请加入顺达物流有限公司。', ago(2, 'hour')],
        ['BLZW', '保理账单已出', '上月保理账单已生成，请在月底前确认。', ago(9, 'day')],
      ]),
      ...createMessages('10003', 'consignor', [
        [
          'soure',
          '货源已被承接',
          `您的货源${sourceNoOf('5106')}已由滇西恒通承接。`,
          ago(20, 'hour'),
          createSourceExtra('5106', '1'),
        ],
        ['ORDER_TAKING', '车辆已装货', '云AK6620已完成装货，运往大理市。', ago(4, 'hour')],
      ]),
      ...createMessages('10002', '', [
        ['BXBX', '新的询价', '顺达物流提交了2台车辆的投保申请，请报价。', ago(1, 'hour')],
      ]),
    ],
    driverDocuments: createDriverDocumentSamples(),
    carDocuments: createCarDocumentSamples(),
    cars: [
      {
        carId: '4001',
        carNo: '云AD5821',
        trailerNo: '云A3127挂',
        enterpriseId: '2001',
        driverIds: ['10001'],
        cooperationType: 3,
        ownerId: '10041',
      },
      {
        carId: '4002',
        carNo: '云AF9036',
        trailerNo: '云A6630挂',
        enterpriseId: '2001',
        driverIds: ['10005'],
        cooperationType: 3,
        contractNo: 'HT20260105004',
        contractCustId: '10041',
        ownerId: '10041',
      },
      { carId: '4003', carNo: '云L27743', trailerNo: '云L1085挂', enterpriseId: '2003', driverIds: ['10007'] },
      ...drivers.cars,
    ],
    waybills: linkToSources([
      ...waybills,
      ...createCarriedWaybillSamples(),
      ...createOtherCarrierWaybillSamples(),
      ...drivers.waybills,
    ]),
    orders,
    customers: createCustomerSamples(),
    customerAddresses: createCustomerAddressSamples(),
    roads: createRoadSamples(),
    contracts: createContractSamples(),
    goodsSources: createGoodsSourceSamples(),
    oil,
    ledger: createSampleLedger(oil),
    queuedDriverIds: drivers.queuedDriverIds,
    sources,
    exceptionReports: [
      {
        ...exceptionFieldsOf(waybillOf('7005')),
        id: '8001',
        transportNo: undefined, // It concerns two waybills.
        auditStatus: 1,
        abnormalId: 'oil123456',
        abnormalType: '油耗异常',
        createTime: ago(5, 'hour'),
        abnormalTime: ago(5, 'hour'),
        roadName: '昆明—大理',
        oilConsumption: 38.6,
        standardOilConsumption: 32.5,
        waybillNo: 'YDZ70127005',
        groupAndWaybillVO: [{ waybillList: ['7012', '7005'].map((id) => routeOf(waybillOf(id))) }],
        pictures: [],
        videos: [],
        remark: '',
      },
      {
        ...exceptionFieldsOf(waybillOf('7004')),
        id: '8002',
        trailerNo: '', // The trailer is not affected.
        auditStatus: 1,
        abnormalId: '9',
        abnormalType: '车辆故障',
        createTime: ago(90, 'minute'),
        abnormalTime: ago(90, 'minute'),
        roadName: '昆明—大理',
        addressDetails: '云南省楚雄州楚雄市杭瑞高速彩云服务区',
        reason: '右后轮轮胎爆胎，已换备胎，预计晚到2小时。',
        pictures: ['photo_truck-trailer_blue', 'photo_truck-trailer_indigo'],
        videos: ['video_breakdown'],
        remark: '',
      },
      {
        ...exceptionFieldsOf(waybillOf('7008')),
        id: '8003',
        auditStatus: 2,
        abnormalId: 'upload444',
        abnormalType: '送达超时',
        createTime: String(waybillOf('7008').limitDeliveryTime),
        abnormalTime: waybillOf('7008').limitDeliveryTime,
        roadName: '昆明—瑞丽',
        uploadTime: createReceipts(waybillOf('7008')).at(-1)?.createTime,
        standardUploadTime: waybillOf('7008').limitDeliveryTime,
        pictures: [],
        videos: [],
        operation: 4,
        remark: '途中封路，已与货主说明。',
        driver: [],
        operationCarNo: '',
        userName: '王敏',
        operationTime: ago(4, 'day'),
      },
      {
        ...exceptionFieldsOf(waybillOf('7014')),
        id: '8004',
        auditStatus: 2,
        carNo: '云AD5821',
        trailerNo: '云A3127挂',
        driverName: driver.name,
        driverMobile: driver.mobile,
        carTypes: { code: 2, name: '挂车' },
        abnormalId: '9',
        abnormalType: '车辆故障',
        createTime: ago(280, 'hour'),
        abnormalTime: ago(280, 'hour'),
        roadName: '昆明—瑞丽',
        addressDetails: '云南省楚雄州楚雄市杭瑞高速彩云服务区',
        reason: '挂车气路漏气，刹车抱死。',
        pictures: ['photo_truck-trailer_indigo'],
        videos: [],
        operation: 1,
        remark: '换车后继续运输。',
        driver: [{ id: '10005', name: '赵国强', mobile: '13800000005' }],
        operationCarNo: '云AF9036',
        userName: '王敏',
        operationTime: ago(279, 'hour'),
      },
    ],
  };
}
