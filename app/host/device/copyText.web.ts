import { setStringAsync } from 'expo-clipboard';

const asBlob = (text?: string) =>
  text === undefined ? Promise.reject(new Error('no text')) : new Blob([text], { type: 'text/plain' });

/** The browsers of iPhones copy only within a tap, so they get the promise of the text. */
export async function copyText(text: Promise<string | undefined>) {
  const blob = text.then(asBlob);
  // Browsers would report it once more.
  blob.catch(() => undefined);
  try {
    await navigator.clipboard.write([new ClipboardItem({ 'text/plain': blob })]);
    return true;
  } catch {
    const found = await text;
    return found !== undefined && setStringAsync(found);
  }
}
