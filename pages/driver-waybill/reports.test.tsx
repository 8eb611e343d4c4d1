/*
 * These tests drive three report forms as a user would, finding fields by label and buttons by
 * their text, while a mocked platform answers by service path. A reply can be an object, an Error
 * that stands for no reply, or a function that is asked on each call, so a test can change its
 * answers midway. The outcome is read from the recorded toasts, navigations, requests and changes.
 * Much of the code deals with a submission whose reply is lost: the form must then find out what
 * the platform holds before it sends anything again. Queued replies are taken with shift(), so the
 * order of the steps matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { msg } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { ReceiptBoxUpload } from './ReceiptBoxUpload';
import { ReceiptEdit } from './ReceiptEdit';
import { ReceiptUpload } from './ReceiptUpload';

const { supply, expense } = paths;
const unitReplies = { [supply.unitList]: { data: [{ code: 'ton', name: '吨' }] } };

/** Taps an add button and takes photos for its field. */
async function addPhotos(button: HTMLElement, ...ids: string[]) {
  // The tap has to come first, because the photos arrive later as a message that does not name a
  // field. Awaiting act lets the form finish its updates before the camera choice is looked up.
  await act(async () => fireEvent.click(button));
  const camera = screen.queryByText('水印相机');
  // The choice between camera and album does not appear for each field, so queryByText is used
  // here: it returns null where getByText would throw.
  if (camera) await act(async () => fireEvent.click(camera));
  const photos = ids.map((pictureId) => ({ pictureId }));
  await act(async () => msg.emit('WaterCameraFile', photos));
}
/**
 * This fires only a change event, without focus or blur. A test that depends on what happens when
 * a field is left, such as the clearing of a zero, has to fire the blur itself.
 */
const typeText = (label: string, text: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } });

/**
 * The platform describes type and property as objects with a code and a name, but a submission
 * carries just the codes: itemType { code: 1 } is sent as itemType: 1, and itemProperty { code: 2
 * } as itemProperty: 2.
 */
const items = [
  { itemName: '磅单', curName: '磅单', itemType: { code: 1, name: '图片' }, itemProperty: { code: 2, name: '必填' } },
];
const guideData = { id: 'G1', waybillType: 1, isWeighing: 1, weightUnit: 'ton', addr: '昆明' };

test('photos of a loading report come from the watermark camera or the album, even if the platform names a source', async () => {
  // The item names an upload source through fileUploadRoad, and the test expects both choices in
  // spite of it.
  mockPlatform({ ...unitReplies, [expense.queryUploadConfigItem]: { data: [{ ...items[0], fileUploadRoad: 0 }] } });
  const data = { loadingStatus: 1, waybillType: 1 };
  renderPage(ReceiptUpload, { data, guideData, transportNo: 'YD1', routerFrom: 'DriverWayOrder' });
  fireEvent.click(await screen.findByLabelText('添加图片'));
  await screen.findByText('水印相机');
  screen.getByText('本地相册');
});

test('keeps everything in a loading report if the platform refuses it, and then sends the complete report again', async () => {
  // A reply with success: false is a refusal that carries its own message. An empty object counts
  // as success, here and in the other tests. Each call removes one entry, so the first submission
  // that reaches the platform is refused and the second is accepted.
  const replies: object[] = [{ success: false, msg: '系统繁忙' }, {}];
  const { changes } = mockPlatform({
    ...unitReplies,
    // Items are returned for just this one configCode. If the form asked for the list of another
    // kind of report, no add button would appear and the test would stop at its first lookup. The
    // same code must also be sent back with the photos.
    [expense.queryUploadConfigItem]: ({ configCode }) => ({
      data: configCode === 'waybillDepartReport' ? items : [],
    }),
    [supply.uploadTick]: () => replies.shift()!,
  });
  const data = { loadingStatus: 1, waybillType: 1 };
  const { toasts, navigations } = renderPage(ReceiptUpload, {
    data,
    guideData,
    transportNo: 'YD1',
    routerFrom: 'DriverWayOrder',
  });

  const addButton = await screen.findByLabelText('添加图片');
  typeText('毛重', '48.62');
  // For goods in tons a tare of 0 counts as not filled in, so the first tap on the submit button
  // gives the toast 皮重必传. With 16.6 the net weight becomes 48.62 - 16.6 = 32.020, shown with three
  // decimals.
  typeText('皮重', '0');
  // Fields clear a zero when they lose focus. On phones, the tap on the button is handled before that.
  fireEvent.click(screen.getByText('提交'));
  typeText('皮重', '16.6');
  screen.getByText('32.020');
  fireEvent.click(screen.getByText('提交'));
  await addPhotos(addButton, 'p1', 'p2');
  fireEvent.click(screen.getByText('提交'));
  // The toasts also fix the order of the checks. The first tap fails on the tare, the second has
  // valid weights but no photo, and only the third reaches the platform and is refused.
  await waitFor(() => expect(toasts).toEqual(['皮重必传', '请上传图片或视频', '系统繁忙']));
  // The list is filtered instead of compared with an empty one, because taking photos leaves an
  // entry of its own in the navigations.
  expect(navigations.filter(([navigationType]) => navigationType === 'back')).toEqual([]);

  // Nothing is typed or photographed again before this tap. The complete report expected below can
  // therefore only come from what the form kept after the refusal, including both photos joined as
  // 'p1,p2'.
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(navigations.at(-1)).toEqual(['home', { tabs: [] }]));
  expect(changes.at(-1)).toEqual([
    supply.uploadTick,
    {
      id: 'G1',
      transportNo: 'YD1',
      details: [
        {
          roughWeight: '48.62',
          tarWeight: '16.6',
          netWeight: '32.020',
          weightUnit: 'ton',
          annexBusinessRelationList: [
            { ...items[0], itemType: 1, itemProperty: 2, fileUrl: 'p1,p2', configCode: 'waybillDepartReport' },
          ],
        },
      ],
    },
  ]);
});

