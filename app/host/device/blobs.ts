const blobs = new Map<string, Blob>();

/** Gives a file of the browser an address, under which it can be shown and uploaded until the page is left. */
export function addressOf(blob: Blob) {
  const address = URL.createObjectURL(blob);
  blobs.set(address, blob);
  return address;
}

export const blobAt = async (address: string) => blobs.get(address) ?? (await fetch(address)).blob();

export function drop(address: string) {
  blobs.delete(address);
  URL.revokeObjectURL(address);
}

export function fromBase64(data: string, type: string) {
  const bytes = Uint8Array.from(atob(data), (character) => character.charCodeAt(0));
  return new Blob([bytes], { type });
}

/** The data alone, without the "data:" in front. */
export const toBase64 = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^[^,]*,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

/** Hands a file to the browser's downloads. */
export function offer(address: string, name: string) {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
}
