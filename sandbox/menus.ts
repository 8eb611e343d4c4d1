/*
 * Builds the menus that the app shows for each identity: the tree of the home page, the entries
 * that users can pick as links, and the codes of their buttons. Entries and groups are both
 * `MenuNode` objects, made by `createEntry` and `createGroup` and collected in tables keyed by
 * identity. `createMenuTree` picks the creator for an identity, passes it the chosen links and the
 * company id, and wraps the result in one root node. Many nodes are constants shared between menus
 * and requests, so callers must not change what they receive.
 */
import { type Identity } from './data';
import { repairShop } from './repairData';

/** A menu entry as the app receives it. `icon` is the file id of its picture. */
export type MenuNode = {
  id: string;
  /**
   * Also the source of `id`, which is this code with 'm-' in front.
   */
  code: string;
  name: string;
  icon: string;
  /**
   * The name of a route in the app, not a web address. It is empty for groups, which open nothing
   * themselves.
   */
  url: string;
  description: string;
  authority: boolean;
  isRender: number;
  /**
   * Each node made here gets 0, so this value says nothing about position. The order of the arrays
   * does.
   */
  sort: number;
  /**
   * Empty for an entry that opens a route, filled for a group.
   */
  children: MenuNode[];
};

/**
 * Returns an entry that opens a route. Its code is the route's name, unless the app knows the entry by another code.
 */
function createEntry(name: string, url: string, icon: string, description = '', code = url): MenuNode {
  // Created inside the function so that each node gets a `children` array of its own. A single
  // array outside it would be shared by all entries.
  const defaults = { authority: true, isRender: 1, sort: 0, children: [] };
  // For example, the url 'TruckMall' without a code gives the code 'TruckMall' and the id
  // 'm-TruckMall', while 'WatermarkCamera' with its own code takes its id from that code instead.
  return { id: `m-${code}`, code, name, icon, url, description, ...defaults };
}

/**
 * The spread comes first so that the given children replace the empty array from `createEntry`. As
 * a `const`, this function must stay above the menus below, which call it while the module loads.
 */
const createGroup = (code: string, name: string, children: MenuNode[]): MenuNode => ({
  ...createEntry(name, '', '', '', code),
  children,
});

/**
 * One object used by both identities in `serviceMenus`, so its code and id are the same for
 * logistics companies and cargo owners. The driver's home page creates its own camera entry, with
 * another icon and the route as its code.
 */
const watermarkCameraEntry = createEntry(
  '水印相机',
  'WatermarkCamera',
  'menu_camera_blue',
  '拍照自动记录时间地点',
  'watermark_camera_qvapp_home_qyyg',
);
/**
 * Appears both among the value-added entries of `serviceMenus` and in `valueAddedMenu`, so an edit
 * here changes both places.
 */
const oilCardEntry = createEntry(
  'Velmor油惠',
  'OilPlatformQVYHMain',
  'menu_gas-pump_orange',
  '企业油卡统一管理',
  'qvyh',
);

/** What cargo owners pay, and the statistics about it. */
const freightEntries = [
  createEntry('运费结算', 'SupplySharingFreightDetailList', 'menu_wallet_orange', '查看应付运费，去结算'),
  createEntry('运费账单', 'SupplySharingFreightSettleList', 'menu_receipt_orange', '已付运费和付款凭证'),
  createEntry('服务费', 'SupplySharingServiceChargeDetailList', 'menu_coins_orange', '每张运单的平台服务费'),
  createEntry('货源统计', 'SupplySharingPublishSourceSummary', 'menu_chart-bar_indigo', '发货量和运费'),
];

/**
 * The entries that users can put on their home page, by identity (see `businessClientOf`). By default, the home page
 * shows the first `defaultLinkCount` entries of `coreEntries`.
 */
const serviceMenus: Record<
  string,
  { coreEntries: MenuNode[]; valueAddedEntries: MenuNode[]; defaultLinkCount: number }
