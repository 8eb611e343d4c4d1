/*
 * These tests render the insurance pages against a mocked platform and drive them as a user would,
 * by tapping labels and typing into fields. `mockPlatform` supplies the replies by path and gives
 * back the recorded requests and changes, `mockHost` replaces the native pickers, and `renderPage`
 * gives back the toasts and navigations. Where a test needs the platform to change its answer, the
 * reply is a function that reads a local variable, so assigning that variable affects the next
 * request. The cases cover applying for insurance, quoting, and issuing policies, mostly in
 * situations where a reply is refused, late or lost.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { InsuranceApplyForm } from './InsuranceApplyForm';
import { InsuranceDetail } from './InsuranceDetail';
import { InsuranceMain } from './InsuranceMain';
import { QuotationDetail } from './QuotationDetail';
import { QuotationManage } from './QuotationManage';

/**
 * The form adds a `dirName` query to this path. The mocks leave it out, so one entry serves the
 * photos of both folders.
 */
const uploadPath = `${paths.files.upload}upload`;
/**
 * `getByText` throws unless exactly one element matches, so each tap also checks that the text is
 * on the page once.
 */
const tap = (text: string) => fireEvent.click(screen.getByText(text));
/** The platform sends both names of a policyholder, whether it is a person or a company. */
const holderNames = { holderName: '李建国', holderEnterpriseName: '顺达物流' };
/**
 * Replaces the whole value in a single change event, so typing an empty string clears the field.
 */
const typeInto = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });

// Rows 1 and 2 differ only in the certification state, which decides for `qyyh`. Row 3 shows that
// `car_owner` gets through with state 0, and row 4 that state 2 doesn't help `qyyg`. A route of
// `undefined` means that the page must not navigate.
test.each([
  ['qyyh', 2, 'InsuranceApply'],
  ['qyyh', 1, undefined],
  ['car_owner', 0, 'InsuranceApply'],
  ['qyyg', 2, undefined],
])(
  'only vehicle owners and certified drivers can apply for insurance (role: %s, certification state: %s)',
  async (role, state, route) => {
    mockPlatform({ [paths.supply.getDriverCer]: { data: { state } } });
    store.userStore.role = role;
    const { navigations } = renderPage(InsuranceMain, {});
    tap('在线申请');
    // An empty list of navigations would match at once, before the page has decided anything.
    // Waiting for the message first makes the check below meaningful.
    if (!route) await screen.findByText('请完成司机认证');
    await waitFor(() => expect(navigations).toEqual(route ? [['goToNext', { routeName: route }]] : []));
  },
);

