/*
 * Checks that the resize parameter is dropped wherever it stands in the query, and that other
 * addresses come back unchanged.
 */
import { toFullSizeUrl } from './toFullSizeUrl';

const fileUrl = 'https://files.example/viewFile';
test.each([
  [`${fileUrl}?fileId=1&x-oss-process=image/resize,h_100`, `${fileUrl}?fileId=1`],
  [`${fileUrl}?a=1&x-oss-process=x&b=2`, `${fileUrl}?a=1&b=2`],
  [fileUrl, fileUrl],
  ['data:image/png;base64,ab?oss', 'data:image/png;base64,ab?oss'],
])('the full-size picture of %s is %s', (url, fullSizeUrl) => expect(toFullSizeUrl(url)).toBe(fullSizeUrl));
