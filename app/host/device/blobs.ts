const blobs = new Map<string, Blob>();

/**
 * Returns a URL for a file in the browser. The file can be shown and uploaded until the browser tab is reloaded or
 * closed.
 */
export function createBlobUrl(blob: Blob) {
  const url = URL.createObjectURL(blob);
  blobs.set(url, blob);
  return url;
}

export const loadBlob = async (url: string) => blobs.get(url) ?? (await fetch(url)).blob();

export function releaseBlobUrl(url: string) {
  blobs.delete(url);
  URL.revokeObjectURL(url);
}

export function base64ToBlob(data: string, type: string) {
  const bytes = Uint8Array.from(atob(data), (character) => character.charCodeAt(0));
  return new Blob([bytes], { type });
}

const readBlob = (startReading: (reader: FileReader) => void) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    // If an iPhone can't read the text, the result is not a string.
    reader.onload = () =>
      typeof reader.result === 'string'
        ? resolve(reader.result)
        : reject(new Error('The file could not be read as text'));
    reader.onerror = () => reject(reader.error);
    startReading(reader);
  });

/** Returns only the Base64 data, without the "data:…" prefix. */
export const toBase64 = async (blob: Blob) =>
  (await readBlob((reader) => reader.readAsDataURL(blob))).replace(/^[^,]*,/, '');
export const toText = (blob: Blob, encoding: string) => readBlob((reader) => reader.readAsText(blob, encoding));

/** Downloads a file in the browser. */
export function downloadFile(url: string, name: string) {
  const link = document.createElement('a');
  link.href = url;
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
}