test('counted goods need only a quantity; their tare is sent as 0', async () => {
  const { changes } = mockPlatform({ ...unitReplies, [supply.uploadTick]: {} });
  const requirements = { id: 'G1', waybillType: 3, isWeighing: 1, weightUnit: 'square' };
  renderPage(ReceiptUpload, { data: { loadingStatus: 2 }, guideData: requirements, routerFrom: 'DriverWayOrder' });
  screen.getByText('(填写方数)');
  screen.getByText('(无需填写)');
  typeText('毛重', '120');
  // The blur matters here: a weighed load would lose its zero at this point, but for a counted
  // unit the zero must stay. The net quantity is then 120 - 0, sent as '120.000'.
  typeText('皮重', '0');
  fireEvent.blur(screen.getByLabelText('皮重'));
  fireEvent.click(screen.getByText('提交'));
  const details = [{ roughWeight: '120', tarWeight: '0', netWeight: '120.000' }];
  await waitFor(() => expect(changes.at(-1)?.[1]).toMatchObject({ details }));
});

const publisherRoute = 'SupplySharingSourceWaybillOrder';
// The columns are the title, the reply about which report is due, the expected number of
// submissions, the page that opened the form and the service. The form is for G1. If G2 is due, or
// the platform says that all are reported, G1 has arrived and one submission is enough. If G1 is
// still due, a second one is needed.
test.each([
  ['which has it, is not sent again', { data: { id: 'G2' } }, 1, 'DriverMain', supply.uploadTick],
  [
    'for which it was the last, is not sent again',
    { success: false, msg: '已全部报备' },
    1,
    'DriverMain',
    supply.uploadTick,
  ],
  ['which still waits for it, is sent again', { data: { id: 'G1' } }, 2, 'DriverMain', supply.uploadTick],
  [
    'which still waits for it, is sent again by a publisher',
    { data: { id: 'G1' } },
    2,
    publisherRoute,
    supply.uploadTickCargOwner,
  ],
] as const)(
  'if a report gets no reply, "提交" sends it again only if the platform does not have it',
  async (_, dueReportReply, requestCount, routerFrom, service) => {
    const replies: object[] = [new Error('Network Error'), {}];
    // The full list contains G1 in each row, even where G1 is still due. The expected number of
    // submissions must therefore follow from the reply to getUploadTick and not from the list.
    const { requests } = mockPlatform({
      ...unitReplies,
      [service]: () => replies.shift()!,
      [supply.getUploadTick]: dueReportReply,
      [supply.getAllTicks]: { data: { receiptList: [{ id: 'G1', details: [{ fileUrl: 'p1' }] }] } },
    });
    const requirements = { id: 'G1', waybillType: 3 };
    const { toasts, navigations } = renderPage(ReceiptUpload, {
      data: { loadingStatus: 2 },
      guideData: requirements,
      routerFrom,
    });
    fireEvent.click(screen.getByText('提交'));
    await screen.findByText('网络不稳定，填写的内容已保留，请稍后再次提交');
    expect(navigations).toEqual([]);

    fireEvent.click(screen.getByText('提交'));
    // A publisher goes back to the list that opened the form, while the driver's route ends on the
    // home page.
    const lastNavigation =
      routerFrom === publisherRoute ? ['goToNext', { routeName: publisherRoute }] : ['home', { tabs: [] }];
    await waitFor(() => expect(navigations.at(-1)).toEqual(lastNavigation));
    // The content was not changed between the two taps, so the user sees the same success message
    // whether the second tap sent the report or just found that it had arrived.
    expect(toasts.at(-1)).toBe('提交成功');
    expect(requests.filter(([path]) => path === service)).toHaveLength(requestCount);
  },
);

