/*
 * Checks for many pages that a change refused by the platform is explained to the user. Each row
 * of the tables names a page, the service that refuses and the steps that lead to the request.
 * `checkRefusal` logs in, renders the page, performs the steps through `runStep` and follows each
 * navigation by rendering the next page. At the end the expected text must be visible, without
 * another toast or navigation. The rows run one after another against the same sandbox, with only
 * the refused service and the photo upload replaced.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { msg, type RouteName, sendDeviceEvent } from '@/app/navigation';
import { screens } from '@/app/root/screens';
import { mockPlatform, paths, renderPage } from '@/test';
import { routeSampleOf } from '@/test/phone/routeSamples';
import { startSandboxForTests, waitForIdle } from '@/test/sandbox';

/**
 * What the user taps, such as '删除 → 确定', or the fields that they fill in, by label or placeholder. A function sends
 * what the user has selected on another page.
 */
type Step = string | Record<string, string> | (() => void);
/** The value of a field that takes a photo. */
const photo = 'file:///photo.jpg';
/**
 * Gives each named field the same photo. `fillIn` recognises this value and handles the field as a
 * camera field, not as a text input.
 */
const photosOf = (...names: string[]) => Object.fromEntries(names.map((name) => [name, photo]));
const idCard = photosOf('点击上身份证人像面', '点击上传身份证国徽面');
const driverLicence = photosOf('上传驾驶证主页', '点击上传驾驶证副页');
const vehicleLicence = photosOf('上传行驶证主页正面', '上传行驶证主页背面', '上传行驶证副页正面', '上传行驶证副页背面');
const truckPermit = photosOf('上传道路运输证正面', '上传道路运输证背面', '上传待理证正面', '上传待理证背面');
const truckInsurance = photosOf('上传货车商业险保单', '上传货车交强险保单');
/**
 * The start of several `Order` rows. It is an ordinary chain of taps, so a row can use it as a
 * step or put it in front of a longer chain.
 */
const addBankCard = '去支付 → 确认支付 ¥490.00 → 快捷支付 → 添加银行卡';
const bankCard = { 请输入银行卡号: '6228480868001234567', 请输入银行预留手机号: '13800000001' };

/**
 * Changes that the platform refuses: the page, the refused service, and what the user does. One sandbox replies to all
 * other requests of all rows. `routeSamples.json` contains the user's account and the params of the page.
 */
