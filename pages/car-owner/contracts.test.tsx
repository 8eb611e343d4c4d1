/*
 * Tests the contract pages from opening a contract to leaving it after signing. Each test renders
 * one page against a simulated platform: `mockPlatform` answers by path and records the requests,
 * and `renderPage` passes the route's params and records toasts and navigations. The next page is
 * not opened, so the tests compare the recorded navigation and its params instead. In `changes`,
 * the tests count the requests that create a contract, which must not be repeated needlessly.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { ContractAutograph } from './ContractAutograph';
import { ContractDetail } from './ContractDetail';
import { ConTractPerfect } from './ConTractPerfect';
import type { ContractOrigin } from './contracts';
import { ContractSignResult } from './ContractSignResult';

/**
 * Has no `mobile`, so a phone number that appears in a test comes from the platform's reply or
 * from the user's own data.
 */
const contractData = { contractNo: 'HT1', contractUrl: 'https://platform.test/HT1.pdf', instanceId: 'i1' };
/**
 * Replies for the ways to open a contract. Tests spread this object and override single entries.
 * An entry can also be a function that returns the reply, which lets a test change the reply later
 * or hold it back.
 */
const replies = {
  'HT1.pdf': {},
  [paths.contract.findMessagePersonPhone]: { data: '13900000000' },
  [`${paths.contract.findByContractNo}HT1`]: { data: contractData },
  [paths.contract.appCreateCarContract]: { data: contractData },
  [paths.contract.createConfidentialityContract]: { data: contractData },
};
/**
 * The async `act` lets promise callbacks that the click starts run before the test goes on. `void`
 * drops the boolean that `fireEvent.click` returns.
 */
const tap = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));

// The last column counts requests. Creating a contract takes 2, one to create it and one for the
// phone number. Looking up HT1 by its number takes 1, and so does opening an unsigned contract
// from the list, which only needs the phone number. It is 0 where the data passed to the page is
// used as it is.
test.each([
  ['an agreement with a company', { routerFrom: 'DriverMain', contractStatus: 1, data: { enterpriseId: 'E1' } }, 2],
  ['a vehicle of the owner', { routerFrom: 'ownerCarDetail', contractStatus: 4, contractId: 'HT1' }, 1],
  ['a contract waiting to be signed', { routerFrom: 'ContractList', contractStatus: 2, data: contractData }, 1],
  ['a signed contract', { routerFrom: 'ContractList', contractStatus: 4, data: contractData }, 0],
  ['a vehicle that a driver drives', { routerFrom: 'DriverVehicleInfo', contractStatus: 2, data: contractData }, 0],
  ['the terms of a vehicle', { contractStatus: 1, data: { carNo: '云A1' } }, 2],
  ['a vehicle that its owner has certified', { contractStatus: 2, data: contractData }, 0],
] as const)(
  'offers to sign a contract only if it is still unsigned (opened for %s)',
  async (_, params, requestCount) => {
    const { requests } = mockPlatform(replies);
    renderPage(ContractDetail, params);
    await screen.findByText(params.contractStatus === 4 ? '查看合同' : '同意并签署');
    // The download of the PDF is left out, so the count covers only the requests that find, create
    // or complete the contract.
    await waitFor(() => expect(requests.filter(([path]) => path !== 'HT1.pdf')).toHaveLength(requestCount));
    expect(Boolean(screen.queryByText('同意并签署'))).toBe(params.contractStatus !== 4);
  },
);