// Here the content does change between the taps, so a success message would be wrong: the platform
// has the first value and not the correction. The last column is the button that the dialog must
// name as the place to correct the report, which differs between driver and publisher. A due
// report of null means the same as another id: G1 is no longer awaited.
test.each([
  ['a weight', ReceiptUpload, '毛重', '84.62', '48.62', 'DriverMain', { data: { id: 'G2' } }, '装/卸货报备'],
  ['a number', ReceiptBoxUpload, '对应箱号', '4837216', '4837126', 'DriverMain', { data: null }, '装/卸货报备'],
  ['the mileage', ReceiptUpload, '到达里程', '84620', '48620', 'DriverMain', { data: null }, '装/卸货报备'],
  [
    'a weight',
    ReceiptUpload,
    '毛重',
    '84.62',
    '48.62',
    publisherRoute,
    { success: false, msg: '已全部报备' },
    '审核回单',
  ],
] as const)(
  'after getting no reply, the user corrects %s and learns that the first report has arrived',
  async (_, Form, label, firstValue, correctedValue, routerFrom, dueReportReply, correctionButtonText) => {
    // Both upload services fail, so a row works for either role. The number read from the photo
    // equals firstValue, so for the container form the reading and the typing agree on what was
    // submitted first.
    const { changes } = mockPlatform({
      ...unitReplies,
      [supply.uploadTick]: new Error('Network Error'),
      [supply.uploadTickCargOwner]: new Error('Network Error'),
      [supply.getUploadTick]: dueReportReply,
      [supply.getAllTicks]: { data: { receiptList: [{ id: 'G1', details: [{ fileUrl: 'p1' }] }] } },
      [supply.boxNumIdentify]: { data: firstValue },
      [expense.queryUploadConfigItem]: { data: items },
    });
    const data = { loadingStatus: Form === ReceiptUpload ? 2 : 5 };
    const { toasts, navigations } = renderPage(Form, {
      data,
      // The platform asks for the mileage only if the waybill is not from a cargo source.
      guideData: { id: 'G1', waybillType: label === '到达里程' ? 1 : 4, isMileage: 1 },
      transportNo: 'YD1',
      routerFrom,
    });
    await addPhotos(await screen.findByLabelText('添加图片'), 'p1');
    typeText(label, firstValue);
    if (label === '毛重') typeText('皮重', '16.6');
    fireEvent.click(screen.getByText('提交'));
    await screen.findByText('网络不稳定，填写的内容已保留，请稍后再次提交');
    typeText(label, correctedValue);
    fireEvent.click(screen.getByText('提交'));
    await screen.findByText('报备已提交');
    // The dialog must quote the value that was sent first, not the one now in the field. The
    // brackets in the pattern are full-width characters and match literally; ASCII brackets would
    // form a group.
    screen.getByText(new RegExp(`此前已提交（.*${firstValue}.*），刚才的修改未提交。.*“${correctionButtonText}”`));
    expect(toasts).not.toContain('提交成功');
    const countBefore = navigations.length;
    fireEvent.click(screen.getByText('确定'));
    await waitFor(() => expect(navigations).toHaveLength(countBefore + 1));
    // One recorded change means that the corrected report was not sent on top of the one that had
    // arrived.
    expect(changes).toHaveLength(1);
  },
);

// Each row gives the outcome, the toasts of the second form and the weight that was sent last. If
// the first report had arrived, 84.62 remains the last weight sent and there is no success toast;
// otherwise 48.62 is sent.
test.each([
  ['never arrived', false, ['系统繁忙', '提交成功'], '48.62'],
  ['arrived', true, ['系统繁忙'], '84.62'],
])('keeps a corrected weight until it is clear whether the first report arrived (it %s)', async (...args) => {
  const [, hasReportArrived, expectedToasts, weight] = args;
  const sentDetails: object[] = [];
  let dueReportReply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({
    ...unitReplies,
    // The details are stored before the length is checked, so the first call sees a length of 1
    // and gets no reply, and later calls succeed.
    [supply.uploadTick]: ({ details }) => (
      sentDetails.push(details as object[]),
      sentDetails.length > 1 ? {} : new Error('Network Error')
    ),
    // This is a function so that it reads dueReportReply at the time of the call. With a plain
    // value, the assignment further down would have no effect.
    [supply.getUploadTick]: () => dueReportReply,
    // The platform may also list a report that is still due, so a listed report has not necessarily arrived.
    [supply.getAllTicks]: { data: { receiptList: [{ id: 'G1', details: [{ roughWeight: '0.00' }] }] } },
  });
  const openForm = () =>
    renderPage(ReceiptUpload, {
      data: { loadingStatus: 0 },
      guideData: { id: 'G1', waybillType: 3 },
      transportNo: 'YD1',
      routerFrom: 'DriverMain',
    });
  const firstForm = openForm();
  screen.getByText('卸货报备');
  typeText('毛重', '84.62');
  typeText('皮重', '16.6');
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('网络不稳定，填写的内容已保留，请稍后再次提交');
  // Closing the form must not lose the knowledge that a submission is unanswered. The next form
  // asks for the due report before it sends anything, which it could not do if this were kept only
  // in the mounted component.
  firstForm.unmount();

  const { toasts, navigations } = openForm();
  typeText('毛重', '48.62');
  fireEvent.click(screen.getByText('提交'));
  // The question about the due report is itself refused, so it is still unknown whether 84.62
  // arrived. The form has to keep 48.62 and stay open, since both sending and discarding it could
  // be wrong.
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  screen.getByDisplayValue('48.62');
  expect(navigations).toEqual([]);

  dueReportReply = { data: { id: hasReportArrived ? 'G2' : 'G1' } };
  fireEvent.click(screen.getByText('提交'));
  if (hasReportArrived) fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(navigations).toEqual([['home', { tabs: [] }]]));
  expect(toasts).toEqual(expectedToasts);
  expect(sentDetails.at(-1)).toMatchObject([{ roughWeight: weight }]);
});

