/*
 * Runs the pages of the insurance flow against a simulated platform. Each test maps request paths
 * to replies, mounts a page with its navigation parameters and acts through visible texts and
 * labels. It then checks what the page shows, what it requested or submitted, where it navigated
 * and which toasts appeared. A reply can be a function, so a test can change the platform's answer
 * between two requests by reassigning a variable. All tests share the company in the user store,
 * which is set again before each of them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { getNextStack } from '@/app/navigation/router';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { FactoringApply } from './FactoringApply';
import { FactoringApplyList } from './FactoringApplyList';
import { FactoringChoiceInsuranceType } from './FactoringChoiceInsuranceType';
import { FactoringInsurancePolicySearch } from './FactoringInsurancePolicySearch';
import { FactoringSeeApply } from './FactoringSeeApply';
import { routes } from './routes';

/**
 * getByText throws unless exactly one element matches, so a tap also checks that the text is there
 * and unique. Text that appears after a request has to be awaited first.
 */
const tap = (text: string) => fireEvent.click(screen.getByText(text));
/**
 * The default of 200 differs from the amounts 300 and 350 that the tests select or type, so a page
 * that falls back to the default fails them.
 */
const insuranceTypes = [
  { id: '1', insuranceName: '交强险', defaultGrantAmount: 200, insuranceType: { code: 'MANDATORY' } },
];

// The id 2001 reappears in request paths and in the expected payment request, so changing it here
// means changing it there.
beforeEach(() => store.userStore.setEnterpriseInfo({ enterpriseId: '2001', entName: '顺达物流' }));

test('fills in the form from a vehicle that the platform knows, and makes the selected company the policy holder', async () => {
  const vehicle = { plateNumber: '云AD5821', vehicleNo: 'V1', carType: { code: 1, name: '牵引车' } };
  const owner = { ownerType: { code: 2 }, ownerId: '2001', ownerUserName: '顺达物流', ownerCertFrontFile: 'c' };
  const { requests } = mockPlatform({
    [`${paths.common.getDictByClassName}CarTypeEnum`]: { data: [] },
    [`${paths.logisticsInsuranceApi.queryByPlatNo}${encodeURIComponent('云AD')}`]: {
      data: [{ ...vehicle, ...owner, vehicleFrontFile: 'a', vehicleOtherFile: 'b' }],
    },
  });
  const { navigations } = renderPage(FactoringApply, {});
  // The two edits follow each other at once and must lead to a single lookup, for the later text.
  // A reply is registered for that text only.
  fireEvent.change(await screen.findByLabelText('车牌号'), { target: { value: '云A' } });
  fireEvent.change(screen.getByLabelText('车牌号'), { target: { value: '云AD' } });
  // The lookup starts some time after the last edit, so the wait is longer than the default of one
  // second.
  fireEvent.click(await screen.findByText('带入信息', {}, { timeout: 3000 }));
  expect(requests.filter(([path]) => path.includes('queryByPlatNo'))).toHaveLength(1);

  // compareDocumentPosition describes its argument relative to the element it is called on, so
  // FOLLOWING means that the business licence comes after the holder type field.
  const holderTypeField = screen.getByLabelText('投保人类型');
  // Documents that an owner type requires are shown below the parties, so that no field moves when they appear.
  expect(holderTypeField.compareDocumentPosition(screen.getByText('营业执照'))).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
  fireEvent.click(holderTypeField);
  // The owner and the insured party already show "企业", so the last match is the option in the dialog.
  fireEvent.click(screen.getAllByText('企业').at(-1)!);
  tap('确定');
  fireEvent.click(await screen.findByLabelText('投保人'));
  // The page for selecting a company is not mounted, so the test sends its message itself. act
  // lets React apply the resulting update before the next query.
  act(() => msg.emit('enterpriseSelectionCallback', { enterpriseId: '2002', entName: '云岭建材' }));
  await screen.findByText('云岭建材');
  tap('选择险种');
  await waitFor(() => expect(navigations.at(-1)?.[1]).toMatchObject({ routeName: 'FactoringChoiceInsuranceType' }));
  // The vehicle's owner is company 2001, so the holder id 2002 shows that the selected company
  // went to the policy holder.
  expect(navigations.at(-1)?.[1]).toMatchObject({
    queryParams: {
      type: 'add',
      basicsInfo: { vehicleNo: 'V1', holder: { enterpriseId: '2002' }, documentFileIds: { licence: 'a' } },
    },
  });
});

