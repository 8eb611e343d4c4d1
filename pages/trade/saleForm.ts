/** A brand, one of its series, or a model year of that. */
export type BrandNode = { id: number | string; name: string; logo?: string | null; children?: BrandNode[] | null };

/** Brand, series or year as the user gives it: chosen from the tree (`id`, `name`) or typed (`inputName`). */
export type BrandLevel = {
  /** 0 while nothing is chosen. */
  id: number | string;
  name: string;
  inputName: string;
  /** Where the chosen node stands among its siblings. */
  tagIndex: number;
  defaultName: string;
  title: string;
};

const level = (defaultName: string, title: string): BrandLevel => ({
  id: 0,
  name: '',
  inputName: '',
  tagIndex: 0,
  defaultName,
  title,
});
export const noBrand: readonly BrandLevel[] = [
  level('选择品牌', '车辆品牌'),
  level('选择车系', '车辆系列'),
  level('选择年款', '车辆年款'),
];

export const chosenOf = (levels: readonly BrandLevel[]) => levels.filter(({ name }) => name);

/** What can be chosen next; nothing below a model year. */
export const nodesFor = (tree: readonly BrandNode[], levels: readonly BrandLevel[]) =>
  chosenOf(levels).reduce<readonly BrandNode[]>((nodes, { tagIndex }) => nodes[tagIndex]?.children ?? [], tree);

export function choose(levels: readonly BrandLevel[], { id, name }: BrandNode, tagIndex: number) {
  const next = chosenOf(levels).length;
  return levels.map((one, at) => (at === next ? { ...one, id, name, tagIndex } : one));
}

/** Takes the last choice back. */
export function stepBack(levels: readonly BrandLevel[]) {
  const last = chosenOf(levels).length - 1;
  return levels.map((one, at) => (at >= last ? noBrand[at] : one));
}

export const nameOf = ({ name, inputName }: BrandLevel) => name || inputName;

export type SalePhoto = 'headPicture' | 'bodyPicture' | 'mileagePicture';
type SaleForm = {
  carType?: number | string;
  brand: readonly BrandLevel[];
  licensingTime: string;
  mileage: string;
  photos: Partial<Record<SalePhoto, string>>;
};

/** The record of a truck for sale, or the text that tells what is missing; the platform checks the rest. */
export function consignmentOf({ carType, brand, licensingTime, mileage, photos }: SaleForm) {
  const { headPicture, bodyPicture, mileagePicture } = photos;
  if (!licensingTime) return '请填写上牌时间';
  if (!headPicture) return '请上传车头照';
  if (!bodyPicture) return '请上传车身照';
  if (!mileagePicture) return '请上传里程照';
  const chosen = brand.filter(({ id }) => id !== 0);
  const deepest = chosen.at(-1);
  const [brandName, seriesName, yearName] = brand.map(nameOf);
  return {
    carType,
    ...(deepest && { brandModelId: deepest.id, modelName: deepest.name }),
    modelDepth: chosen.length,
    brandName,
    seriesName,
    yearName,
    licensingTime,
    mileage,
    headPicture,
    bodyPicture,
    mileagePicture,
  };
}
