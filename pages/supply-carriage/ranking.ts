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

const createColumn = (name: string, field: keyof RankingRow, width: number): RankingColumn => ({
  name,
  field,
  width: px2dp(width),
});
const countColumns = [createColumn('车数', 'cyWaybillNum', 140), createColumn('货量(吨)', 'weight', 200)];

/** The kinds of ranking that the user can select. */
export const rankingKinds = [
  {
    groupType: 1,
    name: '默认排名',
    columns: [
      createColumn('装货地', 'startAddress', 200),
      createColumn('卸货地', 'endAddress', 200),
      createColumn('货物', 'goodsTypeName', 200),
      ...countColumns,
    ],
  },
  { groupType: 2, name: '按装货地分类', columns: [createColumn('装货地', 'startAddress', 300), ...countColumns] },
  { groupType: 3, name: '按卸货地分类', columns: [createColumn('卸货地', 'endAddress', 300), ...countColumns] },
  { groupType: 4, name: '按货物分类', columns: [createColumn('货物', 'goodsTypeName', 300), ...countColumns] },
];

/** The columns of the complete ranking, which have to leave room for large numbers. */
export const fullRankingColumns = [
  createColumn('装货地', 'startAddress', 200),
  createColumn('卸货地', 'endAddress', 200),
  createColumn('货物', 'goodsTypeName', 140),
  createColumn('车数', 'cyWaybillNum', 80),
  createColumn('货量(吨)', 'weight', 160),
];