test.each([
  ['is refused', { success: false, msg: '该报备已提交' }, '该报备已提交'],
  ['gets no reply', new Error('Network Error'), '网络异常，暂未收到处理结果'],
])('finds out that the first report has arrived, even if a second attempt with another weight %s', async (...args) => {
  const [, reply, toast] = args;
  // The first tap sends 84.62 and gets no reply. At the second tap report 71 is still due, so
  // 48.62 is sent and fails as well. At the third tap nothing is due, and the list shows 84.62.
  // The form must therefore remember the first attempt too, not just the latest one.
  const replies: object[] = [new Error('Network Error'), reply];
  const dueReportReplies = [{ data: { id: '71' } }, { data: null }];
  mockPlatform({
    ...unitReplies,
    [supply.uploadTick]: () => replies.shift()!,
    // The listed report has the id 71 as a number, the weight 84.62 as a number and the tare as
    // '16.600', while the form holds text such as '71' and '16.6'. They must be compared by value,
    // or the arrived report would not be recognised.
    [supply.getUploadTick]: () => dueReportReplies.shift()!,
    [supply.getAllTicks]: {
      data: { receiptList: [{ id: 71, details: [{ roughWeight: 84.62, tarWeight: '16.600' }] }] },
    },
  });
  const { toasts, navigations } = renderPage(ReceiptUpload, {
    guideData: { id: '71', waybillType: 3 },
    transportNo: 'YD1',
    routerFrom: 'DriverMain',
  });
  for (const weight of ['84.62', '48.62']) {
    typeText('毛重', weight);
    typeText('皮重', '16.6');
    await act(async () => fireEvent.click(screen.getByText('提交')));
  }
  await waitFor(() => expect(toasts.at(-1)).toBe(toast));
  expect(navigations).toEqual([]);
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText(/此前已提交（毛重84.62，皮重16.6）/);
});

test('after getting no reply, the user submits the same report again, and sees a success message if it had already arrived', async () => {
  let isOffline = false;
  const networkError = new Error('Network Error');
  const { changes } = mockPlatform({
    ...unitReplies,
    [expense.queryUploadConfigItem]: () => (isOffline ? networkError : { data: items }),
    // The comma expression switches the connection off as a side effect of the submission and then
    // returns the error. From here on, the lists and the question about the due report fail too.
    [supply.uploadTick]: () => ((isOffline = true), networkError),
    [supply.getUploadTick]: () => (isOffline ? networkError : { data: { id: 'G2' } }),
    [supply.getAllTicks]: { data: { receiptList: [{ id: 'G1', details: [{ roughWeight: '48.620', mileage: 0 }] }] } },
  });
  const { toasts } = renderPage(ReceiptUpload, {
    data: { loadingStatus: 1, waybillType: 1 },
    guideData: { ...guideData, isMileage: 1 },
    transportNo: 'YD1',
    routerFrom: 'DriverMain',
  });
  await addPhotos(await screen.findByLabelText('添加图片'), 'p1');
  typeText('毛重', '48.62');
  typeText('皮重', '16.6');
  typeText('发车里程', '0');
  const submit = () => act(async () => fireEvent.click(screen.getByText('提交')));
  await submit();
  // On phones, the tap on the button closes the keyboard, so the field loses focus.
  fireEvent.blur(screen.getByLabelText('发车里程'));
  // This tap happens offline. The form cannot learn whether the report arrived, so it must not
  // send it a second time.
  await submit();
  isOffline = false;
  await act(async () => markDataOutdated());
  await submit();
  // The listed report differs only in form from the one sent: '48.620' for 48.62, a numeric
  // mileage of 0, and no photo or tare. None of this may be taken for a correction by the user,
  // even after the mileage field has lost focus with a zero in it.
  await waitFor(() => expect(toasts.at(-1)).toBe('提交成功'));
  expect(changes).toHaveLength(1);
});

test('sends nothing if the form was opened from an unknown page', async () => {
  const { requests } = mockPlatform(unitReplies);
  const requirements = { id: 'G1', waybillType: 3 };
  // The cast is needed because the type of routerFrom does not accept this name. The page decides
  // which service receives the report, so with an unknown one the form must stop instead of
  // choosing a role.
  const routerFrom = 'NewList' as never;
  const { toasts } = renderPage(ReceiptUpload, { data: { loadingStatus: 2 }, guideData: requirements, routerFrom });
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['无法确认由谁提交，请从运单列表重新打开']));
  // The first key of unitReplies is the path of the unit list, the one request that is allowed
  // here. A question about the due report would fail the test as well.
  expect(requests.filter(([path]) => path !== Object.keys(unitReplies)[0])).toEqual([]);
});