test('fills in the VIN from the vehicle licence, and can submit again after a refusal', async () => {
  // The main page of the licence is the only document left out, so the form still shows the
  // licence card and can't be submitted until that photo is uploaded.
  const documentFileIds = { vehicleOtherFile: 'o', ownerCertFrontFile: 'p', ownerCertOtherFile: 'e' };
  // The masked phone number has 11 characters, so only the pattern check can reject it. The form
  // therefore keeps the field editable instead of showing it as a known value.
  const vehicle = {
    enterpriseId: '2001',
    ownerType: 1,
    ownerUserName: '李建国',
    ownerUserPhone: '138****0001',
    ...documentFileIds,
  };
  let reply: object = { success: false, msg: '系统繁忙' };
  // One reply per upload, in order: the first photo is refused, the second is stored as `f9`.
  const uploadReplies = [{ success: false, msg: '图片不清晰' }, { data: { localId: 'f9', localFileName: 'a.png' } }];
  const { changes } = mockPlatform({
    [paths.insurance.queryByPlateNo]: { data: vehicle },
    [`${paths.common.getDictByClassName}OwnerTypeEnum`]: { data: [{ code: 1, name: '个人' }] },
    [uploadPath]: () => uploadReplies.shift()!,
    [paths.supply.ocrCar]: { data: { vin: 'LZZ518806' } },
    // A function, so that the second submission sees the value that `reply` has by then.
    [paths.insurance.applyInsurance]: () => reply,
  });
  mockHost({
    DataModule: { chooseImage: async (onFile: (path: string) => void) => onFile('a.png') },
    filePart: () => 'file' as never,
  });
  // With `haveCarNo` 1 the VIN comes from the vehicle record. This record has none, so the field
  // starts empty and the recognised VIN can fill it.
  const params = { haveCarNo: 1, carNo: '云A1', carTypeSelect: { code: 3, name: '牵引车' } } as const;
  const { toasts, navigations } = renderPage(InsuranceApplyForm, params);

  fireEvent.click(await screen.findByLabelText('上传行驶证正本'));
  tap('从手机相册选择');
  // The toast is the platform's own reason, which the form asks for with
  // `showsUploadRefusalReason`.
  await waitFor(() => expect(toasts).toContain('图片不清晰'));
  fireEvent.click(screen.getByLabelText('上传行驶证正本'));
  tap('从手机相册选择');
  // The VIN is the last required value to arrive. Tapping the button before this point would do
  // nothing, because the application is still incomplete.
  await screen.findByDisplayValue('LZZ518806');
  tap('提交');
  // The masked number counts as filled in, so the button is enabled and the error comes from
  // `validateApplication`.
  await waitFor(() => expect(toasts).toContain('请输入正确的手机号'));
  typeInto('手机号', '13800000001');
  tap('提交');
  await waitFor(() => expect(toasts).toContain('系统繁忙'));
  // A reply without a `success` field counts as a success in these mocks.
  reply = {};
  tap('提交');
  await waitFor(() => expect(navigations.at(-1)?.[1]).toMatchObject({ routeName: 'InsuranceFeedBack', status: true }));
  // `f9` is the new upload, while `e` has travelled from the vehicle record through the `idEmblem`
  // photo and back into `ownerCertOtherFile`.
  expect(changes.at(-1)?.[1]).toMatchObject({
    enterpriseId: '2001',
    vehicleInfo: { plateNumber: '云A1', vehicleNo: 'LZZ518806', vehicleFrontFile: 'f9', ownerCertOtherFile: 'e' },
  });
});

test('shows the camera frame for the main page of a vehicle licence only when that page is photographed', async () => {
  mockPlatform({
    [paths.insurance.queryByPlateNo]: { data: {} },
    [`${paths.common.getDictByClassName}OwnerTypeEnum`]: { data: [{ code: 1, name: '个人' }] },
  });
  const { navigations } = renderPage(InsuranceApplyForm, {
    haveCarNo: 1,
    carNo: '云A1',
    carTypeSelect: { code: 3, name: '牵引车' },
  });
  // Both pages of the licence are tried in the same form, so the second pass also shows that the
  // frame of the first isn't carried over.
  for (const [documentLabel, cameraType] of [
    ['上传行驶证正本', 'xsz'],
    ['上传行驶证副本', 'default'],
  ]) {
    fireEvent.click(await screen.findByLabelText(documentLabel));
    tap('拍照');
    await waitFor(() => expect(navigations.at(-1)?.[1]).toEqual({ routeName: 'CommonCertiCamera', cameraType }));
  }
});

