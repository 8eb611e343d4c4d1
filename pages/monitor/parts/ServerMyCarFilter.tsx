import { FilterCheck, QVFilter } from '@/common';

import { type Choice, type Choices, groups, type ServerParam } from '../serverFilter';

type ServerMyCarFilterProps = {
  isFilterShow: boolean;
  ticked: Choices;
  onTick: (param: ServerParam, choice: Choice) => unknown;
  onClose: () => unknown;
  submit: () => unknown;
  reset: () => unknown;
};

/** The filter for the monitored vehicles. The user selects one option per group and applies them with "确定". */
export const ServerMyCarFilter = ({ isFilterShow, ticked, onTick, onClose, ...keys }: ServerMyCarFilterProps) => (
  <QVFilter visible={isFilterShow} changeVisible={onClose} submit={keys.submit} reset={keys.reset}>
    {groups.map(({ title, param, options }) => (
      <FilterCheck
        key={param}
        title={title}
        list={options.map((option) => ({ ...option, isClick: option.val === ticked[param]?.val }))}
        onChange={(_, list) => {
          const chosen = (list as (Choice & { isClick?: boolean })[]).findIndex(({ isClick }) => isClick);
          // A second tap on the selected option keeps it selected.
          if (chosen >= 0) onTick(param, options[chosen]);
        }}
      />
    ))}
  </QVFilter>
);
