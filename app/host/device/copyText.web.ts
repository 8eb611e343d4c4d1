import { setStringAsync } from 'expo-clipboard';

const toBlob = (text?: string) =>
  text === undefined ? Promise.reject(new Error('No text to copy')) : new Blob([text], { type: 'text/plain' });

/**
 * Browsers on iPhones can only copy during a tap, so the clipboard gets a promise of the text instead of the text
 * itself.
 */
export async function copyText(textPromise: Promise<string | undefined>) {
  const blobPromise = textPromise.then(toBlob);
  // Without this handler, browsers would also report the rejection as unhandled.
  blobPromise.catch(() => undefined);
  try {
    await navigator.clipboard.write([new ClipboardItem({ 'text/plain': blobPromise })]);
    return true;
  } catch {
    const loadedText = await textPromise;
    return loadedText !== undefined && setStringAsync(loadedText);
  }
}
