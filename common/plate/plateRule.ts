export const standardPlateLength = 7;
const chinesePrefix = /^[\u4e00-\u9fa5]/;

export const deleteLastCharacter = (plate: string) => plate.slice(0, -1);

const provinceCharacters = '京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领';
/** The last six characters of an electric truck's plate, for large trucks (云A12345D) and small ones (粤BD12345). */
const electricPlateEnding = '\\d{5}[A-HJK]|[A-HJK][A-Z0-9]\\d{4}';
const platePattern = new RegExp(
  `^[${provinceCharacters}A-Z][A-Z]([A-Z0-9]{4}[A-Z0-9挂学警港澳]|${electricPlateEnding})$`,
);

/**
 * Returns a typed plate number or VIN in capitals, without spaces and without the dot that is printed on plates. Don't
 * use it while the user is typing: it would end the pinyin composition of the province.
 */
export const normalizePlateOrVin = (text: string) => text.replace(/[\s.·•・]/g, '').toUpperCase();

const plateStartPattern = new RegExp(`^(?=.{3,8}$)[${provinceCharacters}][A-Z]+\\d[A-Z\\d]*[挂学警港澳]?$`, 'i');

/**
 * Returns a search text without separators if it is a plate number that starts with a province, or the beginning of
 * one: "云A·F9036". Other texts, such as names and contract numbers, stay as they are.
 */
export function toPlateSearchText(text: string) {
  const plate = text.replace(/[\s.·•・-]/g, '');
  return plateStartPattern.test(plate) ? plate : text;
}

/** Whether a string is a complete plate number: seven characters, or eight for an electric truck. */
export const isPlate = (text: string) => platePattern.test(text);

/**
 * Returns the plate number after a tap on a key of the plate keyboard. A plate that starts with a province accepts an
 * eighth character only if the result is an electric truck's plate.
 */
export const addToPlate = (plate: string, key: string) =>
  chinesePrefix.test(plate) && plate.length >= standardPlateLength && !isPlate(plate + key) ? plate : plate + key;
