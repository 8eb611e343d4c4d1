/*
 * Tests the upload grid and the hook for watermark photos through rendered pages, with the
 * platform's replies and the phone's pickers mocked. A test page keeps the file list in state, as
 * `Upload` expects, and copies it to the shared variable `files` on every render, so that
 * assertions can read the current list. Camera photos are simulated by emitting `WaterCameraFile`
 * on the bus.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';

import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { type AttachedFile, Upload, useWatermarkPhotos } from '@/common';
import { mockPlatform, paths, renderPage } from '@/test';

const uploadPath = `${paths.files.upload}upload`;
let files: AttachedFile[];

/**
 * The function's name matters: the test of the source sheet expects `Receipts` as the page that
 * the camera returns to.
 */
const createReceiptsPage = (props: object, initialFiles: AttachedFile[] = []) =>
  function Receipts() {
    const [list, setList] = useState(initialFiles);
    files = list;
    return <Upload title="添加图片" fileList={list} onChange={setList} {...props} />;
  };

test('uploads the selected pictures, says why one is refused, and keeps the others', async () => {
  // One reply per request, in order. The middle one refuses its file, which must not stop the
  // third upload.
  const replies = [{ data: { localId: 'f1' } }, { success: false, msg: '文件过大' }, { data: { localId: 'f3' } }];
  const { requests } = mockPlatform({ [uploadPath]: () => replies[requests.length - 1] });
  // Returns four pictures whatever count was requested. The limit of 4 minus one existing file
  // leaves 3, so "d" must be cut off before the upload.
  const chooseImageMulit = jest.fn((_: number, onPick: (json: string) => void) =>
    onPick(JSON.stringify(['a', 'b', 'c', 'd'].map((path) => ({ path })))),
  );
  mockHost({ DataModule: { chooseImageMulit }, filePart: () => 'file' as never });
  const { toasts } = renderPage(
    createReceiptsPage({ selectType: 'image', limit: 4, action: 'upload?dirName=appDriver' }, [{ fileId: 'f0' }]),
  );

  fireEvent.click(screen.getByText('添加图片'));
  await waitFor(() => expect(files.map(({ fileId }) => fileId)).toEqual(['f0', 'f1', 'f3']));
  expect(chooseImageMulit.mock.calls[0][0]).toBe(3);
  expect(requests).toHaveLength(3);
  expect(requests[0][1]).toMatchObject({ dirName: 'appDriver' });
  expect(toasts).toEqual(['文件过大']);
});

test('lets the user retry an upload after a network failure without picking the picture again', async () => {
  // The mock reads this variable at each request, so assigning a new reply before the retry makes
  // the second attempt succeed.
  let reply: object = new Error('Network Error');
  mockPlatform({ [uploadPath]: () => reply });
  const chooseImageMulit = jest.fn((_: number, onPick: (json: string) => void) => onPick('[{"path":"a"}]'));
  mockHost({ DataModule: { chooseImageMulit }, filePart: () => 'file' as never });
  renderPage(createReceiptsPage({ selectType: 'image' }, [{ fileId: 'f0' }]));

  fireEvent.click(screen.getByText('添加图片'));
  const retryButton = await screen.findByText('重新上传');
  reply = { data: { localId: 'f1' } };
  fireEvent.click(retryButton);
  await waitFor(() => expect(files.map(({ fileId }) => fileId)).toEqual(['f0', 'f1']));
  // One call proves that the retry used the file that was already picked.
  expect(chooseImageMulit).toHaveBeenCalledTimes(1);
});

test('a full grid accepts no more files until one is removed', async () => {
  mockPlatform({ [uploadPath]: { data: { localId: 'f0' } } });
  // Without a `selectType`, the grid uses the picker for a single image.
  mockHost({ DataModule: { chooseImage: (onPick) => onPick('a') }, filePart: () => 'file' as never });
  renderPage(createReceiptsPage({ limit: 1 }));
  fireEvent.click(screen.getByText('添加图片'));
  await waitFor(() => expect(screen.queryByText('添加图片')).toBeNull());
  fireEvent.click(screen.getByText('删除'));
  // The file was uploaded in this session, so it counts as new and goes without a question. One
  // free place brings the add tile back.
  expect(files).toEqual([]);
  screen.getByText('添加图片');
});