test('goes back if the platform refuses to create a contract, but offers a retry if no reply arrives', async () => {
  // The functions below read `reply` and `phoneReply` anew for each request, so assigning to them
  // changes the platform's next answer without another mock.
  let reply: object = { success: false, code: 500, msg: '企业未开通电子合同' };
  let phoneReply: object = replies[paths.contract.findMessagePersonPhone];
  const { changes } = mockPlatform({
    ...replies,
    [paths.contract.findMessagePersonPhone]: () => phoneReply,
    [paths.contract.appCreateCarContract]: () => reply,
  });
  const refusedPage = renderPage(ContractDetail, {
    contractStatus: 1,
    routerFrom: 'AddTruck',
    data: { carNo: '云A1' },
  });
  expect(screen.getByText('正在生成合同文件…')).toBeTruthy();
  await waitFor(() => expect(refusedPage.navigations).toEqual([['back', { key: 'shown' }]]));
  expect(refusedPage.toasts).toEqual(['企业未开通电子合同']);
  // `screen` searches the whole document, so the first page must be gone before the second one
  // shows the same texts.
  refusedPage.unmount();

  // An `Error` means that no reply arrived, unlike the refusal above. The contract may exist by
  // now, so the page warns about that and stays open instead of going back.
  reply = new Error('Network Error');
  const { navigations } = renderPage(ContractDetail, {
    contractStatus: 1,
    routerFrom: 'AddTruck',
    data: { carNo: '云A1' },
  });
  const retryButton = await screen.findByText('重新加载');
  await screen.findByText(/合同可能已经生成/);
  await tap('知道了');
  // On the next retry the creation succeeds but the phone number fails to load, which leaves a
  // created contract on a page that still shows an error.
  reply = { data: contractData };
  phoneReply = new Error('Network Error');
  fireEvent.click(retryButton);
  // The three creation requests are the refused one, the one without a reply, and the one that
  // this retry sent.
  await waitFor(() => expect(changes).toHaveLength(3));
  phoneReply = replies[paths.contract.findMessagePersonPhone];
  fireEvent.click(await screen.findByText('重新加载'));
  await screen.findByText('同意并签署');
  expect(navigations).toEqual([]);
  // The last retry only had to load the phone number, because the contract had already been created.
  expect(changes).toHaveLength(3);
});

test.each([
  ['the platform returns the first one', { data: contractData }, '同意并签署'],
  ['the platform refuses to create the first one', { success: false, code: 500, msg: '企业未开通电子合同' }, undefined],
])(
  'if the page reloads while a contract is being created, no second one is created (%s)',
  async (_, creationReply, text) => {
    // The function given to `Promise` runs at once, so `sendReply` already is the real resolver on
    // the next line. The empty function only gives the variable a type and a first value.
    let sendReply = (_reply: object) => {};
    const reply = new Promise<object>((resolve) => (sendReply = resolve));
    // Creation stays pending until the test calls `sendReply`. A second creation request would get
    // the same promise, but it would still be counted in `changes`.
    const { changes } = mockPlatform({ ...replies, [paths.contract.appCreateCarContract]: () => reply });
    const { toasts, navigations } = renderPage(ContractDetail, {
      contractStatus: 1,
      routerFrom: 'AddTruck',
      data: { carNo: '云A1' },
    });
    await waitFor(() => expect(changes).toHaveLength(1));
    act(markDataOutdated); // Reload the page's data, as returning to the app does.
    // Nothing visible happens if the page behaves correctly, so there is no event to wait for. The
    // pause gives an unwanted second request time to be recorded.
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(screen.getByText('正在生成合同文件…')).toBeTruthy();
    await act(async () => sendReply(creationReply));
    // The refused case has no `text`: the page goes back instead of showing the sign button.
    if (text) await screen.findByText(text);
    else await waitFor(() => expect(navigations).toContainEqual(['back', { key: 'shown' }]));
    // A refusal is reported exactly once, although the page loaded its data twice while the
    // request was pending.
    expect(toasts).toEqual(text ? [] : ['企业未开通电子合同']);
    expect(changes).toHaveLength(1);
  },
);

/**
 * Waits for the button, because it is missing until the contract has loaded. The type parameter
 * gives access to `disabled`.
 */
const findSignButton = () => screen.findByRole<HTMLButtonElement>('button', { name: '同意并签署' });

test('a contract can be signed only after its text has been shown', async () => {
  let sendReply = (_reply: object) => {};
  // Holding back the document creates the moment in which the button is already there but the text
  // is not.
  const pdfReply = new Promise<object>((resolve) => (sendReply = resolve));
  mockPlatform({ ...replies, 'HT2.pdf': () => pdfReply });
  const data = { ...contractData, contractUrl: 'https://platform.test/HT2.pdf' };
  renderPage(ContractDetail, { routerFrom: 'ContractList', contractStatus: 2, data });
  const signButton = await findSignButton();
  expect(signButton.disabled).toBe(true);
  sendReply({});
  // This is the same element as before, so the button itself becomes enabled once the document has
  // arrived.
  await waitFor(() => expect(signButton.disabled).toBe(false));
});

