import { setStringAsync } from 'expo-clipboard';

/** Copies a text that is still to come, and says whether it has; without one the clipboard stays as it is. */
export async function copyText(text: Promise<string | undefined>) {
  const found = await text;
  return found !== undefined && setStringAsync(found);
}