> = {
  enterprise: {
    coreEntries: [
      createEntry('货源大厅', 'SupplySharingMain', 'menu_package_blue', '海量货源在线抢单'),
      createEntry('我的承运', 'SupplySharingMyCarriage', 'menu_truck-trailer_blue', '承运中的货源和运单'),
      createEntry('调度派车', 'CarDispatchMain', 'menu_steering-wheel_indigo', '订单调度、批量派车'),
      createEntry('运单管理', 'TransportOrderMain', 'menu_clipboard-text_blue', '运单全程跟踪'),
      createEntry('车辆管理', 'CarManagerCarManagement', 'menu_truck_green', '车辆档案和证件'),
      createEntry('司机管理', 'CarManagerDriverManagement', 'menu_identification-card_green', '司机档案和审核'),
      watermarkCameraEntry,
      createEntry('客户与路线', 'LinaMain', 'menu_path_indigo', '客户、地址和路线'),
      createEntry('运输订单', 'SalesmanTransport', 'menu_files_indigo', '业务员订单管理'),
      createEntry('客户货源', 'SourceMain', 'menu_package_indigo', '客户待运货源、合同和订单'),
      createEntry('货源统计', 'SupplySharingPublishSourceSummary', 'menu_chart-bar_indigo', '已发布货源的运费结算'),
      createEntry('合同管理', 'TransportContractList', 'menu_file-text_indigo', '客户合同和调价函'),
      createEntry('我的运力', 'MyTransportAbility', 'menu_gauge_blue', '可调度车辆一览'),
      createEntry('费用审核', 'CarManagementExpenseAudit', 'menu_receipt_orange', '审核司机上报费用'),
      createEntry(
        '车况检查',
        'VehicleConditionReportList',
        'menu_wrench_green',
        '车辆定期检查',
        'vehicle_condition_report_qvapp_qyyg',
      ),
      createEntry('运营统计', 'VehicleOperationStatistics', 'menu_chart-bar_indigo', '单车收入、成本和油耗'),
    ],
    valueAddedEntries: [
      oilCardEntry,
      createEntry('车辆定位', 'CarMonitorTab', 'menu_map-pin-line_teal', '位置、轨迹和行车日报'),
      createEntry('证件提醒', 'CarManagerRemindServer', 'menu_identification-card_red', '过期和临期的车辆证件'),
      createEntry('维修服务', 'WlRepair', 'menu_toolbox_teal', '检修卡和维修站'),
      createEntry('二手车', 'DirverTruckSaleList', 'menu_handshake_red', '卡车寄售和估价'),
      createEntry('卡车商城', 'TruckMall', 'menu_truck_orange', '新车、维修和配件门店'),
      createEntry('车辆保险', 'FactoringApplyList', 'menu_shield-check_teal', '投保、续保和保单'),
      createEntry('保单', 'FactoringInsurancePolicyList', 'menu_files_blue', '已购保险的保单和保障'),
      createEntry('司机贷', 'LendivaHome', 'menu_hand-coins_red', '为司机申请周转资金'),
      createEntry('电脑端', 'CommonEnterpriseToPc', 'menu_desktop_blue', '在电脑上管理企业'),
    ],
    defaultLinkCount: 7,
  },
  consignor: {
    coreEntries: [
      createEntry('发布货源', 'SupplySharingReleaseSource', 'menu_megaphone_blue', '快速发布，就近找车'),
      createEntry('我的货源', 'SupplySharingMyPublishEnt', 'menu_package_blue', '已发布的全部货源'),
      createEntry('货源运单', 'SupplySharingSourceWaybillOrder', 'menu_clipboard-text_blue', '承运车辆的运单'),
      createEntry('运输实况', 'SupplySharingLiveTransportTab', 'menu_map-trifold_green', '在途车辆位置'),
      watermarkCameraEntry,
    ],
    valueAddedEntries: freightEntries,
    defaultLinkCount: 5,
  },
};

/**
 * Drivers and partner companies have no service menu. They get empty lists and a count of 0, so
 * callers can read the result without a check. For 'enterprise', the count of 7 takes the entries
 * from 'SupplySharingMain' to the watermark camera; for 'consignor', 5 takes the whole core list.
 */
export const serviceMenuOf = (businessClient: string) =>
  serviceMenus[businessClient] ?? { coreEntries: [], valueAddedEntries: [], defaultLinkCount: 0 };

/**
 * Shown to logistics companies and cargo owners alike. The separate code keeps this entry's id,
 * 'm-source_release_qvapp', apart from 'm-SupplySharingReleaseSource', the link to the same route
 * that can stand on the same cargo owner's page.
 */
