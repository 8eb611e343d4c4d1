import { toFullSizeUrl } from './toFullSizeUrl';

const file = 'https://files.example/viewFile';
test.each([
  [`${file}?fileId=1&x-oss-process=image/resize,h_100`, `${file}?fileId=1`],
  [`${file}?a=1&x-oss-process=x&b=2`, `${file}?a=1&b=2`],
  [file, file],
  ['data:image/png;base64,ab?oss', 'data:image/png;base64,ab?oss'],
])('the full-size picture of %s is %s', (thumbnail, whole) => expect(toFullSizeUrl(thumbnail)).toBe(whole));