test('searches for a plate number, and shows all policies again when the field is empty', async () => {
  const policies = [{ plateNumber: '云A32578' }, { plateNumber: '云AD7731' }];
  mockPlatform({
    // Filters the way the platform would. If the page left the field out, String would give
    // "undefined", which no plate number contains, so the list would stay empty instead of showing
    // all policies.
    [lists.factoring.pagePolicy.url]: ({ plateNumber }) => {
      const list = policies.filter((policy) => policy.plateNumber.includes(String(plateNumber)));
      return { data: { list, total: list.length } };
    },
  });
  renderPage(FactoringInsurancePolicySearch);
  await screen.findByText('云A32578');
  const field = screen.getByLabelText('请输入车牌号');
  // Neither policy contains this text, whether in lower or upper case, so the message about an
  // empty list proves that the search reached the platform.
  fireEvent.change(field, { target: { value: '云b1' } });
  fireEvent.keyDown(field, { key: 'Enter' });
  await screen.findByText('暂无相关信息');
  // No Enter key follows this time: emptying the field must be enough to bring the full list back.
  fireEvent.change(field, { target: { value: '' } });
  await screen.findByText('云A32578');
});

test('offers to create a vehicle only after the platform has replied that the vehicle is unknown', async () => {
  // The mock reads this variable at each request. An Error makes the request fail, whereas an
  // empty list is a valid answer that says the vehicle is unknown.
  let reply: object = new Error('Network Error');
  mockPlatform({
    [`${paths.common.getDictByClassName}CarTypeEnum`]: { data: [] },
    [`${paths.logisticsInsuranceApi.queryByPlatNo}${encodeURIComponent('云AD')}`]: () => reply,
  });
  const { toasts } = renderPage(FactoringApply, {});
  fireEvent.change(await screen.findByLabelText('车牌号'), { target: { value: '云AD' } });
  // The toast marks the end of the failed lookup. Without waiting for it, the check for a missing
  // offer would pass simply because no reply had arrived yet.
  await waitFor(() => expect(toasts).not.toEqual([]), { timeout: 3000 });
  expect(screen.queryByText('暂无该车辆信息，创建新车辆')).toBeNull();

  reply = { data: [] };
  // Makes the page repeat its lookup although the plate number has not changed, now with the empty
  // list as the reply.
  act(() => markDataOutdated());
  await screen.findByText('暂无该车辆信息，创建新车辆');
});

test('looks up a VIN that was read from a document, just like a typed one', async () => {
  // Both VINs are unknown to the platform: LGAG1, which is typed first, and LGAG18865, which the
  // recognition of the certificate returns. Each therefore leads to its own offer to create a
  // vehicle.
  mockPlatform({
    [`${paths.common.getDictByClassName}CarTypeEnum`]: { data: [] },
    [`${paths.files.upload}upload`]: { data: { localId: 'f1', localFileName: 'a.png' } },
    [paths.logisticsInsuranceApi.certificate]: { data: { vehicleNo: 'LGAG18865' } },
    [`${paths.logisticsInsuranceApi.newQueryByVehicleNo}LGAG18865`]: { data: [] },
    [`${paths.logisticsInsuranceApi.newQueryByVehicleNo}LGAG1`]: { data: [] },
  });
  // Replaces the device's photo picker with one that delivers a picture immediately, so the upload
  // and the recognition run without a real device.
  mockHost({
    DataModule: { chooseImage: async (onPhoto: (path: string) => void) => onPhoto('a.png') },
    filePart: () => 'file' as never,
  });
  renderPage(FactoringApply, {});
  fireEvent.click(await screen.findByText('新车'));
  fireEvent.change(screen.getByLabelText('车架号'), { target: { value: 'LGAG1' } });
  // The offer for the typed VIN has to be accepted before the photo is taken. Otherwise there
  // would be no ticked checkbox that the new VIN could make obsolete.
  fireEvent.click(await screen.findByRole('checkbox', { checked: false }, { timeout: 3000 }));
  screen.getByRole('checkbox', { checked: true });
  fireEvent.click(screen.getByLabelText('车辆合格证'));
  tap('从手机相册选择');
  await screen.findByDisplayValue('LGAG18865');
  // The checkbox was ticked for the vehicle with the previous VIN, so it must disappear when the VIN changes.
  expect(screen.queryByRole('checkbox')).toBeNull();
  // The offer comes back only after the lookup of the recognised VIN, which is delayed like the
  // one for typed text.
  await screen.findByText('暂无该车辆信息，创建新车辆', {}, { timeout: 3000 });
});