const publishingMenu = createGroup('sourceRelease', '发布货源', [
  createEntry(
    '立即发布',
    'SupplySharingReleaseSource',
    'menu_megaphone_blue',
    '快速发布，就近找车',
    'source_release_qvapp',
  ),
]);

/**
 * The insurance and loan entries open the same routes as their counterparts in `serviceMenus` but
 * have codes of their own, so their ids differ from those of the links.
 */
const valueAddedMenu = createGroup('zzServiceList', '增值服务', [
  oilCardEntry,
  createEntry('车辆保险', 'FactoringApplyList', 'menu_shield-check_teal', '投保、续保和保单', 'insurance_qvapp_home'),
  createEntry('融资周转', 'LendivaHome', 'menu_hand-coins_red', '为司机申请周转资金', 'financial_qvapp_home'),
]);

/**
 * Takes the place of the empty 'user' group that `createMenuTree` gives the other identities, so
 * the two codes must stay the same.
 */
const factoringMenu = createGroup('user', '我的', [
  createEntry('付款凭证', 'FactoringPaymentVoucher', 'menu_seal-check_blue'),
  createEntry('账单管理', 'FactoringBillManger', 'menu_notebook_orange'), // sic
]);

/**
 * Both entries open 'QuotationManage'. Without the code 'insuranceTake', the second would get the
 * same id as the first, 'm-QuotationManage'. Company 2005 sees this menu alone. The numeric key in
 * `partnerMenus` works with a string id because JavaScript stores such keys as strings.
 */
const insuranceMenu = createGroup('insuranceService', '保险服务', [
  createEntry('报价管理', 'QuotationManage', 'menu_shield-check_teal', '待报价的投保申请'),
  createEntry('投保管理', 'QuotationManage', 'menu_seal-check_teal', '出单并上传保单', 'insuranceTake'),
]);
const refuellingMenu = createGroup('oilService', '加油服务', [
  createEntry('加油核销', 'OilPlatformWriteOffForOil', 'menu_gas-pump_orange', '扫司机的付款码'),
  createEntry('核销记录', 'OilPlatformWriteOffRecord', 'menu_receipt_orange', '核销和退款明细'),
]);
/**
 * The second entry leads to the same route as the used-truck entry of logistics companies, with a
 * name that fits a buyer.
 */
const repairMenu = createGroup('repairService', '车辆服务', [
  createEntry('维修管理', 'MaintenanceMain', 'menu_toolbox_indigo', '维修订单和项目'),
  createEntry('收车大厅', 'DirverTruckSaleList', 'menu_truck_green', '二手卡车寄售信息'),
]);
const merchantMenu = createGroup('merchantService', '自提商城', [
  createEntry('提货核销', 'GoodsCavInput', 'menu_qr-code_blue', '扫码或输码核销'),
  createEntry('退款审核', 'BusinessRefundVerif', 'menu_receipt_orange', '订单和退款处理'),
]);

/** The menus on the home pages of partner companies, by the company's id. */
const partnerMenus: Record<string, MenuNode[] | undefined> = {
  2005: [insuranceMenu],
  2007: [refuellingMenu],
  // The repair shop also sells spare parts, which the buyers collect themselves.
  [repairShop.enterpriseId]: [repairMenu, merchantMenu],
};

/**
 * Functions that create the menus on the home page of each identity, keyed by the name that `businessClientOf` returns.
 * For partner companies, this name is empty.
 */