test('restores what was filled in before the app was closed, until the platform has the report', async () => {
  mockPlatform({ ...unitReplies, [expense.queryUploadConfigItem]: { data: items }, [supply.uploadTick]: {} });
  const openForm = (id: string) =>
    renderPage(ReceiptUpload, {
      data: { loadingStatus: 1 },
      guideData: { ...guideData, id },
      routerFrom: 'DriverWayOrder',
    });
  const firstForm = openForm('G1');
  await addPhotos(await screen.findByLabelText('添加图片'), 'p1');
  typeText('毛重', '48.62');
  typeText('皮重', '16.6');
  firstForm.unmount();

  // Drafts belong to one report id. G2 must not show the values of G1, and the weight typed into
  // G2 must not replace the draft of G1, which is opened again below.
  const otherForm = openForm('G2');
  await screen.findByText('磅单');
  expect(screen.queryByDisplayValue('48.62')).toBeNull();
  typeText('毛重', '30');
  otherForm.unmount();

  const reopenedForm = openForm('G1');
  await screen.findByText('删除');
  screen.getByText('32.020');
  // The tap is repeated inside waitFor because the reopened form may still be loading its list of
  // attachments and cannot submit before that.
  await waitFor(() => {
    fireEvent.click(screen.getByText('提交'));
    expect(reopenedForm.toasts).toContain('提交成功');
  });
  reopenedForm.unmount();

  const emptiedForm = openForm('G1');
  await screen.findByText('磅单');
  expect(screen.queryByDisplayValue('48.62')).toBeNull();
  // Emptying the last filled field must also empty the stored draft. Otherwise 30 would come back
  // when the form is opened again.
  typeText('毛重', '30');
  typeText('毛重', '');
  emptiedForm.unmount();
  openForm('G1');
  await screen.findByText('磅单');
  expect(screen.queryByDisplayValue('30')).toBeNull();
});

test('a photo from a restored draft does not count as a required video with the same name', async () => {
  // The video has the same itemName as the picture and differs only in its type. A draft matched
  // by name alone would put the restored photo under the video too, and the required video would
  // seem to be present.
  const video = { ...items[0], itemType: { code: 2, name: '视频' } };
  mockPlatform({
    ...unitReplies,
    [expense.queryUploadConfigItem]: { data: [...items, video] },
    [supply.uploadTick]: {},
  });
  const requirements = { ...guideData, isWeighing: 0 };
  const openForm = () =>
    renderPage(ReceiptUpload, { data: { loadingStatus: 1 }, guideData: requirements, routerFrom: 'DriverWayOrder' });
  const firstForm = openForm();
  await addPhotos(await screen.findByLabelText('添加图片'), 'p1');
  firstForm.unmount();

  const { toasts } = openForm();
  await waitFor(() => {
    fireEvent.click(screen.getByText('提交'));
    expect(toasts.at(-1)).toBe('请上传图片或视频');
  });
});

test('sends nothing while the list of attachments is missing, and offers to load it again', async () => {
  // The first load fails and the tap on the message uses the second reply, so the items can appear
  // only if the form really asks again.
  const replies: object[] = [new Error('Network Error'), { data: items }];
  const { requests } = mockPlatform({ ...unitReplies, [expense.queryUploadConfigItem]: () => replies.shift()! });
  renderPage(ReceiptUpload, {
    data: { loadingStatus: 2 },
    guideData: { ...guideData, isWeighing: 0 },
    routerFrom: 'DriverWayOrder',
  });
  fireEvent.click(await screen.findByText('需要上传的内容加载失败，点击重试'));
  await screen.findByText('磅单');
  expect(requests.map(([path]) => path)).not.toContain(supply.uploadTick);
});

// The page that opened the form selects both the service and the way back. The first of these
// pages also has to be refreshed before the user returns to it, so the order of the navigation
// types matters.
test.each([
  ['DispatchOrderDetailAndWaybill', supply.uploadTickLegal, ['refreshRoute', 'goToNext']],
  ['SupplySharingSourceWaybillOrder', supply.uploadTickCargOwner, ['goToNext']],
] as const)(
  "sends a report to the service for the user's role, and returns to the page that opened the form (%s)",
  async (routerFrom, service, navigationTypes) => {
    const { requests, changes } = mockPlatform({ ...unitReplies, [service]: {} });
    const requirements = { id: 'G2', waybillType: 4 };
    const { navigations } = renderPage(ReceiptUpload, {
      data: { loadingStatus: 2 },
      guideData: requirements,
      routerFrom,
    });
    // The photo shows a weighing slip, so no container number is read from it.
    await addPhotos(screen.getByLabelText('添加图片'), 'p1');
    fireEvent.click(screen.getByText('提交'));
    const expectedNavigations = navigationTypes.map((navigationType) => [navigationType, { routeName: routerFrom }]);
    // The first entry is skipped because it comes from taking the photo.
    await waitFor(() => expect(navigations.slice(1)).toEqual(expectedNavigations));
    expect(changes.at(-1)).toEqual([service, { id: 'G2', details: [{ fileUrl: 'p1' }] }]);
    expect(requests.map(([path]) => path)).not.toContain(supply.boxNumIdentify);
  },
);

