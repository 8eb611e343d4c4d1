/*
 * Loads the vehicle tags and offers them as tiles for multiple selection. The selection belongs to
 * the caller, and the retry appears only if loading failed without leaving any data.
 */
import { api } from '@/app/api';
import { useServerData } from '@/common';

import { OptionTilesCard } from './OptionTilesCard';

export const useVehicleTags = () => useServerData(api.fleet.getFinderVO, { parentCode: 'car_mark' });

type VehicleTagTilesProps = {
  tagsResult: ReturnType<typeof useVehicleTags>;
  /** Codes of the selected tags. */
  selectedCodes: readonly string[];
  /**
   * Receives the whole new selection: with A and C selected, pressing C gives `['A']`, and
   * pressing B gives `['A', 'C', 'B']`.
   */
  onChange: (selectedCodes: string[]) => unknown;
};

/** Tiles for selecting the tags of a vehicle. */
export const VehicleTagTiles = ({
  tagsResult: { data, failed, reload },
  selectedCodes,
  onChange,
}: VehicleTagTilesProps) => (
  <OptionTilesCard
    title="车辆标记"
    hint="（可多选）"
    options={data ?? []}
    isSelected={({ bizCode }) => selectedCodes.includes(bizCode)}
    onPress={({ bizCode }) =>
      onChange(
        selectedCodes.includes(bizCode)
          ? selectedCodes.filter((code) => code !== bizCode)
          : [...selectedCodes, bizCode],
      )
    }
    onRetry={failed && !data ? reload : undefined}
  />
);
