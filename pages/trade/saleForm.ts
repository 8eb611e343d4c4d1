import type { TruckForSale } from './apiTypes';

/** A brand, a series of a brand, or a model year of a series. */
export type BrandNode = { id: number | string; name: string; logo?: string | null; children?: BrandNode[] | null };

/** A brand, series or year, either selected from the tree (`id`, `name`) or typed by the user (`inputName`). */
export type BrandLevel = {
  /** 0 if nothing is selected. */
  id: number | string;
  name: string;
  inputName: string;
  /** The index of the selected node among its siblings. */
  tagIndex: number;
  defaultName: string;
  title: string;
};

const createLevel = (defaultName: string, title: string): BrandLevel => ({
  id: 0,
  name: '',
  inputName: '',
  tagIndex: 0,
  defaultName,
  title,
});
export const emptyBrandLevels: readonly BrandLevel[] = [
  createLevel('选择品牌', '车辆品牌'),
  createLevel('选择车系', '车辆系列'),
  createLevel('选择年款', '车辆年款'),
];

export const getSelectedLevels = (levels: readonly BrandLevel[]) => levels.filter(({ name }) => name);

/** Returns the nodes that can be selected next. A model year has none. */
export const getNextNodes = (tree: readonly BrandNode[], levels: readonly BrandLevel[]) =>
  getSelectedLevels(levels).reduce<readonly BrandNode[]>(
    (nodes, { tagIndex }) => nodes[tagIndex]?.children ?? [],
    tree,
  );

export function selectNode(levels: readonly BrandLevel[], { id, name }: BrandNode, tagIndex: number) {
  const nextIndex = getSelectedLevels(levels).length;
  return levels.map((level, index) => (index === nextIndex ? { ...level, id, name, tagIndex } : level));
}

/** Undoes the last selection. */
export function stepBack(levels: readonly BrandLevel[]) {
  const lastIndex = getSelectedLevels(levels).length - 1;
  return levels.map((level, index) => (index >= lastIndex ? emptyBrandLevels[index] : level));
}

export const nameOf = ({ name, inputName }: BrandLevel) => name || inputName;

export type SalePhotoKey = 'headPicture' | 'bodyPicture' | 'mileagePicture';
type SaleForm = {
  carType?: number | string;
  brand: readonly BrandLevel[];
  licensingTime: string;
  mileage: string;
  photos: Partial<Record<SalePhotoKey, string>>;
};

/** Returns the record of a truck for sale, or the message for the first missing field. The platform checks the rest. */
export function toSaleRequestOrError({
  carType,
  brand,
  licensingTime,
  mileage,
  photos,
}: SaleForm): TruckForSale | string {
  const { headPicture, bodyPicture, mileagePicture } = photos;
  if (!licensingTime) return '请填写上牌时间';
  if (!headPicture) return '请上传车头照';
  if (!bodyPicture) return '请上传车身照';
  if (!mileagePicture) return '请上传里程照';
  const selectedLevels = brand.filter(({ id }) => id !== 0);
  const lastLevel = selectedLevels.at(-1);
  const [brandName, seriesName, yearName] = brand.map(nameOf);
  return {
    carType,
    ...(lastLevel && ({ brandModelId: lastLevel.id, modelName: lastLevel.name } satisfies Partial<TruckForSale>)),
    modelDepth: selectedLevels.length,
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