// Three photos are read in turn: one with typing in an empty field, one without typing, and one
// with typing over an earlier result.
test('keeps a VIN that the user types while the licence is being read', async () => {
  // Holds the `resolve` function of each recognition in progress, so the test decides when a
  // result arrives relative to the typing.
  const recognitionResolvers: ((reply: object) => void)[] = [];
  mockPlatform({
    [paths.insurance.queryByPlateNo]: { data: {} },
    [`${paths.common.getDictByClassName}OwnerTypeEnum`]: { data: [{ code: 1, name: '个人' }] },
    // The number of recognitions started so far makes the ids differ: `f0`, `f1`, `f2`.
    [uploadPath]: () => ({ data: { localId: `f${recognitionResolvers.length}`, localFileName: 'a.png' } }),
    [paths.supply.ocrCar]: () => new Promise<object>((resolve) => recognitionResolvers.push(resolve)),
  });
  mockHost({
    DataModule: { chooseImage: async (onFile: (path: string) => void) => onFile('a.png') },
    filePart: () => 'file' as never,
  });
  renderPage(InsuranceApplyForm, { haveCarNo: 1, carNo: '云A1', carTypeSelect: { code: 3, name: '牵引车' } });
  // Waits until the recognition has started, because the form remembers the VIN from that moment
  // to detect later typing. Text typed earlier would not count as an edit.
  const addPhoto = async (expectedCount: number) => {
    fireEvent.click(await screen.findByLabelText('上传行驶证正本'));
    tap('从手机相册选择');
    await waitFor(() => expect(recognitionResolvers).toHaveLength(expectedCount));
  };
  await addPhoto(1);
  typeInto('车架号', 'LZZ518806');
  // The field went from empty to `LZZ518806` during the reading, so the misread `LZZ5I8806` is
  // dropped.
  await act(async () => recognitionResolvers[0]({ data: { vin: 'LZZ5I8806' } }));
  screen.getByDisplayValue('LZZ518806');
  // Nothing is typed during this reading, so the result replaces even a VIN that the user typed
  // earlier.
  await addPhoto(2);
  await act(async () => recognitionResolvers[1]({ data: { vin: 'LGAG18865' } }));
  screen.getByDisplayValue('LGAG18865');
  await addPhoto(3);
  typeInto('车架号', 'LZZ518806');
  // The result equals the VIN from before the typing. The user's correction must still win, so the
  // form has to compare the field with its earlier value and not with the result.
  await act(async () => recognitionResolvers[2]({ data: { vin: 'LGAG18865' } }));
  screen.getByDisplayValue('LZZ518806');
});

test('offers to reload instead of showing the form if the vehicle lookup gets no reply', async () => {
  // An `Error` as the reply stands for a connection that fails, in contrast to an answer with
  // `success: false`.
  let vehicleReply: object = new Error('Network Error');
  mockPlatform({
    [paths.insurance.queryByPlateNo]: () => vehicleReply,
    [`${paths.common.getDictByClassName}OwnerTypeEnum`]: { data: [{ code: 1, name: '个人' }] },
  });
  renderPage(InsuranceApplyForm, { haveCarNo: 1, carNo: '云A1', carTypeSelect: { code: 3, name: '牵引车' } });
  await screen.findByText('重新加载');
  // Only the mocked answer changes here. The page asks again when the button is tapped.
  vehicleReply = { data: { enterpriseName: '安途物流' } };
  fireEvent.click(await screen.findByText('重新加载'));
  await screen.findByText('安途物流');
});