test('shows the camera frame for the main page of a vehicle licence only when that page is photographed', async () => {
  mockPlatform({ [`${paths.common.getDictByClassName}CarTypeEnum`]: { data: [] } });
  const { navigations } = renderPage(FactoringApply, {});
  // The main page comes first on purpose of the check: if its camera type were kept, the second
  // round would still find "xsz" instead of "default".
  for (const [documentLabel, cameraType] of [
    ['行驶证主页正面', 'xsz'],
    ['行驶证副页正面', 'default'],
  ]) {
    fireEvent.click(await screen.findByLabelText(documentLabel));
    tap('拍照');
    await waitFor(() => expect(navigations.at(-1)?.[1]).toEqual({ routeName: 'CommonCertiCamera', cameraType }));
  }
});

// The last value serves two checks, the number of offers and the number of lookups by plate
// number. Both are 0 if the VIN finds the vehicle. If it does not, the plate number from the
// policy is looked up once and one offer appears.
test.each([
  ['the platform knows the vehicle', [{ plateNumber: '云AD5821', vehicleNo: 'V1' }], 0],
  // The plate number is taken from the policy.
  ['the platform knows the vehicle, but not its plate number', [{ plateNumber: '', vehicleNo: 'V1' }], 0],
  // The app offers to create the vehicle, with the plate number from the policy.
  ['the platform does not know the vehicle', [], 1],
])('fills in the vehicle of a policy that is being renewed: %s', async (_, vehicles, offerCount) => {
  const { requests } = mockPlatform({
    [`${paths.common.getDictByClassName}CarTypeEnum`]: { data: [] },
    [`${paths.logisticsInsuranceApi.newQueryByVehicleNo}V1`]: {
      data: vehicles.map((vehicle) => ({ ...vehicle, ownerType: { code: 2 } })),
    },
    [`${paths.logisticsInsuranceApi.queryByPlatNo}${encodeURIComponent('云AD5821')}`]: { data: [] },
  });
  const params = { expireItem: { plateNumber: '云AD5821', vehicleNo: 'V1' }, vin: 'V1' };
  renderPage(FactoringApply, { queryParams: { type: 'expireAdd', deleteApplyNo: true, params } });
  await screen.findByDisplayValue('云AD5821');
  // Waits in real time until a delayed lookup would have started and been answered. Rows that
  // expect 0 would otherwise pass too early, before an unwanted lookup could happen.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1700)));
  expect(screen.queryAllByText('暂无该车辆信息，创建新车辆')).toHaveLength(offerCount);
  expect(requests.filter(([path]) => path.includes('queryByPlatNo'))).toHaveLength(offerCount);
});