test('deleting a photo also deletes the container number that was read from it, but not a typed number', async () => {
  const notRecognisedReply = { success: false, msg: '未能识别箱号' };
  // The replies belong to the photos p1 to p4 in this order. Only p2 gives a number.
  const replies: object[] = [notRecognisedReply, { data: '4837216' }, notRecognisedReply, notRecognisedReply];
  const { changes } = mockPlatform({
    [supply.boxNumIdentify]: () => replies.shift()!,
    [supply.uploadTick]: {},
  });
  const requirements = { id: 'G3', waybillType: 4 };
  const { toasts } = renderPage(ReceiptBoxUpload, {
    data: { loadingStatus: 5 },
    guideData: requirements,
    transportNo: 'YD1',
    routerFrom: 'DriverMain',
  });

  async function retake(id: string) {
    fireEvent.click(screen.getByText('删除'));
    await addPhotos(screen.getByLabelText('添加图片'), id);
  }
  await addPhotos(screen.getByLabelText('添加图片'), 'p1');
  fireEvent.click(await screen.findByText('我知道了'));
  fireEvent.click(screen.getByText('提交'));
  // The toast is checked without waiting, so the container number must be checked as soon as the
  // button is tapped.
  expect(toasts).toEqual(['箱号不正确']);

  await retake('p2');
  await screen.findByDisplayValue('4837216');
  await retake('p3');
  fireEvent.click(await screen.findByText('我知道了'));
  // The number read from p2 must have gone with its photo. If it had stayed, this tap would send
  // 4837216 together with photo p3.
  fireEvent.click(screen.getByText('提交'));
  expect(toasts).toEqual(['箱号不正确', '箱号不正确']);

  // The driver deletes a wrong first digit, looks at the photo again, and then types the right digit.
  for (const text of ['5001234', '001234']) typeText('对应箱号', text);
  // A container number is text, not an amount, so leaving the field must not strip its leading
  // zeros as a numeric clean-up would.
  fireEvent.blur(screen.getByLabelText('对应箱号'));
  screen.getByDisplayValue('001234');
  typeText('对应箱号', '3001234');
  await retake('p4');
  fireEvent.click(await screen.findByText('我知道了'));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(changes.at(-1)?.[1]).toMatchObject({ details: [{ fileUrl: 'p4', boxNo: '3001234' }] }));
});

test.each([
  [
    'a new report',
    () => renderPage(ReceiptBoxUpload, { data: {}, guideData: { id: 'G3', waybillType: 4 }, routerFrom: 'DriverMain' }),
  ],
  ['a corrected report', () => renderPage(ReceiptEdit, { transportNo: 'YD1', routerFrom: 'DriverWayOrder' })],
])('in %s, keeps a container number that is typed while the photo is being read', async (_, openForm) => {
  const replyResolvers: ((reply: object) => void)[] = [];
  const card = { boxNo: '1112223' };
  mockPlatform({
    // The promise stays open until the test calls its resolver. This makes it possible to type
    // between the photo and the result, which an immediate reply would not allow.
    [supply.boxNumIdentify]: () => new Promise<object>((resolve) => replyResolvers.push(resolve)),
    [supply.getAllTicks]: { data: { receiptList: [{ id: 'R1', type: 3, waybillType: 4, details: [card] }] } },
  });
  openForm();
  await addPhotos(await screen.findByLabelText('添加图片'), 'p1');
  await act(async () => replyResolvers[0]({ data: '4837216' }));
  screen.getByDisplayValue('4837216');

  fireEvent.click(screen.getByText('删除'));
  await addPhotos(screen.getByLabelText('添加图片'), 'p2');
  typeText('对应箱号', '5001234');
  // The late result must not replace what was typed in the meantime. The first photo shows the
  // opposite case: with nothing typed, the number that was read is filled in, even over the
  // 1112223 of an existing card.
  await act(async () => replyResolvers[1]({ data: '4837216' }));
  screen.getByDisplayValue('5001234');
});