describe('when the vehicle is looked up again while the user fills in the form', () => {
  // Complete enough to be submitted without any input: the VIN, owner, phone number and all four
  // documents of a vehicle with a plate are present.
  const vehicleRecord = {
    enterpriseId: '2001',
    enterpriseName: '安途物流',
    vehicleNo: 'LZZ518806',
    engineNo: 'E7',
    useNature: '货运',
    ownerType: 1,
    ownerUserName: '李建国',
    ownerUserPhone: '13800000001',
    vehicleFrontFile: 'f',
    vehicleOtherFile: 'o',
    ownerCertFrontFile: 'p',
    ownerCertOtherFile: 'e',
  };
  // The form opens even if the first lookup is answered like this. Only a missing reply leads to
  // the reload button.
  const refusal = { success: false, msg: '系统繁忙' };

  // Opens the form with `firstReply` as the result of the vehicle lookup and returns the steps
  // that the tests below combine. Uploads get the ids `f1`, `f2` and so on, which shows later
  // which photo ended up in which field.
  function openForm(firstReply: object) {
    let vehicleReply = firstReply;
    let uploadCount = 0;
    const { requests, changes } = mockPlatform({
      [paths.insurance.queryByPlateNo]: () => vehicleReply,
      [`${paths.common.getDictByClassName}OwnerTypeEnum`]: { data: [{ code: 1, name: '个人' }] },
      [uploadPath]: () => ({ data: { localId: `f${++uploadCount}`, localFileName: 'a.png' } }),
      [paths.supply.ocrCar]: { data: { vin: 'LGAG18865' } },
      [paths.insurance.applyInsurance]: {},
    });
    mockHost({
      DataModule: { chooseImage: async (onFile: (path: string) => void) => onFile('a.png') },
      filePart: () => 'file' as never,
    });
    renderPage(InsuranceApplyForm, { haveCarNo: 1, carNo: '云A1', carTypeSelect: { code: 3, name: '牵引车' } });
    return {
      async reloadVehicle(reply: object) {
        vehicleReply = reply;
        const countBefore = requests.length;
        act(markDataOutdated);
        // Two more requests are expected: the vehicle lookup and the owner types are both loaded
        // again.
        await waitFor(() => expect(requests).toHaveLength(countBefore + 2));
        // The count shows only that the requests were made. Letting one timer pass inside `act`
        // gives the replies time to reach the form.
        await act(() => new Promise((resolve) => setTimeout(resolve)));
      },
      async addPhoto(documentLabel: string) {
        const countBefore = uploadCount;
        fireEvent.click(screen.getByLabelText(documentLabel));
        tap('从手机相册选择');
        // Waits for the upload request, not for the photo to appear in the form, so the form may
        // still be busy afterwards.
        await waitFor(() => expect(uploadCount).toBe(countBefore + 1));
      },
      async submit() {
        // On a busy machine, the app may still be processing the last photo, so the button may not react yet.
        await waitFor(() => {
          // The tap is part of the retried block, so it is repeated until the application is the
          // last recorded change.
          tap('提交');
          expect(changes.at(-1)?.[0]).toBe(paths.insurance.applyInsurance);
        });
        return changes.at(-1)![1];
      },
    };
  }

  // `engineNo` and `useNature` have no field in the form, so they can reach the request only from
  // the record that the form started with.
  test('submits everything that was known at first, even if the second lookup is refused', async () => {
    const { reloadVehicle, submit } = openForm({ data: vehicleRecord });
    await screen.findByText('安途物流');
    await reloadVehicle(refusal);
    screen.getByText('安途物流');
    expect(await submit()).toMatchObject({
      enterpriseId: '2001',
      vehicleInfo: { engineNo: 'E7', useNature: '货运', ownerUserName: '李建国' },
    });
  });

  test("if the platform's record arrives late, takes only the company from it", async () => {
    // The refused lookup leaves the form without a record, so every field starts empty and the
    // user has to enter everything.
    const { reloadVehicle, addPhoto, submit } = openForm(refusal);
    await screen.findByText('车主类型');
    // This photo becomes `f1` before the record arrives. The record's own `f` must not replace it.
    await addPhoto('上传行驶证正本');
    await reloadVehicle({ data: vehicleRecord });
    screen.getByText('安途物流');
    // A later refusal brings no company, and the one that is already shown must stay.
    await reloadVehicle(refusal);
    await addPhoto('上传行驶证副本');
    tap('车主类型');
    // The picker is confirmed without choosing, which takes the only owner type in the dictionary.
    fireEvent.click(await screen.findByText('确定'));
    typeInto('车主名称', '买买提');
    typeInto('手机号', '13900000002');
    // The third upload, hence `f3` below. The record's `p` would mean that the late record had
    // overwritten the form.
    await addPhoto('上传人像图');
    await addPhoto('上传国徽面');
    expect(await submit()).toMatchObject({
      enterpriseId: '2001',
      vehicleInfo: { ownerType: 1, ownerUserName: '买买提', vehicleFrontFile: 'f1', ownerCertFrontFile: 'f3' },
    });
  });
});

test('does not apply the filter for completed quotations to pending ones', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: '2005', entName: '安途' });
  const auditState = { code: 5, name: '待确认' };
  // Without a plate number the row is titled `新车无车牌`, and `holderType` 2 selects the company name
  // from the two names.
  const row = { applyTransactionNo: '7', auditState, holderType: { code: 2 }, ...holderNames };
  const { requests } = mockPlatform({
    [lists.insurance.applicationsToQuote.url]: { data: { list: [] } },
    [lists.insurance.quotationsDone.url]: { data: { list: [row] } },
  });
  const { navigations } = renderPage(QuotationManage, { data: { title: '报价管理' } });
  tap('报价记录');
  await screen.findByText('新车无车牌');
  screen.getByText('投保人：顺达物流');
  tap('状态');
  // The state's name can also appear in the row behind the filter, so the last match is taken as
  // the option.
  fireEvent.click((await screen.findAllByText('待确认')).at(-1)!);
  tap('确定');
  // The option's code 5 is sent as the string `'5'`.
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ auditState: '5', insuranceEnterpriseId: '2005' }));
  tap('待报价');
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ auditState: '', status: 1 }));
  tap('报价记录');
  // Going back to the completed quotations restores their filter, so switching lists hides it from
  // the other list without clearing it.
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ auditState: '5', status: 2 }));
  fireEvent.click(await screen.findByText('新车无车牌'));
  expect(navigations.at(-1)?.[1]).toMatchObject({ routeName: 'QuotationDetail', applyTransactionNo: '7' });
});

