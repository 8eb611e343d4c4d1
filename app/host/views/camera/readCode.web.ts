import { scanFromURLAsync } from 'expo-camera';

/** The text of the QR code in a picture; nothing when there is none. In a browser a scanner view must be open. */
export async function readCode(path: string): Promise<string | undefined> {
  try {
    return (await scanFromURLAsync(path, ['qr']))[0]?.data;
  } catch {
    return undefined;
  }
}
