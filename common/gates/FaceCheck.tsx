import type { Ref } from 'react';

import { api } from '@/app/api';
import { faceOptions, PushFaceViewControllerModule, useHandle, useNativeEventEmitter } from '@/app/host';
import { messageBox } from '@/app/navigation';
import { store } from '@/app/stores';

import { withProgress } from '../data/withProgress';

export type FaceCheckHandle = { startFace(): void };

// One for the whole app: the phone tells everybody of a picture.
let isChecking = false;

async function check(image: string) {
  if (isChecking) return;
  isChecking = true;
  try {
    const reply = await withProgress('正在认证中...', () => api.user.ocrFace({ image }));
    if (reply.success) {
      const okFn = () => store.userStore.loginout();
      messageBox({ text: '合并成功！请重新登录', okText: '确定', isClickBg: false, okFn });
    } else if (reply.code) {
      // Without one there was no reply, of which the user knows already.
      messageBox({ text: reply.msg, okText: '确定' });
    }
  } finally {
    isChecking = false;
  }
}

/** Merges two accounts of one person after a look at the face. It draws nothing. */
export function FaceCheck({ ref }: { ref?: Ref<FaceCheckHandle> }) {
  useNativeEventEmitter('FaceCheckHelper', check);
  useHandle(ref, {
    startFace: () => PushFaceViewControllerModule.openPushFaceViewController(faceOptions),
  });
  return null;
}