test("sends rejected reports again as one list, including the reviewer's latest corrections", async () => {
  const card = { roughWeight: 40, tarWeight: 15, netWeight: '25.000' };
  const report = { waybillType: 3, needReceipt: 1, isWeighing: 1, weightUnit: 'ton' };
  let receiptList = [
    { ...report, id: 'R1', type: 1, loadingStatus: 1, details: [{ ...card, fileUrl: 'a' }] },
    {
      ...report,
      id: 'R2',
      type: 2,
      loadingStatus: 2,
      details: [
        { ...card, fileUrl: 'b' },
        { ...card, fileUrl: 'c' },
        { ...card, fileUrl: 'd' },
      ],
    },
  ];
  const replies: object[] = [new Error('Network Error'), {}];
  const { changes } = mockPlatform({
    ...unitReplies,
    [supply.getAllTicks]: () => ({
      data: { receiptState: { code: 3 }, receiptVerifyRemark: '照片不清', receiptList },
    }),
    [supply.editWayBillPics]: () => replies.shift()!,
  });
  const { navigations } = renderPage(ReceiptEdit, { transportNo: 'YD1', routerFrom: 'DriverWayOrder' });

  await screen.findByText('拒绝备注：照片不清');
  await addPhotos(screen.getAllByLabelText('添加图片')[0], 'x', 'y');
  // The reload brings the same list as before. The photos x and y exist only in the form and must
  // survive it.
  await act(async () => markDataOutdated());
  // The last four "删除" buttons delete card c, its photo, card d and its photo.
  fireEvent.click(screen.getAllByText('删除').at(-4)!);
  const correctedCard = { ...card, roughWeight: 41, netWeight: '26.000' };
  const [loadingReport, unloadingReport] = receiptList;
  const [cardB, cardC] = unloadingReport.details;
  const cardD = { ...correctedCard, fileUrl: 'd' };
  // The form has not loaded this list yet when the button is tapped. Since the driver changed only
  // photos and cards, and the reviewer only weights, both sets of changes can be merged without a
  // question. Card d is third in this list but second in the form, so matching by position would
  // give it the wrong data.
  receiptList = [
    { ...loadingReport, details: [{ ...correctedCard, fileUrl: 'a' }] },
    { ...unloadingReport, details: [cardB, cardC, cardD] },
  ];
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(replies).toHaveLength(1));
  const sentReports = [
    { id: 'R1', details: [{ ...correctedCard, fileUrl: 'a,x,y' }] },
    { id: 'R2', details: [cardB, cardD] },
  ];
  expect(changes.at(-1)?.[1]).toMatchObject(sentReports);

  // The corrected reports reached the platform, but no reply arrived. The reviewer then corrects one of them again
  // before the driver resends them.
  const latestCard = { ...cardD, roughWeight: 42, netWeight: '27.000' };
  // Card c is now gone from the platform's list and card d has moved to its place. The driver's
  // deletion must not be applied again by position, or card d would be deleted.
  receiptList = [receiptList[0], { ...unloadingReport, details: [cardB, latestCard] }];
  await waitFor(() => {
    fireEvent.click(screen.getByText('提交'));
    expect(navigations.at(-1)).toEqual(['back', undefined]);
  });
  expect(changes.at(-1)?.[1]).toMatchObject([sentReports[0], { id: 'R2', details: [cardB, latestCard] }]);
});

test('shows the driver what the reviewer has corrected, and keeps the driver from undoing it by accident', async () => {
  const card = { fileUrl: 'a', roughWeight: 40, tarWeight: 15, netWeight: 25 };
  let details = [card];
  const { changes } = mockPlatform({
    ...unitReplies,
    [supply.getAllTicks]: () => ({ data: { receiptList: [{ id: 'R1', type: 1, waybillType: 3, details }] } }),
    [supply.editWayBillPics]: () => new Error('Network Error'),
  });
  renderPage(ReceiptEdit, { transportNo: 'YD1', routerFrom: 'DriverWayOrder' });
  const submit = () => act(async () => fireEvent.click(screen.getByText('提交')));
  await screen.findByDisplayValue('40');
  // The driver has not touched anything yet, so the new tare of 16 may simply replace the
  // displayed 15.
  details = [{ ...card, tarWeight: 16, netWeight: 24 }];
  await act(async () => markDataOutdated());
  await screen.findByDisplayValue('16');

  // The driver has changed the gross weight and the reviewer the tare. Neither of them has seen the resulting net
  // weight, so the driver has to check it first.
  typeText('毛重', '41');
  details = [{ ...card, tarWeight: 17, netWeight: 23 }];
  await submit();
  await screen.findByText('回单已更新，请重新核对');
  expect(changes).toEqual([]);
  fireEvent.click(screen.getByText('确定'));

  // The driver types 20 while the form shows a tare of 17, but the platform already has 21.
  // Together they would give 20 - 21 = -1, so the form must show the new tare and send nothing.
  typeText('毛重', '20');
  details = [{ ...card, tarWeight: 21, netWeight: 19 }];
  await submit();
  await screen.findByDisplayValue('21');
  expect(changes).toEqual([]);

  // The weight reaches the platform, but no reply arrives. The reviewer then corrects the weight before the driver
  // knows that it was received.
  typeText('毛重', '49.5');
  await submit();
  await waitFor(() => expect(changes).toHaveLength(1));
  // The platform has a gross weight that is neither the original 40 nor the 49.5 sent by the
  // driver. Sending again would overwrite the reviewer's 45.9, so the driver is first shown both
  // values.
  details = [{ ...card, roughWeight: 45.9, tarWeight: 21, netWeight: 24.9 }];
  await submit();
  await screen.findByText(/毛重已被改为45.9，您填写的是49.5。再次提交将以您填写的为准/);
  expect(changes).toHaveLength(1);
});