test('an HTML contract can be signed once it is displayed, and has no access to the session', async () => {
  // The URL ends in `.pdf` but the reply is HTML, so the page can't choose the viewer by the
  // extension.
  mockPlatform({ ...replies, 'HT2.pdf': '<!doctype html><p>合同</p>' });
  const data = { ...contractData, contractUrl: 'https://platform.test/HT2.pdf' };
  renderPage(ContractDetail, { routerFrom: 'ContractList', contractStatus: 2, data });
  const iframe = await screen.findByTitle<HTMLIFrameElement>('网页');
  const signButton = await findSignButton();
  expect(iframe.srcdoc).toContain('<p>合同</p>');
  // Without `allow-same-origin`, the browser gives the framed page an opaque origin, so its
  // scripts can't read the app's storage or cookies. The check also fails if the attribute is
  // missing, because `toContain` does not accept null.
  expect(iframe.getAttribute('sandbox')).not.toContain('allow-same-origin');
  // The load event also fires for a page to which the contract redirects, so it must not enable the button.
  fireEvent.load(iframe);
  expect(signButton.disabled).toBe(true);
  // The message names the iframe's window as its `source`, as one posted by the framed page does.
  fireEvent(window, new MessageEvent('message', { data: 'tarnvik: shown', source: iframe.contentWindow }));
  expect(signButton.disabled).toBe(false);
});

// Drivers and owners sign by `contractNo`, and the code goes to the user's own number,
// 13800000001. From the list, signing uses the id in the signer's account, and the number comes
// from the platform, 13900000000. In the last case `id` takes the place of the instance id, so
// `c1` is sent.
test.each<[string, ContractOrigin, string, object, string, object?]>([
  ['a driver', 'DriverVehicleInfo', paths.contract.verifyCfcaAccountAuthSms, { contractNo: 'HT1' }, '13800000001'],
  ['an owner', undefined, paths.contract.verifyCfcaAccountAuthSms, { contractNo: 'HT1' }, '13800000001'],
  ['a user who opens a contract from the list', 'ContractList', paths.contract.verify, { instId: 'i1' }, '13900000000'],
  [
    'a user whose contract has an `id` but no `instanceId`',
    'ContractList',
    paths.contract.verify,
    { instId: 'c1' },
    '13900000000',
    { instanceId: '', id: 'c1' },
  ],
])('%s can only sign with the correct code', async (_, routerFrom, path, idFields, mobile, idOverrides) => {
  const contract = { ...contractData, ...idOverrides };
  store.userStore.setUserBaseInfo({ wholeMobile: '13800000001' });
  // Plays the platform's check of the code: it gets the request's body and accepts only 1234.
  const checkCode = ({ code }: { code?: string }) => (code === '1234' ? {} : { success: false, msg: '验证码错误' });
  // The path that sends the code is derived from the one that checks it, by replacing the first
  // `verify` with `send`. The same steps therefore cover both pairs of requests.
  const { requests } = mockPlatform({ ...replies, [path]: checkCode, [path.replace('verify', 'send')]: {} });
  const { toasts, navigations } = renderPage(ContractDetail, { routerFrom, contractStatus: 2, data: contract });
  const signButton = await findSignButton();
  await waitFor(() => expect(signButton.disabled).toBe(false));
  fireEvent.click(signButton);
  expect(screen.getByText(mobile)).toBeTruthy();

  await tap('发送验证码');
  await tap('确定');
  fireEvent.change(screen.getByLabelText('验证码'), { target: { value: '9999' } });
  await tap('确定');
  // The first toast comes from confirming without a code, the second from the platform's refusal
  // of 9999. Sending the code shows no toast.
  expect(toasts).toEqual(['请输入验证码', '验证码错误']);
  expect(navigations).toEqual([]);

  fireEvent.change(screen.getByLabelText('验证码'), { target: { value: '1234' } });
  await tap('确定');
  // The next page receives the contract together with the number that the code was sent to.
  const data = { ...contract, mobile };
  await waitFor(() =>
    expect(navigations).toEqual([['goToNext', { routeName: 'ContractAutograph', routerFrom, data }]]),
  );
  // Checking the code must be the last request, so nothing else is sent before the next page
  // opens.
  expect(requests.at(-1)).toEqual([path, { code: '1234', ...idFields }]);
});

