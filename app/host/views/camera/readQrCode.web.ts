import { scanFromURLAsync } from 'expo-camera';

/**
 * Returns the text of the QR code in a picture, or `undefined` if there is none. In a browser, this works only while a
 * scanner view is open.
 */
export async function readQrCode(path: string): Promise<string | undefined> {
  try {
    return (await scanFromURLAsync(path, ['qr']))[0]?.data;
  } catch {
    return undefined;
  }
}
