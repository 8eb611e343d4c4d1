import { FilterCheck, QVFilter } from '@/common';

import { filterGroups, type FilterParam, type ParamOption, type VehicleFilterSelection } from '../serverFilter';

type ServerMyCarFilterProps = {
  isFilterShow: boolean;
  selection: VehicleFilterSelection;
  onSelect: (param: FilterParam, option: ParamOption) => unknown;
  onClose: () => unknown;
  submit: () => unknown;
  reset: () => unknown;
};

/** The filter for the monitored vehicles. The user selects one option per group and applies them with "确定". */
export const ServerMyCarFilter = ({
  isFilterShow,
  selection,
  onSelect,
  onClose,
  ...actions
}: ServerMyCarFilterProps) => (
  <QVFilter visible={isFilterShow} changeVisible={onClose} submit={actions.submit} reset={actions.reset}>
    {filterGroups.map(({ title, param, options }) => (
      <FilterCheck
        key={param}
        title={title}
        list={options.map((option) => ({ ...option, isClick: option.val === selection[param]?.val }))}
        onChange={(_, list) => {
          const selectedIndex = (list as (ParamOption & { isClick?: boolean })[]).findIndex(({ isClick }) => isClick);
          // A second tap on the selected option keeps it selected.
          if (selectedIndex >= 0) onSelect(param, options[selectedIndex]);
        }}
      />
    ))}
  </QVFilter>
);