test('clears the vehicle of a resubmitted application when its plate number is deleted', async () => {
  mockPlatform({
    [`${paths.common.getDictByClassName}CarTypeEnum`]: { data: [] },
    [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N7`]: {
      data: { applyResponse: { plateNumber: '云AD5821', vehicleNo: 'V1' } },
    },
  });
  renderPage(FactoringApply, { queryParams: { type: 'add', params: { applyTransactionNo: 'N7' } } });
  // The VIN came from the same record as the plate number. Once the plate number is gone, keeping
  // the VIN would leave the form with the data of a vehicle that the user has removed.
  fireEvent.change(await screen.findByLabelText('车牌号'), { target: { value: '' } });
  expect(screen.getByLabelText<HTMLInputElement>('车架号').value).toBe('');
});

test('a new application does not reuse the open form of a resubmission that got no reply', async () => {
  mockPlatform({
    [paths.logisticsInsuranceApi.getBxCustomerByEnterpriseId]: { data: { code: 2 } },
    [`${paths.logisticsInsuranceApi.getAppStatics}2001`]: { data: null },
    [paths.logisticsInsuranceApi.pageApplyRecord]: { data: { list: [] } },
  });
  // The parameters are taken from a real tap on the list page, so the stack below is tested with
  // what the page actually passes on, not with a copy of it.
  const { navigations } = renderPage(FactoringApplyList, {});
  fireEvent.click(await screen.findByText('保险申请'));
  await waitFor(() => expect(navigations).toHaveLength(1));

  const { routeName: name, ...params } = navigations[0][1] as { routeName: 'FactoringApply' };
  const resubmission = { queryParams: { type: 'add', params: { applyTransactionNo: 'N7' } } };
  // The stack of the unfinished resubmission: the list at index 0, the form at 1 and the page with
  // the insurance types at 2, with N7 in their parameters.
  const openRoutes = ['FactoringApplyList', name, 'FactoringChoiceInsuranceType'].map((routeName) => ({
    key: routeName,
    name: routeName,
    params: resubmission,
  }));
  // Opens the list a second time, on top of the others, at index 3.
  const stackWithList = getNextStack(
    { index: 2, routes: openRoutes },
    { type: 'pushPage', name: 'FactoringApplyList' },
  );
  // idParams names the parameters that tell two pages of the same route apart. The new form must
  // count as different from the one for N7, or it would show the old data.
  const finalStack = getNextStack(stackWithList, { type: 'go', name, params, idParams: routes[name].idParams });
  // The first three pages stay as they were and index 3 is the second list, so the new form must
  // be the one page from index 4 on.
  expect(finalStack.routes.slice(0, 3)).toEqual(openRoutes);
  expect(finalStack.routes.slice(4)).toMatchObject([{ name, params }]);
});

// Only "edit" sends the number as applyNo; the other types send applyTransactionNo. With
// deleteApplyNo the number is sent empty, so a renewal is not tied to the earlier application.
test.each([
  ['edit', false, 'submitApply', { applyNo: 'N7' }],
  ['add', false, 'submitApply', { applyTransactionNo: 'N7' }],
  ['expireAdd', true, 'submitApply', { applyTransactionNo: '' }],
  ['examine', false, 'logisticsEnterpriseApprovalApply', { applyTransactionNo: 'N7', auditState: 2 }],
  ['againInquiry', false, 'modifyInsuranceAndResetQuotation', { applyTransactionNo: 'N7' }],
] as const)(
  'submits an application of type "%s" to the service for that type, with the right application number',
  async (type, deleteApplyNo, method, expectedFields) => {
    // Type 9 is in the application but not in the platform's current list of types. It must still
    // be shown and submitted with its amount. The amounts are numbers here and are submitted as
    // text.
    const selectedTypes = [
      { insuranceTypeId: '1', insuredAmount: 300, insuranceType: { code: 'MANDATORY' } },
      { insuranceTypeId: '9', insuredAmount: 50, insuranceName: '已停售险种', insuranceType: { code: 'MANDATORY' } },
    ];
    // The record carries N8 while the page was opened with N7, so the expected fields show that
    // the submitted number comes from the navigation parameters. Only the service under test has a
    // reply, which makes a request to another one stand out.
    const { changes } = mockPlatform({
      [paths.logisticsInsuranceApi.listInsuranceTypes]: { data: insuranceTypes },
      [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N7`]: {
        data: { applyResponse: { applyNo: 'N8', holdRefType: 2, holdRefId: '2001' }, insuranceTypeDTOS: selectedTypes },
      },
      [paths.logisticsInsuranceApi[method]]: {},
    });
    const { navigations } = renderPage(FactoringChoiceInsuranceType, {
      queryParams: { type, deleteApplyNo, params: { applyTransactionNo: 'N7' } },
    });
    fireEvent.click(await screen.findByText('展开'));
    screen.getByText('已停售险种');
    tap('提交');
    // The dialog after an approval has a different button from the one after the other
    // submissions. The page leaves the flow only once it has been tapped.
    fireEvent.click(await screen.findByText(type === 'examine' ? '我知道了' : '确定'));
    await waitFor(() => expect(navigations).toEqual([['closeFlowAndGoTo', { routeName: 'FactoringApplyList' }]]));
    const insuranceDTOS = [
      { insuranceTypeId: '1', insuredAmount: '300' },
      { insuranceTypeId: '9', insuredAmount: '50' },
    ];
    expect(changes.at(-1)?.[1]).toMatchObject({ ...expectedFields, insuranceDTOS });
  },
);

