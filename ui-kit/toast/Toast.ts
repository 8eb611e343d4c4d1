import { endProgress, showProgress, tip } from '@/app/navigation';

/** `duration` is the time in seconds after which the message disappears. With 0, it stays until it is removed. */
type LoadingMessage = string | { content: string; duration?: number };

let lastKey = 0;
let visibleKey = 0;

/** The kit's toasts. They use the app's own toast, so that two toasts never overlap. */
export const Toast = {
  info: (text: string) => tip(text),
  success: (text: string) => tip(text, 'success'),
  fail: (text: string) => tip(text, 'warning'),
  /** Shows a progress message that blocks the app. Returns the key that removes the message. */
  loading(message: LoadingMessage) {
    const { content, duration = 3 } = typeof message === 'string' ? { content: message } : message;
    const key = (visibleKey = ++lastKey);
    showProgress(content);
    if (duration > 0) setTimeout(() => Toast.remove(key), duration * 1000);
    return key;
  },
  /** Removes the message with this key, unless another message has already replaced it. */
  remove(key: number) {
    if (key !== visibleKey) return;
    visibleKey = 0;
    endProgress();
  },
};
