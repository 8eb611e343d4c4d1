/**
 * Returns the URL of the full-size picture that a thumbnail belongs to. The file service shrinks pictures if the URL
 * has query parameters that contain "oss", so these are removed.
 */
export function toFullSizeUrl(address: string) {
  const mark = address.indexOf('?');
  if (mark < 0 || !address.includes('http')) return address;
  const fields = address.slice(mark + 1).split('&');
  return `${address.slice(0, mark)}?${fields.filter((field) => !field.includes('oss')).join('&')}`;
}
