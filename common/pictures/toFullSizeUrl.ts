/**
 * Returns the URL of the full-size picture that a thumbnail belongs to. The file service shrinks pictures if the URL
 * has query parameters that contain "oss", so these are removed.
 */
export function toFullSizeUrl(url: string) {
  const queryIndex = url.indexOf('?');
  if (queryIndex < 0 || !url.includes('http')) return url;
  const params = url.slice(queryIndex + 1).split('&');
  return `${url.slice(0, queryIndex)}?${params.filter((param) => !param.includes('oss')).join('&')}`;
}