test("submits a vehicle's contract only after every field is filled in", async () => {
  const createContractField = (
    templateClauseKeyType: number,
    templateClauseName: string,
    templateClauseValue: string | null,
  ) => ({
    id: templateClauseName,
    templateClauseKeyType,
    templateClauseName,
    templateClauseValue,
  });
  // One field is empty, one already has a value, and one has type 9, which is not a type that
  // users fill in. The page must hide the last one but still submit it.
  const list = [
    createContractField(1, '账户名', null),
    createContractField(2, '管理费', '300'),
    createContractField(9, '编号', 'N1'),
  ];
  const data = { state: 1, contractNo: 'HT1' };
  const { requests } = mockPlatform({ [paths.contract.perfectCarAppContractClause]: { data } });
  const { toasts, navigations } = renderPage(ConTractPerfect, {
    data: { bizId: 'B1', list },
    routerFrom: 'DriverVehicleInfo',
  });
  expect(screen.queryByText('编号')).toBeNull();
  await tap('确定提交');
  expect(toasts).toEqual(['请完善']);

  fireEvent.change(screen.getByLabelText('账户名'), { target: { value: '赵国强' } });
  // A field that was filled in and then cleared must be refused like one that was never filled in.
  fireEvent.click(screen.getByLabelText('清除账户名'));
  await tap('确定提交');
  expect(toasts).toEqual(['请完善', '请完善']);

  fireEvent.change(screen.getByLabelText('账户名'), { target: { value: '陆正明' } });
  await tap('确定提交');
  const filledFields = [{ ...list[0], templateClauseValue: '陆正明' }, ...list.slice(1)];
  // The list holds a single request, which proves that the two refused attempts sent nothing.
  // Fields that the user did not touch are submitted unchanged.
  expect(requests).toEqual([[paths.contract.perfectCarAppContractClause, { bizId: 'B1', list: filledFields }]]);
  // The platform's reply becomes the contract of the next page. With status 2 and this origin,
  // `findOrCreateContract` uses it as it is and creates no other.
  const expectedParams = { routeName: 'ContractDetail', contractStatus: 2, routerFrom: 'DriverVehicleInfo', data };
  expect(navigations).toEqual([['goToNext', expectedParams]]);
});

// Returning to a page takes two events, one that refreshes its route and one that opens it, so its
// name appears twice.
test.each([
  ['DriverVehicleInfo', ['refreshRoute DriverVehicleInfo', 'goToNext DriverVehicleInfo']],
  ['DriverMain', ['refreshRoute DriverMain', 'goToNext DriverMain']],
  ['ContractList', ['closeFlowAndGoTo ContractSYSList']],
  // An owner who has just certified their vehicle is taken to the list of contracts.
  [undefined, ['backToTop ', 'goToNext ContractSYSList']],
] as const)(
  'after signing, the user returns to where they came from (routerFrom: %s)',
  async (routerFrom, expectedNavigations) => {
    const { navigations } = renderPage(ContractSignResult, { routerFrom, data: { ...contractData, hashCode: 'a1b2' } });
    expect(screen.getByText('a1b2')).toBeTruthy();
    await tap('返回');
    // `backToTop` carries no route name, so its entry becomes `backToTop ` with a space at the
    // end, as in the table above.
    expect(
      navigations.map(([event, params]) => `${event} ${(params as { routeName?: string })?.routeName ?? ''}`),
    ).toEqual(expectedNavigations);
  },
);

test.each(['查看记录', '知道了'])(
  "if the signing request gets no reply, the user can't go back to the contract after tapping %s",
  async (buttonText) => {
    // Replaces the device's screenshot and file functions. `as never` lets a plain string pass as
    // the file part.
    mockHost({ capture: async () => 'file:///1.png', filePart: () => 'file' as never });
    // The upload succeeds and only the signing request fails, so the contract may have been signed
    // although no reply says so.
    mockPlatform({
      [`${paths.files.upload}upload`]: { data: { localId: 'F1' } },
      [paths.contract.signContract]: new Error('Network Error'),
    });
    const { navigations } = renderPage(ContractAutograph, { routerFrom: 'DriverVehicleInfo', data: contractData });
    // Closes the hint about turning the phone, which has to go before the signing area can be
    // used.
    await tap('我知道了');
    fireEvent.mouseDown(screen.getByLabelText('签名区'), { button: 0, buttons: 1 });
    await tap('确定');
    fireEvent.click(await screen.findByText(buttonText));
    const routeNames = navigations.map(([, params]) => (params as { routeName: string }).routeName);
    // The first two entries refresh and open the page that the user came from, as after a
    // successful signing. The list of contracts follows, whichever button was tapped.
    expect(routeNames).toEqual(['DriverVehicleInfo', 'DriverVehicleInfo', 'ContractSYSList']);
  },
);