test('asks for a missing policy holder in the last step, and submits the one that the user then selects', async () => {
  const { changes } = mockPlatform({
    [paths.logisticsInsuranceApi.listInsuranceTypes]: { data: insuranceTypes },
    [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N7`]: {
      data: { applyResponse: { holdRefType: 2 }, insuranceTypeDTOS: insuranceTypes },
    },
    [paths.logisticsInsuranceApi.submitApply]: {},
  });
  // The record for N7 gives the holder's type but no id, so the first attempt must stop with a
  // toast. The second attempt happens on the same page, after the company has been selected.
  const queryParams = { type: 'edit', params: { applyTransactionNo: 'N7' } } as const;
  const { toasts } = renderPage(FactoringChoiceInsuranceType, { queryParams });
  fireEvent.click(await screen.findByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['请选择投保人']));
  act(() => msg.emit('enterpriseSelectionCallback', { enterpriseId: '2002', entName: '云岭建材' }));
  tap('提交');
  // Waits for the confirmation, because the submitted data can be read from the recorded changes
  // only after the request has been made.
  await screen.findByText('修改申请成功');
  expect(changes.at(-1)?.[1]).toMatchObject({ holdRefId: '2002', holdRefName: '云岭建材' });
});

test('keeps a typed amount when its insurance type is deselected and selected again', async () => {
  mockPlatform({ [paths.logisticsInsuranceApi.listInsuranceTypes]: { data: insuranceTypes } });
  renderPage(FactoringChoiceInsuranceType, { queryParams: { type: 'add' } });
  fireEvent.click(await screen.findByText('展开'));
  // The group and its only type have the same name. Matches come in document order, so the group
  // is the first one.
  const [groupCheckbox, typeCheckbox] = screen.getAllByText('交强险');
  fireEvent.click(typeCheckbox);
  fireEvent.change(screen.getByLabelText('交强险保障金额'), { target: { value: '350' } });
  // The type is already selected, so the whole group counts as selected and this tap deselects it.
  // The next tap selects it again and must bring back 350, not the default 200.
  fireEvent.click(groupCheckbox);
  fireEvent.click(groupCheckbox);
  expect(screen.getByLabelText('交强险保障金额')).toHaveProperty('value', '350');
  // The group and its only type.
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
});

test('requires an amount only for insurance types that the platform returns with an amount', async () => {
  // It has no defaultGrantAmount, unlike the other type. That difference decides whether an amount
  // is required.
  const typeWithoutAmount = { id: '5', insuranceName: '免赔险', insuranceType: { code: 'MANDATORY' } };
  const { changes } = mockPlatform({
    [paths.logisticsInsuranceApi.listInsuranceTypes]: { data: [...insuranceTypes, typeWithoutAmount] },
    [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N7`]: {
      data: { applyResponse: { holdRefType: 2, holdRefId: '2001' }, insuranceTypeDTOS: insuranceTypes },
    },
    [paths.logisticsInsuranceApi.submitApply]: {},
  });
  const { toasts } = renderPage(FactoringChoiceInsuranceType, {
    queryParams: { type: 'edit', params: { applyTransactionNo: 'N7' } },
  });
  fireEvent.click(await screen.findByText('展开'));
  tap('免赔险');
  const enterAmount = (value: string) =>
    fireEvent.change(screen.getByLabelText('交强险保障金额'), { target: { value } });
  // An emptied amount must not count as deselecting the type: the page has to ask for it by name.
  // The toast mentions only this type, although the other one has no amount either.
  enterAmount('');
  tap('提交');
  await waitFor(() => expect(toasts).toEqual(['请填写交强险的保障金额']));
  enterAmount('300');
  tap('提交');
  await screen.findByText('修改申请成功');
  const insuranceDTOS = [{ insuranceTypeId: '1', insuredAmount: '300' }, { insuranceTypeId: '5' }];
  expect(changes.at(-1)?.[1]).toMatchObject({ insuranceDTOS });
});

