import { endProgress, showProgress, tip } from '@/app/navigation';

/** `duration` is the time in seconds after which the message disappears. With 0, it stays until it is removed. */
type Loading = string | { content: string; duration?: number };

let lastKey = 0;
let shown = 0;

/** The kit's toasts. They use the app's own toast, so that two toasts never overlap. */
export const Toast = {
  info: (text: string) => tip(text),
  success: (text: string) => tip(text, 'success'),
  fail: (text: string) => tip(text, 'warning'),
  /** Shows a progress message that blocks the app. Returns the key that removes the message. */
  loading(notice: Loading) {
    const { content, duration = 3 } = typeof notice === 'string' ? { content: notice } : notice;
    const key = (shown = ++lastKey);
    showProgress(content);
    if (duration > 0) setTimeout(() => Toast.remove(key), duration * 1000);
    return key;
  },
  /** Removes the message with this key, unless another message has already replaced it. */
  remove(key: number) {
    if (key !== shown) return;
    shown = 0;
    endProgress();
  },
};
