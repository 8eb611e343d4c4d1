import { DataModule, files } from '@/app/host';
import { endProgress, hold, messageBox, showProgress, tip, unlessStopped } from '@/app/navigation';
import { uploadImage, UploadStopped, uploadVideo } from '@/app/request';

import type { AttachedFile } from './files';

type Picked = { path: string };
type PickOptions = {
  /** How many pictures may be picked at once. */
  most?: number;
  /** Where one picture comes from; without it the user chooses. */
  source?: 'album' | 'camera';
  kind?: 'image' | 'video';
  /** Takes files that arrive later: what found no network can be sent again without being picked again. */
  onLate?: (files: AttachedFile[]) => unknown;
};

const mostAtOnce = 9;

async function choose({ most = 1, source, kind }: PickOptions) {
  const picked: Picked[] = [];
  if (kind === 'video') await DataModule.chooseVideo((path) => picked.push({ path }));
  else if (source === 'album') {
    await DataModule.chooseImageMulit(Math.min(most, mostAtOnce), (json) =>
      picked.push(...(JSON.parse(json) as Picked[])),
    );
  } else await DataModule.chooseImage((path) => picked.push({ path }), source);
  // A picker may give more than it was asked for.
  return picked.slice(0, most);
}

/** What the user has chosen is read before it comes: until then he may change his mind. */
const pick = (options: PickOptions) =>
  unlessStopped(
    ({ signal }) =>
      new Promise<Picked[]>((resolve, reject) => {
        signal.addEventListener('abort', () => {
          endProgress();
          resolve([]);
        });
        choose(options).then(resolve, reject);
      }),
  );

const extensionOf = (path: string) => /\.(\w{2,4})$/.exec(path)?.[1];

function send(directory: string, { path }: Picked, kind: PickOptions['kind']) {
  return kind === 'video' ? uploadVideo(directory, extensionOf(path), path) : uploadImage(directory, path);
}

async function sendAll(directory: string, picked: readonly Picked[], { kind, onLate }: PickOptions) {
  const arrived: AttachedFile[] = [];
  const unsent: Picked[] = [];
  let refusal: string | undefined;

  // One after the other: on a poor network several at once only make each other late.
  for (const [position, file] of picked.entries()) {
    showProgress(picked.length > 1 ? `正在上传 ${position + 1}/${picked.length}` : '正在上传...');
    try {
      const reply = await send(directory, file, kind);
      if (!reply.success) refusal ??= reply.msg;
      else if (kind !== 'video') arrived.push({ fileId: reply.data.localId, path: file.path });
      else {
        arrived.push({ fileId: reply.data.localId });
        files.forget(file.path).catch(() => undefined);
      }
    } catch (error) {
      unsent.push(file);
      if (!(error instanceof UploadStopped)) continue;
      unsent.push(...picked.slice(position + 1));
      break;
    }
  }
  if (picked.length) endProgress();

  if (unsent.length && onLate) {
    messageBox({
      title: '提示',
      text: `网络不稳定，${unsent.length}个文件未能上传`,
      okText: '重新上传',
      cancelText: '取消',
      isClickBg: false,
      okFn: async () => {
        const late = await sendAll(directory, unsent, { kind, onLate });
        if (late.length) onLate(late);
      },
    });
  } else if (unsent.length) refusal ??= '';
  if (refusal !== undefined) {
    const lost = picked.length - arrived.length;
    tip(refusal || (picked.length > 1 ? `${lost}个文件上传失败，请重试` : '上传失败，请重试'));
  }
  return arrived;
}

/**
 * Lets the user pick pictures or a video and sends them to a directory of the file service, such as
 * "upload?dirName=app". Gives what has arrived there; the user is told of the rest.
 */
export const pickAndUpload = (directory: string, options: PickOptions = {}) =>
  hold(async () => sendAll(directory, await pick(options), options));