test('asks before it removes a picture that the user has not just added', async () => {
  renderPage(() => {
    const [ids, setIds] = useState<string[]>([]);
    files = ids.map((fileId) => ({ fileId }));
    // The hook adds the camera's photos to the list. `Upload` hears the same event, but just notes
    // their IDs as new.
    const { expectPhotos } = useWatermarkPhotos((newIds) => setIds([...ids, ...newIds]));
    return (
      <>
        <button onClick={() => setIds(['f1', 'f2'])}>加载</button>
        <Upload
          title="添加图片"
          selectType="WatermarkCamera"
          fileList={files}
          onTouchAdd={() => expectPhotos(undefined)}
          onChange={(newFiles) => setIds(newFiles.map(({ fileId }) => fileId))}
        />
      </>
    );
  });
  const fileIds = () => files.map(({ fileId }) => fileId);
  fireEvent.click(screen.getByText('加载'));
  fireEvent.click(screen.getByText('添加图片'));
  act(() => msg.emit('WaterCameraFile', [{ pictureId: 'f3' }]));
  // Index 2 is f3, which came from the camera, so it is removed at once. f1 and f2 were loaded by
  // the page and need a confirmation.
  fireEvent.click(screen.getAllByText('删除')[2]);
  expect(fileIds()).toEqual(['f1', 'f2']);

  fireEvent.click(screen.getAllByText('删除')[0]);
  fireEvent.click(await screen.findByText('取消'));
  expect(fileIds()).toEqual(['f1', 'f2']);
  fireEvent.click(screen.getAllByText('删除')[0]);
  await screen.findByText('确认删除该图片？');
  // The dialog's button has the same text as the two tile buttons and comes after them, so it is
  // the last match.
  fireEvent.click(screen.getAllByText('删除').at(-1)!);
  await waitFor(() => expect(fileIds()).toEqual(['f2']));
});

test('opens the watermark camera from the sheet, and tells it to return to the form', async () => {
  const { navigations } = renderPage(createReceiptsPage({ selectType: 'beSelect', limit: 3 }, [{ fileId: 'f0' }]));
  fireEvent.click(screen.getByText('添加图片'));
  fireEvent.click(await screen.findByText('水印相机'));
  // The limit of 3 minus one attached file leaves 2 photos for the camera.
  const cameraRoute = { routeName: 'WatermarkCamera', routerFrom: 'Receipts', imgsLength: 2 };
  await waitFor(() => expect(navigations).toEqual([['closeOlderAndOpen', cameraRoute]]));
  expect(screen.queryByText('本地相册')).toBeNull();
});

test('photos from the camera go to the open form that requested photos last, and to the right place in it', () => {
  const receivedPhotos: unknown[] = [];
  const createForm = (name: string) =>
    function Form() {
      const { expectPhotos } = useWatermarkPhotos<string>((ids, field) => receivedPhotos.push([name, field, ids]));
      return <button onClick={() => expectPhotos('卸货')}>{name}</button>;
    };
  const [LowerForm, UpperForm] = [createForm('下层'), createForm('上层')];
  renderPage(() => {
    const [isOpen, setOpen] = useState(true);
    return (
      <>
        <LowerForm />
        {isOpen ? <UpperForm /> : null}
        <button onClick={() => setOpen(false)}>返回</button>
      </>
    );
  });
  // No form has requested photos yet, so p0 must reach neither. The first assertion would show it
  // otherwise.
  msg.emit('WaterCameraFile', [{ pictureId: 'p0' }]);
  fireEvent.click(screen.getByText('上层'));
  // The lower form asks after the upper one, so it takes p1 and p2 although both are open.
  fireEvent.click(screen.getByText('下层'));
  msg.emit('WaterCameraFile', [{ pictureId: 'p1' }, { pictureId: 'p2' }]);
  // `splice(0)` also empties the array, so the last assertion sees p3 alone.
  expect(receivedPhotos.splice(0)).toEqual([['下层', '卸货', ['p1', 'p2']]]);

  fireEvent.click(screen.getByText('上层'));
  // Closing the upper form takes it off the list of waiting forms. The lower one is last again and
  // receives p3 with its earlier target, without asking anew.
  fireEvent.click(screen.getByText('返回'));
  msg.emit('WaterCameraFile', [{ pictureId: 'p3' }]);
  expect(receivedPhotos).toEqual([['下层', '卸货', ['p3']]]);
});