const missingTareMessage = '发货单第1单请同时填写毛重和皮重';
test.each([
  ['tons where nothing was weighed', missingTareMessage, 'ton', { roughWeight: 0, tarWeight: 0, netWeight: 0 }],
  ['a trip with only a net weight', missingTareMessage, 'Trip', { tarWeight: '0.000', netWeight: '32.500' }],
  ['tons with a true tare of 0', '提交成功', 'ton', { roughWeight: 32.5, tarWeight: 0, netWeight: 32.5 }],
  ['pieces', '提交成功', 'piece', { roughWeight: 0, tarWeight: 0, netWeight: 118 }],
])('after a correction of the gross weight, asks for the tare only if necessary: %s', async (...args) => {
  const [, expectedToast, weightUnit, weights] = args;
  const report = { id: 'R1', type: 1, waybillType: 3, weightUnit, details: [{ fileUrl: 'a', ...weights }] };
  const replies: object[] = [{ success: false, msg: '系统繁忙' }, {}];
  const { changes } = mockPlatform({
    ...unitReplies,
    [supply.getAllTicks]: { data: { receiptList: [report] } },
    [supply.editWayBillPics]: () => replies.shift()!,
  });
  const { toasts } = renderPage(ReceiptEdit, { transportNo: 'YD1', routerFrom: 'DriverWayOrder' });
  const submit = () => act(async () => fireEvent.click(screen.getByText('提交')));
  await screen.findByLabelText('毛重');
  // A report that the driver has not corrected is sent unchanged, even without a tare.
  await submit();
  expect(changes).toMatchObject([[supply.editWayBillPics, [{ details: [weights] }]]]);

  // The steps imitate typing a decimal into an emptied field. The intermediate '0' must not
  // disturb the entry, so that 0.9 is what gets checked.
  for (const text of ['', '0', '0.9']) typeText('毛重', text);
  await submit();
  expect(toasts).toEqual(['系统繁忙', expectedToast]);
});

test('keeps the piece count if the driver changes the tare and then changes it back', async () => {
  // A reviewer has counted 118 pieces, so this number is not the gross weight minus the tare.
  const card = { fileUrl: 'a', weightUnit: 'piece', roughWeight: '120', tarWeight: '0', netWeight: '118' };
  const report = { id: 'R1', type: 1, waybillType: 3, weightUnit: 'piece', details: [card] };
  const { changes } = mockPlatform({
    [supply.unitList]: { data: [{ code: 'piece', name: '件' }] },
    [supply.getAllTicks]: { data: { receiptList: [report] } },
    [supply.editWayBillPics]: {},
  });
  renderPage(ReceiptEdit, { transportNo: 'YD1', routerFrom: 'DriverWayOrder' });
  await screen.findByLabelText('皮重');
  // A changed tare makes the form calculate 120 - 5 = 115.000. When the tare is 0 again,
  // calculating would give 120.000, but the card is back to its original weights, so the counted
  // 118 has to return.
  typeText('皮重', '5');
  screen.getByText('115.000');
  typeText('皮重', '0');
  fireEvent.blur(screen.getByLabelText('皮重'));
  screen.getByText('118');
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(changes.at(-1)?.[1]).toMatchObject([{ details: [{ netWeight: 118 }] }]));
});

// The driver returns to the original 47.860 in both rows, but it means different things. In the
// first row 49.99 reached the platform, so 47.860 is a real change and gives 47.860 - 16.000 =
// 31.860. In the second row 49.99 was refused, so the driver has changed nothing and the
// reviewer's 50.00 stays.
test.each([
  // The net weight is calculated with the reviewer's tare.
  [
    'the submission got no reply',
    new Error('Network Error'),
    { roughWeight: '49.99', tarWeight: '16.000', netWeight: '33.990' },
    { roughWeight: '47.860', tarWeight: '16.000', netWeight: '31.860' },
  ],
  // All of the reviewer's weights stay.
  [
    'the submission was refused',
    { success: false, msg: '系统繁忙' },
    { roughWeight: '50.00', netWeight: '34.100' },
    { roughWeight: '50.00', netWeight: '34.100' },
  ],
])(
  "if the driver changes a weight, and changes it back after a failed submission, the reviewer's corrections are kept: %s",
  async (_, reply, reviewedFields, expectedCard) => {
    const card = { fileUrl: 'a', roughWeight: '47.860', tarWeight: '15.900', netWeight: '31.960' };
    let details = [card];
    const replies: object[] = [reply, {}];
    const { changes } = mockPlatform({
      ...unitReplies,
      [supply.getAllTicks]: () => ({ data: { receiptList: [{ id: 'R1', type: 1, waybillType: 3, details }] } }),
      [supply.editWayBillPics]: () => replies.shift()!,
    });
    const { navigations } = renderPage(ReceiptEdit, { transportNo: 'YD1', routerFrom: 'DriverWayOrder' });
    await screen.findByLabelText('毛重');
    typeText('毛重', '49.99');
    fireEvent.click(screen.getByText('提交'));
    // The first reply must be used up before the platform's data changes, so that the reviewer's
    // values come after the failed submission and not before it.
    await waitFor(() => expect(replies).toHaveLength(1));
    details = [{ ...card, ...reviewedFields }];
    typeText('毛重', '47.860');
    await waitFor(() => {
      fireEvent.click(screen.getByText('提交'));
      expect(navigations).toEqual([['back', undefined]]);
    });
    expect(changes.at(-1)?.[1]).toMatchObject([{ details: [expectedCard] }]);
  },
);
