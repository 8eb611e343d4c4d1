import { api } from '@/app/api';
import { useServerData } from '@/common';

import type { Mark } from '../fleet';

import { ChoiceTiles } from './ChoiceTiles';

export const useMarks = () => useServerData(() => api.fleet.getFinderVO<Mark[] | null>({ parentCode: 'car_mark' }));

type MarkTilesProps = {
  marks: ReturnType<typeof useMarks>;
  /** Codes of the selected marks. */
  chosen: readonly string[];
  onChange: (chosen: string[]) => unknown;
};

/** Tiles that switch each mark of a vehicle on or off. */
export const MarkTiles = ({ marks: { data, failed, run }, chosen, onChange }: MarkTilesProps) => (
  <ChoiceTiles
    title="车辆标记"
    hint="（可多选）"
    options={data ?? []}
    isChosen={({ bizCode }) => chosen.includes(bizCode)}
    onTap={({ bizCode }) =>
      onChange(chosen.includes(bizCode) ? chosen.filter((other) => other !== bizCode) : [...chosen, bizCode])
    }
    onRetry={failed && !data ? run : undefined}
  />
);