test('invites a company that never applied for factoring to do so, but also lets it pay directly', async () => {
  // State 13 is the one in which a premium can be paid. The quotation id Q1 must reach the request
  // that creates the payment order.
  const record = { id: '1', applyNo: 'N1', quotationId: 'Q1', applyState: { code: 13, name: '待支付' } };
  const { requests } = mockPlatform({
    [paths.logisticsInsuranceApi.getBxCustomerByEnterpriseId]: { data: null },
    [`${paths.logisticsInsuranceApi.getAppStatics}2001`]: { data: null },
    [paths.logisticsInsuranceApi.pageApplyRecord]: { data: { list: [record] } },
    [paths.logisticsInsuranceApi.submitPay]: { data: 'ZF1' },
    [paths.logisticsInsuranceApi.jumpToPay]: { data: { jumpData: { sign: 's' } } },
  });
  const { navigations } = renderPage(FactoringApplyList, {});
  await screen.findByText('保费先由保理公司垫付，再分期归还');
  await screen.findByText('0.00');
  // The platform might interpret an empty time as a date, so the request must not contain one.
  const listRequest = requests.find(([path]) => path === paths.logisticsInsuranceApi.pageApplyRecord)!;
  // Checks the keys and not the values, so even a startTime that is undefined would fail.
  expect(Object.keys(listRequest[1] as object)).not.toContain('startTime');
  fireEvent.click(await screen.findByText('去支付'));
  fireEvent.click(await screen.findByText('直接支付'));
  // The order number ZF1 from submitPay goes into the jumpToPay request and on to the cashier page
  // as subject, while the jumpData of the second reply becomes payParam.
  const cashierPage = {
    routeName: 'FactoringCashier',
    payParam: { sign: 's' },
    routerForm: 'ApplyList',
    subject: 'ZF1',
  };
  await waitFor(() => expect(navigations).toEqual([['goToNext', cashierPage]]));
  // Compares the whole filtered list, so the order counts as well: the payment order must exist
  // before its payment data can be requested.
  expect(requests.filter(([path]) => /Pay$/.test(path))).toEqual([
    [paths.logisticsInsuranceApi.submitPay, { clientType: 'APP', enterpriseId: '2001', quotationIds: ['Q1'] }],
    [paths.logisticsInsuranceApi.jumpToPay, { clientType: 'APP', payOrderNo: 'ZF1' }],
  ]);
});

