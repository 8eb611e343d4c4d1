/*
 * Loads the vehicle tags with a hook and shows its result, passed in as `marks`, as tiles that
 * toggle.
 */
import { api } from '@/app/api';
import { useServerData } from '@/common';

import type { Mark } from '../fleet';

import { ChoiceTiles } from './ChoiceTiles';

export const useMarks = () => useServerData(() => api.fleet.getFinderVO<Mark[] | null>({ parentCode: 'car_mark' }));

type MarkTilesProps = {
  marks: ReturnType<typeof useMarks>;
  /** Codes of the selected tags. */
  chosen: readonly string[];
  /**
   * Gets a new array; `chosen` is not modified. With a and b chosen, pressing b gives [a], and
   * pressing c gives [a, b, c].
   */
  onChange: (chosen: string[]) => unknown;
};

/** Tiles for selecting the tags of a vehicle. */
export const MarkTiles = ({ marks: { data, failed, reload }, chosen, onChange }: MarkTilesProps) => (
  <ChoiceTiles
    title="车辆标记"
    hint="（可多选）"
    options={data ?? []}
    isSelected={({ bizCode }) => chosen.includes(bizCode)}
    onPress={({ bizCode }) =>
      onChange(chosen.includes(bizCode) ? chosen.filter((item) => item !== bizCode) : [...chosen, bizCode])
    }
    onRetry={failed && !data ? reload : undefined}
  />
);