const refusedChanges: [page: RouteName, service: string, ...steps: Step[]][] = [
  ['AccountCancelPhone', paths.user.logoutUser, { 验证码: '1234' }, '验证'],
  [
    'AddOrEditLine',
    paths.salesman.insertRoad,
    '起点 → 云南省 → 昆明市 → 确定 → 终点 → 云南省 → 大理白族自治州 → 确定 → 提交',
  ],
  ['AddOrEditLineSub', paths.salesman.insertRoad, { 起点地址: '官渡', 终点地址: '瑞丽' }, '提交'],
  ['BusinessRefundVerif', `${paths.allianceOrder.setAlliance}M2`, '滇中卡友生活馆 → 确定'],
  ['Carcer', paths.supply.addCar, vehicleLicence, '我已阅读并同意 → 提交审核'],
  ['CarManagerAddCarServer', paths.pipecar.addEnterpriseCar, vehicleLicence, '确定添加'],
  [
    'CarManagerAddDriver',
    paths.fleet.insertEntDriver,
    { 司机手机号: '13800000099' },
    '请选择 → 确定',
    { ...idCard, ...driverLicence },
    '确认提交',
  ],
  ['CarManagerCarConfiguration', paths.fleet.updateArchivesCarInfo, '自营 → 提交'],
  ['CarManagerDeviceAddandEdit', paths.fleet.insertOrUpdateCarEquipment, { 设备ID: 'D1' }, '请选择类型 → DVR1 → 提交'],
  ['CarManagerDeviceList', paths.fleet.removeByEquId, '删除 → 确定'],
  ['CarManagerDocumentsUpdate', paths.fleet.refreshDriverPic, photosOf('上传驾驶证主页'), '提交'],
  ['CarManagerDriverManagement', paths.fleet.relieveDriverOperate, '解除运营 → 确定'],
  ['CarManagerDriverReviewSuccess', paths.fleet.adopt, '自聘 → 确认通过'],
  [
    'CarOwnerTruckList',
    paths.supply.addCar,
    '+ 添加车辆',
    { ...vehicleLicence, ...truckPermit, ...truckInsurance },
    '提交',
  ],
  ['ChargeDriverOil', paths.rebate.distributionCard, '王敏 → 提交'],
  ['ContactUs', paths.truck.submitOrder, '提交'],
  [
    'ConTractPerfect',
    paths.contract.perfectCarAppContractClause,
    { 收款账号: '1', 每月管理费: '1' },
    '合同开始日期 → 合同结束日期 → 确定提交',
  ],
  ['ContractPriceUpload', paths.contract.uploadAdjust, { 调整后运费单价: '1' }, '请选择日期 → 提交'],
  [
    'DirverTruckHelpSale',
    paths.consignment.putConsignment,
    '上牌时间',
    photosOf('车头照', '车身照', '里程照'),
    '提交估价',
  ],
  ['DriverCer', paths.supply.driverCer, driverLicence, '提交审核'],
  ['DriverMain', paths.supply.acceptWaybill, '接单'],
  ['DriverMain', paths.supply.cancelWaybill, '取消'],
  ['EditOrderDetail', paths.dispatch.updateContactOrder, '保存'],
  ['EntRepairAdd', paths.repair.createOrder, '更换轮胎', { 检修金额: '100' }, '确定'],
  ['FaceInput', paths.supply.addDriverFace, photosOf('点击上传人脸信息')],
  ['FaceInput', `${paths.files.upload}upload`, photosOf('点击上传人脸信息')],
  [
    'FactoringApplyList',
    paths.cashier.openPayApply,
    '去支付 → 首次使用？去申请开通 → 下一步 → 我已阅读并同意Tarnvik → 开通企业线上支付',
  ],
  ['FactoringApplyList', paths.logisticsInsuranceApi.logisticsEnterpriseApprovalApply, '审核 → 拒绝 → 确定'],
  ['FactoringChoiceInsuranceType', paths.logisticsInsuranceApi.submitApply, '提交'],
  ['FactoringSubmitApplication', paths.logisticsInsuranceApi.createCustomerByApp, '提交申请'],
  ['ForwardingSource', paths.supply.updateDriverPer, '原价转发 → 确定'],
  ['IdCardCertif', paths.user.certificatUser, photosOf('点击拍摄或上传人像面', '点击拍摄或上传国徽面'), '提交'],
  ['JoinEnterpriseList', paths.user.registerEnterpriseUser, { '企业搜索,至少输入3个字': '顺达物流' }, '加 入'],
  [
    'LendivaApplyRecord',
    paths.lendivaDriver.logisticsAuditDriverApply,
    '审核 → 拒绝',
    { 请输入拒绝理由: '不' },
    '确定',
  ],
  ['LendivaForDriverApplyRecord', `${paths.lendivaDriver.driverCancelApply}7104`, '取消申请 → 确定'],
  ['LendivaSubmitApply', paths.lendiva.submitAgency, '提交'],
  ['LinaMain', paths.salesman.deleteOwnerAddress, '地址 → 删除 → 确定'],
  ['MessageCenterList', paths.message.batchReadMessagee, '全部已读 → 确定'],
  ['MonthScreen', paths.lendivaDriver.atOnceRepayJumpToPay, '立即还款(5102.00元)'],
  ['MyDrive', paths.supply.addCustDriver, '+ 添加司机', { 司机: '13800000001' }, '确定'],
  ['OilDriverShell', paths.energy.chooseCard, '5', { 请输入金额: '100' }, '去支付 → 确认支付'],
  ['OilDriverShell', paths.energy.payOrder, '5', { 请输入金额: '100' }, '去支付 → 确认支付'],
  ['OilPlatformOilRecharge', paths.rebate.editEntRechargeRecord, { 充值金额: '100' }, '充值 → 确定'],
  ['OilPlatFormOrgManageRecharge', paths.fuel.editRechargeRecord, { 充值金额: '100' }, '确定'],
  ['OilPlatFormOrgManagerSet', paths.fuel.editOrganization, '王敏 → 提交'],
  [
    'OilTransferQvyz',
    paths.energy.insert,
    () => sendDeviceEvent('selectedDriver', { userName: '李建国', carNo: '云AD5821' }),
    { 基础金额: '100', 优惠金额: '1' },
    '拨油用途 → 运输用油 → 确定',
  ],
  ['Order', paths.cashier.checkCustInfo, `${addBankCard} → 忘记交易密码？ → 下一步`],
  [
    'Order',
    paths.cashier.confirmSign,
    addBankCard,
    { 请输入密码: '123456' },
    '下一步',
    bankCard,
    '获取验证码',
    { 请输入验证码: '1234' },
    '下一步',
  ],
  [
    'Order',
    paths.cashier.updateUserPayPwdForForget,
    `${addBankCard} → 忘记交易密码？ → 下一步 → 滇农银行(4567)`,
    bankCard,
    '获取验证码',
    { 请输入验证码: '1234' },
    '下一步',
    { 输入新密码: '123456', 请再次确认密码: '123456' },
    '确定',
  ],
  ['Order', paths.order.closeOrderApp, '取消 → 确定'],
  ['Order', paths.tradeGoods.featchOrderConfirmPay, '去支付 → 确认支付 ¥490.00'],
  ['PcLoginConfirm', paths.passport.appScanEnterpriseCode],
  ['PurposeAdd', paths.repair.editPurpose, { 项目名称: '轮胎', 排序: '1' }, '确定'],
  ['PurposeLList', paths.repair.removePurpose, '2. 更换轮胎 → 删除 → 确定'],
  ['SupplySharingModifyCarNums', paths.supply.updateSourceCarNums, { 总需车辆数: '3' }, '确定 → 无需调整'],
  ['SupplySharingMyPublishEnt', paths.supply.cancellationOfOrderSource, '取消货源 → 确定'],
  ['TeamManagement', paths.user.quitEnterprise, '退出 → 确定'],
  ['ToDoCenterProblemDetail', paths.supply.auditReport, '确定处理 → 确定'],
  ['TransportUpdate', paths.dispatch.updateTransportOrder, '确认'],
  ['TruckCert', paths.contract.createContract, '立即签署'],
  ['UserNickName', paths.user.updateNickName, { 请输入: '老王' }, '完成'],
  ['VehicleAuditSuccess', paths.fleet.passCarState, '自营车 → 确认通过'],
  ['WechatBindMobile', paths.user.weixinRegister, { 手机号: '13800000002', 验证码: '1234' }, '提交'],
  [
    'WholesaleAddTakeOil',
    paths.wholesale.addTake,
    () => sendDeviceEvent('getWholesaleCar', { id: '1', carNo: '云A6D218' }),
    { 提油量: '10' },
    '请选择时间 → 确定',
  ],
  [
    'WholesaleCarAddEdit',
    paths.wholesale.editTransportDriver,
    { 车牌号: '云A12345', 司机姓名: '李建国', 司机手机号: '13800000001', 司机身份证号: '11010519491231002X' },
    '吨位 → 确定 → 仓数 → 确定 → 泵 → 确定 → 保存',
  ],
  ['WholesaleSendPayInfo', paths.wholesale.sendSmsMessage, { 手机号: '13800000001' }, '发送'],
  [
    'WlRepairShareRecord',
    paths.repair.ownerAuthorization,
    '共享检修卡',
    { 请输入获取检修卡用户的手机号: '13800000005' },
    '下一步 → 无截止日期 → 确认授权',
  ],
];

