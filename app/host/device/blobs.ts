const blobs = new Map<string, Blob>();

/**
 * Returns a URL for a file in the browser. The file can be shown and uploaded until the browser tab is reloaded or
 * closed.
 */
export function createBlobUrl(blob: Blob) {
  const address = URL.createObjectURL(blob);
  blobs.set(address, blob);
  return address;
}

export const loadBlob = async (address: string) => blobs.get(address) ?? (await fetch(address)).blob();

export function releaseBlobUrl(address: string) {
  blobs.delete(address);
  URL.revokeObjectURL(address);
}

export function base64ToBlob(data: string, type: string) {
  const bytes = Uint8Array.from(atob(data), (character) => character.charCodeAt(0));
  return new Blob([bytes], { type });
}

const read = (begin: (reader: FileReader) => void) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    // If an iPhone can't read the text, the result is not a string.
    reader.onload = () => (typeof reader.result === 'string' ? resolve(reader.result) : reject(new Error('No text')));
    reader.onerror = () => reject(reader.error);
    begin(reader);
  });

/** Returns only the Base64 data, without the "data:…" prefix. */
export const toBase64 = async (blob: Blob) =>
  (await read((reader) => reader.readAsDataURL(blob))).replace(/^[^,]*,/, '');
export const toText = (blob: Blob, encoding: string) => read((reader) => reader.readAsText(blob, encoding));

/** Downloads a file in the browser. */
export function downloadFile(address: string, name: string) {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
}
