import { type ReactElement, useState } from 'react';

import { DataModule, useEffectOnce } from '@/app/host';
import { messageBox, tip, useBusResult } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { showAlert, useFormRecord, withProgress } from '@/common';

import { CertiPhotoPicker } from './CertiPhotoPicker';
import { type Way, wayOfPage } from './pages';
import { uploadPaper } from './uploadPaper';

type Options<Key extends string> = {
  /** Directory of the file service, or that of each key. */
  directory?: string | ((key: Key) => string);
  wayOf?: (key: Key) => Way;
  /**
   * Asks the platform whether it can read a page; nothing for pages that it need not read. What it reads counts only while
   * `isThere()`: the user may have taken a better photo.
   */
  recognise?: (key: Key, fileId: string, isThere: () => boolean) => Promise<ServerReply> | undefined;
  /** What a user reads of a page that was not recognised. */
  refusalOf?: (reply: ServerReply) => string;
  /** Holds the user until a page has been read; that it could not be, he has to confirm. */
  waitsForReading?: boolean;
  /** The box after an upload that the file service refused, and after one that never arrived. */
  failure?: { title?: string; refused?: string; lost?: string };
  /** A tip with the file service's reason to refuse takes the place of that box. */
  tellsReason?: boolean;
  start?: Partial<Record<Key, string>>;
};

/**
 * The photos of a form for certificates, by key. `selectImg(key)` lets the user take or choose one, which is uploaded
 * and read by the platform; what it cannot read is taken out again. The form draws `picker` once, after all else.
 */
export function useCertificatePhotos<Key extends string>({
  directory = 'upload?dirName=driverCer',
  wayOf = wayOfPage,
  ...options
}: Options<Key>) {
  const [photos, setPhotos, newest] = useFormRecord<Partial<Record<Key, string>>>(() => options.start ?? {});
  // A form that is closed holds nothing.
  useEffectOnce(() => () => void setPhotos(() => ({})));
  const [currentKey, setCurrentKey] = useState<Key>();
  const [isAsking, setIsAsking] = useState(false);

  async function recognise(key: Key, fileId = '') {
    const isThere = () => newest()[key] === fileId;
    const read = async () => (fileId ? options.recognise?.(key, fileId, isThere) : undefined);
    const reply = await (options.waitsForReading ? withProgress('正在上传中...', read) : read());
    // Without a code nobody has looked at the page.
    if (!reply?.code || reply.success || !isThere()) return;
    setPhotos((all) => ({ ...all, [key]: '' }));
    const refusal = options.refusalOf?.(reply) || '识别失败，请重新上传';
    if (options.waitsForReading) showAlert(refusal, { isClickBg: false });
    else tip(refusal);
  }

  async function upload(path: string, key: Key) {
    const { title, refused = '上传失败，请重试', lost = '上传出错，请重试' } = options.failure ?? {};
    const reply = await uploadPaper(typeof directory === 'string' ? directory : directory(key), path);
    if (options.tellsReason && reply && !reply.success && reply.msg) return tip(reply.msg);
    if (!reply?.success) return messageBox({ title, text: reply ? refused : lost, okText: '确定' });
    const { localId } = reply.data;
    setPhotos((all) => ({ ...all, [key]: localId }));
    await recognise(key, localId);
  }

  const choose = (key: Key, source?: 'album') => DataModule.chooseImage((path) => void upload(path, key), source);

  function selectImg(key: Key) {
    setCurrentKey(key);
    const way = wayOf(key);
    if (typeof way === 'string') choose(key, way === 'album' ? 'album' : undefined);
    else setIsAsking(true);
  }

  useBusResult('certiCameraMsg', ({ filePath }) => {
    if (currentKey) void upload(filePath, currentKey);
  });

  const way = currentKey && wayOf(currentKey);
  const { cameraType = 'default', exempleImg } = typeof way === 'object' ? way : {};
  const picker: ReactElement = (
    <CertiPhotoPicker
      visible={isAsking}
      cameraType={cameraType}
      exempleImg={exempleImg}
      onChange={() => setIsAsking(false)}
      chooseImage={() => currentKey && choose(currentKey, 'album')}
    />
  );

  /** Takes photos that the platform has already; those of the user stay. */
  function prefill(stored: Partial<Record<Key, string | null>>) {
    const known = Object.fromEntries(Object.entries(stored).filter(([, fileId]) => fileId)) as typeof photos;
    setPhotos((all) => {
      const taken = Object.fromEntries(Object.entries(all).filter(([, fileId]) => fileId)) as typeof photos;
      return { ...known, ...taken };
    });
    for (const key of Object.keys(known) as Key[]) void recognise(key, known[key]);
  }
  /** Puts photos of the platform in place of those that are there, without another look at them. */
  const replace = (others: typeof photos) => setPhotos((all) => ({ ...all, ...others }));
  return { photos, selectImg, picker, prefill, replace, clear: () => setPhotos(() => ({})) };
}
