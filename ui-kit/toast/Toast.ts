import { endProgress, showProgress, tip } from '@/app/navigation';

type Loading = string | { content: string; /** In seconds; 0: until it is removed. */ duration?: number };

let lastKey = 0;
let shown = 0;

/** The kit's short notices. They are the app's own, so that two never lie over each other. */
export const Toast = {
  info: (text: string) => tip(text),
  success: (text: string) => tip(text, 'success'),
  fail: (text: string) => tip(text, 'warning'),
  /** Blocks the app; gives the key by which it is removed. */
  loading(notice: Loading) {
    const { content, duration = 3 } = typeof notice === 'string' ? { content: notice } : notice;
    const key = (shown = ++lastKey);
    showProgress(content);
    if (duration > 0) setTimeout(() => Toast.remove(key), duration * 1000);
    return key;
  },
  /** A notice that another has replaced is gone already. */
  remove(key: number) {
    if (key !== shown) return;
    shown = 0;
    endProgress();
  },
};