/** Requests for an SMS code. If the platform refuses them, the pages show a text of their own instead of its reason. */
const refusedCodeRequests: typeof refusedChanges = [
  ['AccountCancelPhone', paths.user.sendLogoutVerificationCode, '获取验证码'],
  ['ContractDetail', paths.contract.sendCode, '同意并签署 → 发送验证码'],
  ['LoginView', paths.user.requireSmsCode, { 输入手机号: '13800000002' }, '获取验证码'],
  ['WechatBindMobile', paths.user.requireSmsCode, { 手机号: '13800000002' }, '获取验证码'],
];

/**
 * Called once for the whole file. Each row then uses the returned function to log in with the
 * account that its page needs.
 */
const logIn = startSandboxForTests();

/**
 * The order matters, because `findLast` takes the last match: a placeholder wins over a label, and
 * a label over a text. Among equal texts, the one that comes last in the document wins, such as
 * the button of a dialog that is rendered after the page.
 */
const findAll = (name: string) => [
  ...screen.queryAllByText(name),
  ...screen.queryAllByLabelText(name),
  ...screen.queryAllByPlaceholderText(name),
];
/**
 * While nothing matches, `getByText` throws, so `waitFor` tries again. If the element never
 * appears, the test fails with an error that contains the name.
 */
const findLast = (name: string) => waitFor(() => findAll(name).at(-1) ?? screen.getByText(name));
async function tap(name: string) {
  const element = await findLast(name);
  // Some buttons are disabled at first. For example, a contract can be signed only after it has been displayed.
  await waitFor(() => expect(element.closest('[aria-disabled=true]')).toBeNull());
  // The async form of `act` also applies the state updates that follow from promises settled
  // during the tap.
  await act(async () => void fireEvent.click(element));
  // The next step must look at the page after the replies have arrived, not at a loading state.
  await waitForIdle();
}
async function fillIn(name: string, value: string) {
  if (value !== photo) return fireEvent.change(await findLast(name), { target: { value } });
  // The camera message contains only a path and no field name, so the field must be tapped before
  // the message is sent.
  await tap(name);
  act(() => msg.emit('certiCameraMsg', { filePath: photo })); // as if the user had taken a photo on the camera page
  // Let the page finish with this photo before the next field is tapped, because all fields are
  // answered by the same message.
  await waitForIdle();
}
/**
 * A text is a single tap here, because `checkRefusal` has already split the chains. The fields of
 * an object are filled in one by one, in the order in which they are written.
 */