test.each([
  [1, '待审核'],
  [2, '审核中'],
])('if the platform returns state %s without a name, shows "%s"', async (code, name) => {
  // The dictionary knows only state 2, and as text, while the application has it as a number. The
  // name for state 1 has to come from the item that the list passed on.
  mockPlatform({
    [`${paths.logisticsInsuranceApi.queryCommonData}ApplyStateEnum`]: { data: [{ code: '2', name: '审核中' }] },
    [paths.logisticsInsuranceApi.getBxCustomerByEnterpriseId]: { data: { code: 2 } },
    [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N4`]: { data: { applyResponse: { applyState: { code } } } },
  });
  renderPage(FactoringSeeApply, { applyItem: { applyNo: 'N4', applyState: { code: 1, name: '待审核' } } });
  await screen.findByText('申请编号');
  await screen.findByText(name);
  // Both names contain these characters. A single match means that the outdated name from the list
  // was replaced and is not shown next to the new one.
  expect(screen.queryAllByText(/审核/)).toHaveLength(1);
});

test('shows the amounts and each payment voucher of a premium, even if the platform joins their ids into one string', async () => {
  const account = { channelTypeCode: { code: 'BLZF' }, accountMode: 'SUPERVISE' };
  // The factoring channel is what makes the account name appear, and its vouchers are shown
  // because there are some. The second voucher's label exists only if "a,b" is split into two ids.
  const paymentDTO = { ...account, applyTotalAmount: 4200.5, vesselTax: 480, payVoucherFileIds: 'a,b' };
  mockPlatform({
    [paths.logisticsInsuranceApi.getBxCustomerByEnterpriseId]: { data: { code: 2 } },
    [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N5`]: { data: { paymentDTO } },
  });
  const applyState = { code: 'AGENCY_PROCESSING', name: '保理处理中' };
  renderPage(FactoringSeeApply, { applyItem: { applyNo: 'N5', applyState } });
  await screen.findByLabelText('支付凭证2');
  for (const text of ['监管账户', '4,200.50', '480.00']) screen.getByText(text);
});

test('shows the insured amounts that the company has selected, not the defaults', async () => {
  // The insured amount of 300 stands next to the default of 200 in the same item, so the page has
  // to choose between them.
  const insuranceTypeDTOS = [{ ...insuranceTypes[0], insuredAmount: 300 }];
  mockPlatform({
    [paths.logisticsInsuranceApi.getBxCustomerByEnterpriseId]: { data: { code: 2 } },
    [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N6`]: { data: { insuranceTypeDTOS } },
  });
  const applyState = { code: 'TO_BE_QUOTATION', name: '待报价' };
  renderPage(FactoringSeeApply, { applyItem: { applyNo: 'N6', applyState } });
  await screen.findByText('300.00');
});

test.each([
  ['the earlier order was cancelled', 'ZF999', 1],
  // This order is on the second page of the list of orders.
  ['the earlier order is still open', 'ZF150', 0],
])(
  'after a restart, creates a new payment order for a premium only if the earlier one was cancelled: %s',
  async (_, payOrderNo, newOrderCount) => {
    // Orders ZF1 to ZF180 with 100 on a page: ZF150 is found on page 2 only, and ZF999 on neither
    // page. Looking at the first page alone would make ZF150 seem cancelled.
    const orders = Array.from({ length: 180 }, (__, index) => ({ payOrderNo: `ZF${index + 1}` }));
    const { requests } = mockPlatform({
      [paths.logisticsInsuranceApi.getBxCustomerByEnterpriseId]: { data: { code: 2 } },
      [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N3`]: {
        data: { applyResponse: { payOrderNo }, paymentDTO: { applyTotalAmount: 4200.5, vesselTax: 480 } },
      },
      [`${paths.logisticsInsuranceApi.queryPaymentDetail}${payOrderNo}`]: { data: [{}] },
      [`${paths.logisticsInsuranceApi.queryPaymentDetail}ZF200`]: { data: [{}] },
      [paths.logisticsInsuranceApi.querySubmitPay]: { data: 'ZF200' },
      [paths.logisticsInsuranceApi.queryPaymentApplyNos]: ({ pageNo }) => ({
        data: { list: orders.slice(Number(pageNo) * 100 - 100, Number(pageNo) * 100) },
      }),
      // Only the new order ZF200 can be paid. For the open order ZF150 the error is shown as a
      // toast, and no other order may be created.
      [paths.logisticsInsuranceApi.queryJumpToPay]: (fields) =>
        fields.payOrderNo === 'ZF200' ? { data: { jumpData: {} } } : { success: false, code: 500, msg: '订单不能支付' },
    });
    // The item from the list says 100, but the page must show the sum from the details, 4200.5 +
    // 480 = 4680.5.
    const { navigations, toasts } = renderPage(FactoringSeeApply, { applyItem: { applyNo: 'N3', totalAmount: 100 } });
    await screen.findByText('4,680.50');
    // The platform may still return the cancelled order for a while, so a second tap must not create another order.
    for (const tapCount of [1, 2]) {
      fireEvent.click(await screen.findByText('去支付'));
      // Each tap adds one navigation if there is a new order, or one toast if the earlier order is
      // refused. Waiting for the count keeps the second tap from overlapping with the first.
      await waitFor(() => expect(newOrderCount ? navigations : toasts).toHaveLength(tapCount));
    }
    expect(requests.filter(([path]) => path.endsWith('querySubmitPay'))).toHaveLength(newOrderCount);
  },
);