test('submits a quotation with its number and file, then opens the completed quotations', async () => {
  const file = { localId: 'q', localFileName: 'q.pdf' };
  // A quotation in this state opens read-only. The submit button appears only after `修改报价单` is
  // tapped.
  const auditState = { code: 5, name: '待确认' };
  const baseQuotation = { auditState, holderType: { code: 1 }, ...holderNames, quotationNo: 'N1', fileDTOS: [file] };
  let quotationReply: object = { success: false, msg: '报价单号已存在' };
  const { changes } = mockPlatform({
    [paths.insurance.appQuotationDetail]: { data: { baseQuotation } },
    [`${paths.insurance.querySelectedInsurance}7`]: {
      data: { forceSelecteds: [{ insuranceName: '交强险', sumInsured: 200000 }] },
    },
    [paths.insurance.companyAtOnceQuotation]: () => quotationReply,
  });
  const { toasts, navigations } = renderPage(QuotationDetail, { applyTransactionNo: '7' });
  await screen.findByText('N1');
  // `holderType` 1 selects the person's name, although the platform sends the company's as well.
  screen.getByText('李建国');
  tap('险种信息');
  screen.getByText('200000元');
  expect(screen.queryByText('提交')).toBeNull();
  tap('修改报价单');
  typeInto('报价单号', '');
  tap('提交');
  // Comparing the whole list shows that the missing number is the first and only message so far.
  await waitFor(() => expect(toasts).toEqual(['请输入报价单号']));
  typeInto('报价单号', 'N2');
  tap('提交');
  // The refusal must leave the form open with `N2` in it, because the next tap submits again
  // without retyping.
  await waitFor(() => expect(toasts.at(-1)).toBe('报价单号已存在'));
  quotationReply = {};
  tap('提交');
  await waitFor(() => expect(toasts.at(-1)).toBe('报价成功'));
  // The provider never touched the file, yet it has to be sent again with the new number.
  expect(changes.at(-1)?.[1]).toMatchObject({ baseQuotation: { quotationNo: 'N2', fileDTOS: [file] } });
  expect(navigations.at(-1)?.[1]).toMatchObject({ routeName: 'QuotationManage', routeFrom: 'QuotationDetail' });
});

