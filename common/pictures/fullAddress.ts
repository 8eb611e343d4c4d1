/** The address of the whole picture behind a thumbnail: the file service shrinks by fields that name its "oss". */
export function fullAddress(address: string) {
  const mark = address.indexOf('?');
  if (mark < 0 || !address.includes('http')) return address;
  const fields = address.slice(mark + 1).split('&');
  return `${address.slice(0, mark)}?${fields.filter((field) => !field.includes('oss')).join('&')}`;
}