async function runStep(step: Step) {
  if (typeof step === 'function') act(step);
  else if (typeof step === 'string') await tap(step);
  else for (const [name, value] of Object.entries(step)) await fillIn(name, value);
}

/**
 * Checks that the user reads the text after the refusal, on the same page or on a page for the result. There must be no
 * other toast, and the page must stay open.
 */
async function checkRefusal(text: string, firstPage: RouteName, service: string, steps: Step[]) {
  // The phone answers at once with a fixed photo, date and position, so no step waits for a person
  // or a device.
  mockHost({
    DataModule: { chooseImage: async (onSelect) => onSelect(photo), selectDate: async () => '2099-12-31 08:00:00' },
    MapModule: { getCurrentPosition: async () => ({ latitude: 25, longitude: 102 }) },
    // The upload is answered by a mock, so any value will do as the file. `as never` makes the
    // text fit the expected type.
    filePart: () => 'file' as never,
    files: { deleteTemporaryFile: async () => {} },
  });
  // The refused service must come last. In one `FaceInput` row it is the upload itself, so both
  // keys are equal and the later entry, the refusal, has to win.
  mockPlatform({
    [`${paths.files.upload}upload`]: { data: { localId: 'sample_photo' } },
    [service]: { success: false, msg: '无权限' },
  });
  const { account, params } = routeSampleOf(firstPage);
  // Log in before rendering, because the page may load the data of the account as soon as it
  // opens.
  await logIn(account);
  let view = renderPage(screens[firstPage], params as never);
  await waitForIdle();

  // `renderPage` shows one page and only records navigations, so the test has to open the next
  // page itself. The old page is unmounted first, or its texts and buttons would still be found.
  // `view` then refers to the new page, and the final checks apply to that one.
  async function continueOnOpenedPage() {
    const [eventName, nextParams] = view.navigations.at(-1) ?? [];
    // Other events, such as closing the page, are not followed. They stay in `navigations`, where
    // the last check finds them.
    if (eventName !== 'goToNext') return;
    view.unmount();
    view = renderPage(screens[(nextParams as { routeName: RouteName }).routeName], nextParams as never);
    await waitForIdle();
  }
  // '删除 → 确定' becomes two taps, while objects and functions stay whole. A row without steps, such
  // as `PcLoginConfirm`, expects the refusal as soon as the page is open.
  for (const step of steps.flatMap<Step>((other) => (typeof other === 'string' ? other.split(' → ') : [other]))) {
    // The previous step may have opened another page, and the first page may have done so by
    // itself when it was rendered.
    await continueOnOpenedPage();
    await runStep(step);
  }
  // Throws if the text is missing, so a plain call is already a check. The text may be part of a
  // longer one.
  const getResult = () => screen.getAllByText(text, { exact: false });
  // The refusal may appear here or on a page for the result, so wait for whichever comes first. In
  // the second case, the text is looked for after the move to that page.
  await waitFor(() => view.navigations.length || getResult());
  await continueOnOpenedPage();
  getResult();
  // The expected text may itself be a toast, but a second message, such as one of success, makes
  // the test fail.
  expect(view.toasts.filter((toast) => toast !== text)).toEqual([]);
  // Going back or moving on would take away the user's input together with the message.
  expect(view.navigations).toEqual([]);
}

// The titles use only the page and the service. The text is the `msg` of the mocked refusal, so it
// proves that the platform's reason reaches the user.
test.each(refusedChanges)('%s shows the reason if the platform refuses %s', (page, service, ...steps) =>
  checkRefusal('无权限', page, service, steps),
);
// The mock refuses with the same '无权限' here, but the page must show its own text. A toast with the
// platform's reason would fail the check for other toasts.
test.each(refusedCodeRequests)('%s says that no code was sent if the platform refuses %s', (page, service, ...steps) =>
  checkRefusal('验证码发送失败', page, service, steps),
);
