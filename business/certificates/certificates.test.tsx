/*
 * Tests the photo hook through a small form that prints its photos as JSON, and the conversion of
 * vehicle photos between platform fields and form keys. Uploads and recognition are answered by
 * mocks, and camera photos arrive as events, as they do from the camera screen. The temporary
 * file's deletion is observed through one shared mock, which is cleared before each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { api } from '@/app/api';
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { recognitionParamsOf, toFormPhotos, toPlatformPhotos, useCertificatePhotos } from './index';

const uploadPath = `${paths.files.upload}upload`;
const recognitionPath = paths.supply.driverLicenseOcr;
const deleteTemporaryFile = jest.fn(async () => {});
beforeEach(() => {
  deleteTemporaryFile.mockClear();
  mockHost({ filePart: () => 'file' as never, files: { deleteTemporaryFile } });
});

/**
 * Builds a form with two pages of which only the front is read by recognition, so tests that use
 * the back look at the upload alone.
 */
const createForm = (initialPhotos: object) =>
  function DocumentForm() {
    const { photos, selectImg, picker } = useCertificatePhotos<'front' | 'back'>({
      uploadPath: 'upload?dirName=certi',
      photoSourceOf: () => ({ cameraType: 'jsz' }),
      recognise: (key, fileId) => (key === 'front' ? api.supply.driverLicenseOcr(fileId) : undefined),
      initialPhotos,
    });
    return (
      <>
        <button onClick={() => selectImg('front')}>front</button>
        <button onClick={() => selectImg('back')}>back</button>
        <p>{JSON.stringify(photos)}</p>
        {picker}
      </>
    );
  };

test('assigns a camera photo to the page that it was taken for, and deletes the file from the phone', async () => {
  mockPlatform({
    // Fails the upload if the file has already been deleted, which proves the order: upload first,
    // then delete.
    [uploadPath]: () =>
      deleteTemporaryFile.mock.calls.length ? new Error('The file is gone') : { data: { localId: 'f2' } },
  });
  const { navigations } = renderPage(createForm({ front: 'f1' }));
  fireEvent.click(screen.getByText('back'));
  fireEvent.click(await screen.findByText('拍照'));
  await waitFor(() =>
    expect(navigations).toEqual([['goToNext', { routeName: 'CommonCertiCamera', cameraType: 'jsz' }]]),
  );
  // The event carries no page name, so the hook has to remember that the back was selected last.
  act(() => msg.emit('certiCameraMsg', { filePath: 'file:///cache/1.jpg' }));
  await screen.findByText('{"front":"f1","back":"f2"}');
  expect(deleteTemporaryFile).toHaveBeenCalledWith('file:///cache/1.jpg');
});

test.each([
  ['is refused', { success: false, msg: '' }, '上传失败，请重试'],
  ['gets no reply', new Error('Network Error'), '上传出错，请重试'],
])('if an upload %s, shows an error and keeps the previous photo', async (_, reply, text) => {
  mockHost({
    DataModule: { chooseImage: async (onSelect: (path: string) => void) => onSelect('file:///cache/2.jpg') },
  });
  mockPlatform({ [uploadPath]: reply });
  renderPage(createForm({ back: 'f1' }));
  fireEvent.click(screen.getByText('back'));
  fireEvent.click(await screen.findByText('从手机相册选择'));
  await screen.findByText(text);
  // The old id must survive a failed upload.
  screen.getByText('{"back":"f1"}');
  // The temporary file is deleted even though the upload failed.
  expect(deleteTemporaryFile).toHaveBeenCalled();
});

test('asks for a new photo if a page cannot be read, unless the user has taken another photo in the meantime', async () => {
  // Holds each recognition open until the test answers it, so that both are pending at once and
  // can be answered in a chosen order.
  const resolvers: ((reply: object) => void)[] = [];
  const ids = ['f1', 'f2'];
  mockPlatform({
    [uploadPath]: () => ({ data: { localId: ids.shift() } }),
    [recognitionPath]: () => new Promise<object>((resolve) => resolvers.push(resolve)),
  });
  const { toasts } = renderPage(createForm({}));
  for (const id of ['f1', 'f2']) {
    fireEvent.click(screen.getByText('front'));
    act(() => msg.emit('certiCameraMsg', { filePath: 'file:///cache/3.jpg' }));
    await screen.findByText(`{"front":"${id}"}`);
  }
  await waitFor(() => expect(resolvers).toHaveLength(2));

  // The first answer concerns f1, which f2 has replaced by now, so its failure must neither clear
  // the page nor show a toast.
  await act(async () => resolvers[0]({ success: false, msg: '' }));
  screen.getByText('{"front":"f2"}');
  // This answer concerns the current photo, so the page is emptied. The single toast below comes
  // from here.
  resolvers[1]({ success: false, msg: '' });
  await screen.findByText('{"front":""}');
  expect(toasts).toEqual(['识别失败，请重新上传']);
});

test('converts the photos of tractor and trailer without mixing them up', () => {
  // In a form key, the first number is the vehicle (1 or 2) and the second the recognition type.
  // Of "p1,p2" only the first id is kept, and a null photo gets no key.
  const photos = {
    ...toFormPhotos({ licensefrontPhotoId: 'a', insuranceFrontPhoneId: 'p1,p2', agentFrontPhotoId: null }, 1),
    ...toFormPhotos({ licensefrontPhotoId: 'b' }, 2),
  };
  expect(photos).toEqual({
    licensefrontPhotoId_1_1: 'a',
    insuranceFrontPhoneId_1_0: 'p1',
    licensefrontPhotoId_2_1: 'b',
  });
  // Converting back fills absent photos with empty strings and takes only the keys of the
  // requested vehicle.
  expect(toPlatformPhotos(photos, 1)).toMatchObject({ licensefrontPhotoId: 'a', agentFrontPhotoId: '' });
  expect(toPlatformPhotos(photos, 2)).toMatchObject({ licensefrontPhotoId: 'b', insuranceFrontPhoneId: '' });
  expect(recognitionParamsOf('transportionPhotoFrontId_2_3')).toEqual({ trailer: '2', type: '3' });
  // Type 0 marks a page that has no recognition, so there are no parameters for it.
  expect(recognitionParamsOf('insuranceFrontPhoneId_1_0')).toBeUndefined();
});