describe('if the applicant may have changed the application', () => {
  const items = [{ insuranceName: '三者险', sumInsured: 1000000 }];
  // The async `act` lets the promises started by the tap settle, so the assertions can follow
  // without waiting.
  const submit = () => act(async () => tap('提交'));

  /** Opens an application whose quotation can be submitted at once. `update` changes it on the platform. */
  async function openApplication() {
    const file = { localId: 'q', localFileName: 'q.pdf' };
    const vehicle = { plateNumber: '云A1', vehicleNo: 'V1' };
    const application = { holderType: { code: 1 }, ...holderNames, ...vehicle };
    // State 0 together with a number and a file makes the quotation ready to submit without any
    // editing.
    const baseQuotation = { auditState: { code: 0 }, quotationNo: 'N1', fileDTOS: [file], ...application };
    const { changes } = mockPlatform({
      [paths.insurance.appQuotationDetail]: { data: { baseQuotation } },
      [`${paths.insurance.querySelectedInsurance}7`]: { data: { businessSelecteds: items } },
      [paths.insurance.companyAtOnceQuotation]: {},
    });
    const { toasts } = renderPage(QuotationDetail, { applyTransactionNo: '7' });
    await screen.findByText('提交');
    // Mocks only the two queries again. The reply to the submission stays as it was, and the tests
    // go on reading the `changes` and `toasts` from the first setup.
    const update = (fields: object, businessSelecteds: object[]) =>
      mockPlatform({
        [paths.insurance.appQuotationDetail]: { data: { baseQuotation: { ...baseQuotation, ...fields } } },
        [`${paths.insurance.querySelectedInsurance}7`]: { data: { businessSelecteds } },
      });
    return { changes, toasts, update };
  }

  // Each row gives the changed fields, the new insurances and the text that the provider must see.
  // In the second row, the insurance that was dropped has to be listed as `不投保` next to the new
  // one. In the last row, an emptied plate number is shown as `无`.
  test.each([
    ['an insured sum', {}, [{ ...items[0], sumInsured: 2000000 }], '三者险：2000000元'],
    ['the insurances', {}, [{ insuranceName: '车损险', sumInsured: 5 }], '车损险：5元\n三者险：不投保'],
    ['the policyholder', { holderType: { code: 2 } }, items, '投保人：顺达物流'],
    ['the vehicle', { plateNumber: '', vehicleNo: 'V2' }, items, '车牌号：无\n车架号：V2'],
  ])('shows the change to the provider before a quotation is sent: %s', async (_, fields, newItems, changedTexts) => {
    const { changes, toasts, update } = await openApplication();
    update(fields, newItems);
    // Even if the page has reloaded since then, the provider may not have noticed the change.
    await act(async () => markDataOutdated());
    await submit();
    const title = screen.getByText('投保信息已变更，请重新核对');
    expect(title.parentElement?.textContent).toContain(changedTexts);
    // The first tap on submit must only show the change. Nothing may be sent until the provider
    // has confirmed it and submitted again.
    expect(changes).toEqual([]);

    await act(async () => tap('确定'));
    await submit();
    expect(toasts).toEqual(['报价成功']);
    // The request must carry the new data, not the data that the page was opened with.
    const sentFields = { baseQuotation: fields, businessInsurance: { eachInsurancePriceDTOS: newItems } };
    // Matching against an array also compares its length, so exactly one quotation was sent.
    expect(changes).toMatchObject([[paths.insurance.companyAtOnceQuotation, sentFields]]);
  });

  test.each([
    ['refused', { success: false, msg: '申请已取消' }, '申请已取消'],
    ['lost', new Error('Network Error'), '网络异常，请稍后重试'],
  ])('sends no quotation if the application cannot be loaded again (%s)', async (_, reply, toast) => {
    const { changes, toasts } = await openApplication();
    // Only the insurances fail to load. One failing query is enough to hold the quotation back.
    mockPlatform({ [`${paths.insurance.querySelectedInsurance}7`]: reply });
    await submit();
    // The set ignores how often the message appears but still rules out any other message.
    expect([new Set(toasts), changes]).toEqual([new Set([toast]), []]);
  });
});

test('if no reply arrives, shows the submitted quotation as the platform has saved it, without later edits', async () => {
  const file = { localId: 'q', localFileName: 'q.pdf' };
  let baseQuotation: object = { auditState: { code: 0, name: '待报价' }, fileDTOS: [file] };
  let isOffline = false;
  mockPlatform({
    [paths.insurance.appQuotationDetail]: () => (isOffline ? new Error('Network Error') : { data: { baseQuotation } }),
    [`${paths.insurance.querySelectedInsurance}7`]: { data: {} },
    // Saves the quotation with state 5 and then loses the reply, so the page can't tell that the
    // submission succeeded. Going offline makes an immediate reload fail as well.
    [paths.insurance.companyAtOnceQuotation](body: object) {
      baseQuotation = { ...(body as { baseQuotation: object }).baseQuotation, auditState: { code: 5, name: '待确认' } };
      isOffline = true;
      return new Error('Network Error');
    },
  });
  const { toasts } = renderPage(QuotationDetail, { applyTransactionNo: '7' });
  await screen.findByLabelText('报价单号');
  typeInto('报价单号', 'N1');
  tap('提交');
  await waitFor(() => expect(toasts).not.toEqual([]));
  // Typed after the submission, so the platform never receives it.
  typeInto('报价单号', 'N2');
  isOffline = false;
  act(markDataOutdated);
  // This button belongs to a completed quotation, so its appearance shows that the saved state has
  // been loaded.
  await screen.findByText('修改报价单');
  screen.getByText('N1');
  tap('修改报价单');
  // The editable field must start from the saved `N1` too. Otherwise the abandoned `N2` would come
  // back as soon as the provider edits.
  screen.getByDisplayValue('N1');
});

