/** A truck in the mall. Both the lists and the truck's own page use this type. */
export type MallTruck = {
  id: string;
  categoryId?: string;
  name?: string;
  /** Plain text. */
  details?: string;
  /** HTML. */
  content?: string | null;
  picFileId?: string | null;
  /** In yuan. */
  originalPrice?: number | null;
  salesReal?: number;
  /** The id of the dealer. */
  allianceMemId?: string;
};

/** Formats a price in units of 10,000 yuan. Empty if there is no price. */
export const formatTenThousands = (price?: number | string | null) =>
  Number(price) ? (Number(price) / 10000).toFixed(2) : '';

type AlbumPicture = { id: string; picFileId: string };
export type PictureGroupRecord = { id: number | string; name: string; goodsSubgraphVOS?: AlbumPicture[] | null };
export type Album = {
  name?: string;
  details?: string;
  picFileId?: string | null;
  goodsSubgraphCateVOS?: PictureGroupRecord[] | null;
};

export type ParameterGroup = {
  name: string;
  apiGoddsCategoryParameterVOList?:
    // sic
    { name: string; goodsInfoParameterVOS?: { value: string }[] | null }[] | null;
};
