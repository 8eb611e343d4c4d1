const longest = 7;
const beginsChinese = /^[\u4e00-\u9fa5]/;

/** A plate number after a key of the plate keyboard; one that begins with a province takes no more than seven. */
export const addToPlate = (plate: string, key: string) =>
  beginsChinese.test(plate) && plate.length >= longest ? plate : plate + key;

export const cutPlate = (plate: string) => plate.slice(0, -1);
