import { setStringAsync } from 'expo-clipboard';

/**
 * Copies text that may still be loading, and returns whether it was copied. If there is no text, the clipboard stays
 * unchanged.
 */
export async function copyText(textPromise: Promise<string | undefined>) {
  const loadedText = await textPromise;
  return loadedText !== undefined && setStringAsync(loadedText);
}