test('creates a second payment order for a premium only after the first one is cancelled', async () => {
  // Each request for payment data takes the next reply, so the order must match the taps below:
  // two successes, a general error, then a cancelled order. When the list is used up, requests
  // succeed, which serves the order created last.
  const jumpReplies: object[] = [
    { data: { jumpData: {} } },
    { data: { jumpData: {} } },
    { success: false, code: 500, msg: '系统繁忙' },
    { success: false, code: 500, msg: '订单已取消' },
  ];
  // These two variables are read at each request, so reassigning them later changes what the
  // platform reports about the order.
  let openOrders = [{ payOrderNo: 'ZF1' }];
  let vehicles = [{}];
  const { requests } = mockPlatform({
    // This request fails. The app then doesn't know whether the company has already applied for factoring, so it does
    // not suggest applying.
    [paths.logisticsInsuranceApi.getBxCustomerByEnterpriseId]: new Error('Network Error'),
    // The platform's record of the application does not contain the payment order yet.
    [`${paths.logisticsInsuranceApi.queryAppApplyDetail}N2`]: { data: { applyResponse: {} } },
    [paths.logisticsInsuranceApi.querySubmitPay]: { data: 'ZF1' },
    [paths.logisticsInsuranceApi.queryPaymentApplyNos]: () => ({ data: { list: openOrders } }),
    [`${paths.logisticsInsuranceApi.queryPaymentDetail}ZF1`]: () => ({ data: vehicles }),
    [paths.logisticsInsuranceApi.queryJumpToPay]: () => jumpReplies.shift() ?? { data: { jumpData: {} } },
  });
  const { navigations, toasts } = renderPage(FactoringSeeApply, { applyItem: { applyNo: 'N2', totalAmount: 100 } });
  const pay = async () => fireEvent.click(await screen.findByText('去支付'));
  const countCreatedOrders = () => requests.filter(([path]) => path.endsWith('querySubmitPay')).length;
  await pay();
  await waitFor(() => expect(navigations).toHaveLength(1));
  // The order now covers two vehicles, so the next payment must ask for confirmation first. The
  // count after it shows that ZF1 was used again.
  vehicles = [{}, {}];
  await pay();
  await screen.findByText('该订单包含2辆车的保费，需一并支付');
  fireEvent.click(screen.getByText('继续支付'));
  await waitFor(() => expect(navigations).toHaveLength(2));
  expect(countCreatedOrders()).toBe(1);
  await pay();
  await waitFor(() => expect(toasts).toContain('系统繁忙'));
  // Until now ZF1 was still listed, so the busy error did not lead to a new order. Now that it is
  // gone from the list, the fourth reply may, and the user goes on to pay without seeing the
  // message about the cancellation.
  openOrders = [];
  await pay();
  await waitFor(() => expect(navigations).toHaveLength(3));
  expect(countCreatedOrders()).toBe(2);
  expect(toasts).not.toContain('订单已取消');
});
