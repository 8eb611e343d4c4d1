import { px2dp } from '@/app/theme';

/** The vehicle count and tonnage for a route, a place or a kind of goods. */
export type RankingRow = {
  startAddress?: string;
  endAddress?: string;
  goodsTypeName?: string;
  cyWaybillNum?: number;
  weight?: number;
};
export type RankingColumn = { name: string; field: keyof RankingRow; width: number };

const column = (name: string, field: keyof RankingRow, width: number): RankingColumn => ({
  name,
  field,
  width: px2dp(width),
});
const figures = [column('车数', 'cyWaybillNum', 140), column('货量(吨)', 'weight', 200)];

/** The rankings that the user can choose from. */
export const rankings = [
  {
    groupType: 1,
    name: '默认排名',
    columns: [
      column('装货地', 'startAddress', 200),
      column('卸货地', 'endAddress', 200),
      column('货物', 'goodsTypeName', 200),
      ...figures,
    ],
  },
  { groupType: 2, name: '按装货地分类', columns: [column('装货地', 'startAddress', 300), ...figures] },
  { groupType: 3, name: '按卸货地分类', columns: [column('卸货地', 'endAddress', 300), ...figures] },
  { groupType: 4, name: '按货物分类', columns: [column('货物', 'goodsTypeName', 300), ...figures] },
];

/** The columns of the complete ranking, which have to leave room for large figures. */
export const wholeRanking = [
  column('装货地', 'startAddress', 200),
  column('卸货地', 'endAddress', 200),
  column('货物', 'goodsTypeName', 140),
  column('车数', 'cyWaybillNum', 80),
  column('货量(吨)', 'weight', 160),
];