const homeMenuCreators: Record<string, (links: MenuNode[], enterpriseId?: string) => MenuNode[]> = {
  // Ignores the links and the company, so all drivers get the same three groups. They are built
  // anew for each call, unlike the shared constants that other identities use.
  driver: () => [
    createGroup('kingKongArea', '常用', [
      createEntry('费用上报', 'DriverExpenseTpyeList', 'tile_receipt_blue'), // sic
      createEntry('车况检查', 'VehicleConditionReport', 'tile_wrench_orange'),
      createEntry('水印相机', 'WatermarkCamera', 'tile_camera_green'),
    ]),
    createGroup('serviceList', '服务', [
      createEntry('便捷加油', 'OilPlatformQVAddOil', 'menu_gas-pump_orange', '', 'add_oil_qvapp_home_2'),
      createEntry('油卡付款', 'OilCardPlatform', 'menu_qr-code_indigo'),
      createEntry('检修卡', 'RepairCard', 'menu_toolbox_teal'),
      createEntry('司机贷', 'LendivaForDriverHome', 'menu_hand-coins_red'),
      createEntry('车辆保险', 'InsuranceMain', 'menu_shield-check_teal'),
      createEntry('帮卖车', 'DirverTruckHelpSale', 'menu_handshake_indigo'), // sic
      createEntry('卡车商城', 'TruckMall', 'menu_truck_orange'),
      createEntry('合同协议', 'ContractSYSList', 'menu_file-text_blue'),
    ]),
    createGroup('myOrder', '我的运单', [createEntry('全部运单', 'DriverWayOrder', 'menu_clipboard-text_blue')]),
  ],
  // The caller chooses the links, and they are placed unchanged and in the given order. An empty
  // list still leaves the 'QUICK_LINK' group in place, without children.
  enterprise: (links) => [
    createGroup('QUICK_LINK', '首页应用', links),
    createGroup('supplyHall', '货源大厅', [
      createEntry('抢货源', 'SupplySharingMain', 'menu_package_blue', '海量货源在线抢单', 'supply_hall_qvapp'),
    ]),
    createGroup('szSeviceList', '数智物流', [
      createEntry('运输订单', 'SalesmanTransport', 'menu_files_indigo'),
      createEntry('车辆定位', 'CarMonitorTab', 'menu_map-pin-line_teal'),
      createEntry('证件提醒', 'CarManagerRemindServer', 'menu_identification-card_red'),
      createEntry('运营统计', 'VehicleOperationStatistics', 'menu_chart-bar_indigo'),
    ]),
    publishingMenu,
    valueAddedMenu,
  ],
  // Reuses the entries that `serviceMenus` offers to cargo owners as value-added ones. If a user
  // also picks one as a link, the same node appears in two groups. The code 'szSeviceList' is the
  // one used for logistics companies, though the name and entries differ.
  consignor: (links) => [
    createGroup('QUICK_LINK', '首页应用', links),
    publishingMenu,
    createGroup('szSeviceList', '运费', freightEntries),
  ],
  // Users who have not joined a company yet see what all partners can do.
  '': (_, enterpriseId = '') => partnerMenus[enterpriseId] ?? [insuranceMenu, refuellingMenu, repairMenu, merchantMenu],
};

/**
 * Returns the menu tree of an identity, and of the company for which the user acts. Its first node contains everything
 * that the app shows.
 */
export function createMenuTree(businessClient: string, links: MenuNode[], enterpriseId?: string): MenuNode[] {
  // The identity must be a key of `homeMenuCreators`: 'driver', 'enterprise', 'consignor' or ''.
  // There is no fallback as in `serviceMenuOf`, so another value throws a TypeError. For '', the
  // company id decides: '2007' gives only the refuelling menu, while an unknown or missing id
  // gives all four partner menus.
  const home = createGroup('home', '首页', homeMenuCreators[businessClient](links, enterpriseId));
  // Identities without personal entries still get the group, only empty, so the root has the same
  // two children for everyone.
  const personalMenu = businessClient === 'enterprise' ? factoringMenu : createGroup('user', '我的', []);
  return [createGroup('qvapp', 'Tarnvik', [home, personalMenu])];
}

/**
 * An identity that is missing here has no button codes, so a new button has to be listed under
 * each identity that should get it.
 */
const buttonCodes: Record<string, string[]> = {
  enterprise: ['freight:update', 'cost:edit'],
};

/**
 * The fallback gives drivers, cargo owners and partner companies an empty list instead of
 * undefined.
 */
export const buttonCodesOf = (businessClient: string): string[] => buttonCodes[businessClient] ?? [];

/**
 * Three of the four share the type 'qyyg' and are told apart by platform, so neither field
 * identifies an entry alone. The first pair is what `listLogisticsEmployers` filters by, and the
 * second is what `registerEnterpriseUser` stores for a new driver.
 */
export const namedIdentities: (Identity & { name: string })[] = [
  { type: 'qyyg', platform: 'servicedesk', name: '物流公司' },
  { type: 'qyyh', platform: 'servicedesk', name: '司机' },
  { type: 'qyyg', platform: 'cargoOwner', name: '货主' },
  { type: 'qyyg', platform: 'businessPlat', name: '合作企业' },
];
