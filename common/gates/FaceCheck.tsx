import type { Ref } from 'react';

import { api } from '@/app/api';
import { faceOptions, PushFaceViewControllerModule, useHandle, useNativeEventEmitter } from '@/app/host';
import { showMessageBox } from '@/app/navigation';
import { store } from '@/app/stores';

import { withProgress } from '../data/withProgress';

export type FaceCheckHandle = { startFace(): void };

// Shared by the whole app: while one face is being checked, other pictures are ignored.
let isChecking = false;

async function checkFaceAndMergeAccounts(image: string) {
  if (isChecking) return;
  isChecking = true;
  try {
    const reply = await withProgress('正在认证中...', () => api.user.ocrFace({ image }));
    if (reply.success) {
      const okFn = () => store.userStore.loginout();
      showMessageBox({ text: '合并成功！请重新登录', okText: '确定', isClickBg: false, okFn });
    } else if (!reply.isLost) {
      // If no reply arrived, the user has already seen a message about that.
      showMessageBox({ text: reply.msg, okText: '确定' });
    }
  } finally {
    isChecking = false;
  }
}

/** Merges two accounts of the same person after a face check. Renders nothing. */
export function FaceCheck({ ref }: { ref?: Ref<FaceCheckHandle> }) {
  useNativeEventEmitter('FaceCheckHelper', checkFaceAndMergeAccounts);
  useHandle(ref, {
    startFace: () => PushFaceViewControllerModule.openPushFaceViewController(faceOptions),
  });
  return null;
}
