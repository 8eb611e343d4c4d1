import { setProgressText } from '../connect';

/** How many milliseconds a system page, such as the photo library, takes to cover the app. */
const messageDelayMs = 600;

/**
 * Waits for the files that the user chooses, and shows a progress message. After the photo library has closed, the
 * phone may still need several seconds to convert them.
 */
export async function withReadingMessage<Result>(result: Promise<Result>) {
  const timer = setTimeout(setProgressText, messageDelayMs, '读取中...');
  try {
    return await result;
  } finally {
    clearTimeout(timer);
    setProgressText();
  }
}