test('shows the policies of a vehicle that is already insured', async () => {
  const baseQuotation = { auditState: { code: 10, name: '已投保' } };
  const mandatoryInsurance = { policyNo: 'P88', activeEnd: '2027-12-31 23:59:59' };
  // `businessInsurance` is present but empty, which must count as having no such policy.
  mockPlatform({
    [paths.insurance.appQuotationDetail]: { data: { baseQuotation, mandatoryInsurance, businessInsurance: {} } },
  });
  renderPage(InsuranceDetail, { applyTransactionNo: '7' });
  await screen.findByText('P88');
  screen.getByText('2027-12-31 23:59:59');
  expect(screen.queryByText('商业险保单')).toBeNull();
});

test('asks the provider to check the policy number if the file that it was read from is deleted', async () => {
  let uploadCount = 0;
  let policyReply: object = { success: false, msg: '保单号已存在' };
  const { changes } = mockPlatform({
    [paths.insurance.appQuotationDetail]: {
      data: { baseQuotation: { auditState: { code: 7, name: '已确认' } }, mandatoryInsurance: { price: 1 } },
    },
    // The stored name has no PDF extension, so the format check has to rely on the name that the
    // file was chosen with.
    [uploadPath]: () => ({ data: { localId: `f${++uploadCount}`, localFileName: 'video.x' } }),
    [paths.insurance.companyOcrPdfPolicyPdf]: { data: { policyNo: 'P88', activeStart: '2027-01-01 00:00:00' } },
    [paths.insurance.companyAtOnceTakePolicy]: () => policyReply,
  });
  // Read again at each choice, so the same mock can offer a refused file first and an accepted one
  // later.
  let fileName = '保单.docx';
  mockHost({
    DataModule: { chooseFile: async (onFile: (path: string, name?: string) => void) => onFile('a', fileName) },
    filePart: () => 'file' as never,
  });
  const { toasts } = renderPage(InsuranceDetail, { applyTransactionNo: '7' });
  const addFile = async () => {
    fireEvent.click(await screen.findByLabelText('上传交强险保单'));
    fireEvent.click(await screen.findByText('文件'));
  };
  await addFile();
  await waitFor(() => expect(toasts).toEqual(['保单只支持上传pdf格式']));
  // The upper-case extension must be accepted too.
  fileName = '保单.PDF';
  await addFile();
  await screen.findByDisplayValue('P88');
  tap('提交');
  await waitFor(() => expect(toasts.at(-1)).toBe('保单号已存在'));
  policyReply = {};
  tap('提交');
  await waitFor(() => expect(toasts.at(-1)).toBe('投保成功'));
  // The price comes from the loaded application and has to survive the submission. The id `f1`
  // shows that the refused document was never uploaded.
  expect(changes.at(-1)?.[1]).toMatchObject({ mandatoryInsurance: { price: 1, policyNo: 'P88', policyFileId: 'f1|' } });

  // Adds a second file, so that one remains after the first deletion.
  await addFile();
  await waitFor(() => expect(screen.getAllByText('删除')).toHaveLength(2));
  fireEvent.click(screen.getAllByText('删除')[0]);
  // The number may have been read from either file, so it stays in the field and the provider is
  // asked to check it.
  await waitFor(() => expect(toasts.at(-1)).toBe('保单号和时间可能来自已删除的文件，请核对'));
  screen.getByDisplayValue('P88');
  // This tap works only if a single delete button is left. Without any file, the number has to
  // disappear as well.
  tap('删除');
  await waitFor(() => expect(screen.queryByDisplayValue('P88')).toBeNull());
});
