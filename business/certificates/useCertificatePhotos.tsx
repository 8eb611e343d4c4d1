import { type ReactElement, useState } from 'react';

import { DataModule, useEffectOnce } from '@/app/host';
import { showMessageBox, tip, useBusResult } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { showAlert, useFormRecord, withProgress } from '@/common';

import { CertiPhotoPicker } from './CertiPhotoPicker';
import { type PhotoSource, photoSourceOfKey } from './photoSources';
import { uploadAndDeletePrivatePicture } from './uploadAndDeletePrivatePicture';

type Options<Key extends string> = {
  /** The directory on the file service, or a function that returns it for each key. */
  uploadPath?: string | ((key: Key) => string);
  photoSourceOf?: (key: Key) => PhotoSource;
  /**
   * Asks the platform to read the text on a page, or returns undefined for pages that don't need this. If `isCurrent()`
   * returns false, the form no longer contains this photo, so ignore the result.
   */
  recognise?: (key: Key, fileId: string, isCurrent: () => boolean) => Promise<ServerReply> | undefined;
  /** Returns the message to show if the platform can't read a photographed page. */
  recognitionErrorOf?: (reply: ServerReply) => string;
  /**
   * Whether the user has to wait while a page is being read. If it can't be read, a dialog then shows the message
   * instead of a toast.
   */
  waitsForRecognition?: boolean;
  /**
   * Messages for the dialog after a failed upload: `refused` if the file service rejects the photo, `noReply` if no
   * reply arrives.
   */
  uploadErrorMessages?: { title?: string; refused?: string; noReply?: string };
  /** Whether the file service's reason for rejecting a photo is shown in a toast instead of the dialog. */
  showsUploadRefusalReason?: boolean;
  initialPhotos?: Partial<Record<Key, string>>;
};

/**
 * Manages the photos of a certificate form. `selectImg(key)` lets the user add a photo, uploads it and has the platform
 * read it. The form must render `picker` once, after everything else.
 */
export function useCertificatePhotos<Key extends string>({
  uploadPath = 'upload?dirName=driverCer',
  photoSourceOf = photoSourceOfKey,
  ...options
}: Options<Key>) {
  const [photos, setPhotos, getLatest] = useFormRecord<Partial<Record<Key, string>>>(() => options.initialPhotos ?? {});
  // Clear the photos when the form closes, so that late results of text recognition are ignored.
  useEffectOnce(() => () => void setPhotos(() => ({})));
  const [currentKey, setCurrentKey] = useState<Key>();
  const [isPickerVisible, setIsPickerVisible] = useState(false);

  async function recognise(key: Key, fileId = '') {
    const isCurrent = () => getLatest()[key] === fileId;
    const requestRecognition = async () => (fileId ? options.recognise?.(key, fileId, isCurrent) : undefined);
    const reply = await (options.waitsForRecognition
      ? withProgress('正在上传中...', requestRecognition)
      : requestRecognition());
    // If no reply arrived, it is not known whether the platform can read the page, so keep the photo.
    if (!reply || reply.isLost || reply.success || !isCurrent()) return;
    setPhotos((previous) => ({ ...previous, [key]: '' }));
    const message = options.recognitionErrorOf?.(reply) || '识别失败，请重新上传';
    if (options.waitsForRecognition) showAlert(message, { isClickBg: false });
    else tip(message);
  }

  async function upload(path: string, key: Key) {
    const {
      title,
      refused: refusalMessage = '上传失败，请重试',
      noReply: noReplyMessage = '上传出错，请重试',
    } = options.uploadErrorMessages ?? {};
    const reply = await uploadAndDeletePrivatePicture(
      typeof uploadPath === 'string' ? uploadPath : uploadPath(key),
      path,
    );
    if (options.showsUploadRefusalReason && reply && !reply.success && reply.msg) return tip(reply.msg);
    if (!reply?.success)
      return showMessageBox({ title, text: reply ? refusalMessage : noReplyMessage, okText: '确定' });
    const { localId } = reply.data;
    setPhotos((previous) => ({ ...previous, [key]: localId }));
    await recognise(key, localId);
  }

  const chooseImage = (key: Key, source?: 'album') => DataModule.chooseImage((path) => void upload(path, key), source);

  function selectImg(key: Key) {
    setCurrentKey(key);
    const source = photoSourceOf(key);
    if (typeof source === 'string') chooseImage(key, source === 'album' ? 'album' : undefined);
    else setIsPickerVisible(true);
  }

  useBusResult('certiCameraMsg', ({ filePath }) => {
    if (currentKey) void upload(filePath, currentKey);
  });

  const currentSource = currentKey && photoSourceOf(currentKey);
  const { cameraType = 'default', exempleImg } = typeof currentSource === 'object' ? currentSource : {};
  const picker: ReactElement = (
    <CertiPhotoPicker
      visible={isPickerVisible}
      cameraType={cameraType}
      exempleImg={exempleImg}
      onChange={() => setIsPickerVisible(false)}
      chooseImage={() => currentKey && chooseImage(currentKey, 'album')}
    />
  );

  /** Adds photos that the platform already has. Keeps the photos that the user has taken. */
  function prefill(platformPhotos: Partial<Record<Key, string | null>>) {
    const storedPhotos = Object.fromEntries(
      Object.entries(platformPhotos).filter(([, fileId]) => fileId),
    ) as typeof photos;
    setPhotos((previous) => {
      const takenPhotos = Object.fromEntries(Object.entries(previous).filter(([, fileId]) => fileId)) as typeof photos;
      return { ...storedPhotos, ...takenPhotos };
    });
    for (const key of Object.keys(storedPhotos) as Key[]) void recognise(key, storedPhotos[key]);
  }
  /**
   * Replaces only the photos whose keys are in `newPhotos`. The new photos are already on the platform, and no text
   * recognition runs on them.
   */
  const changePhotos = (newPhotos: typeof photos) => setPhotos((previous) => ({ ...previous, ...newPhotos }));
  return { photos, selectImg, picker, prefill, changePhotos, clear: () => setPhotos(() => ({})) };
}
