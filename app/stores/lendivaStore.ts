import { observable } from 'mobx';

import type { Amount } from '../utils';

const emptyFields = {
  borrowMoney: undefined as Amount | undefined,
  period: undefined as Amount | undefined,
  lastLendivaApply: undefined as Record<string, unknown> | undefined,
  currentMonthBeRepayAmount: undefined as Amount | undefined,
};

/** Data that the pages for driver loans pass to each other. */
export const lendivaStore = observable(
  {
    ...emptyFields,
    clear: () => void Object.assign(lendivaStore, emptyFields),

    changeBorrowMoney(value?: Amount) {
      lendivaStore.borrowMoney = value;
    },
    /** Stores the id of the chosen instalment option, not a number of months. */
    changePeriod(value?: Amount) {
      lendivaStore.period = value;
    },
    changeLastLendivaApply(value?: Record<string, unknown>) {
      lendivaStore.lastLendivaApply = value;
    },
    changeCurrentMonthBeRepayAmount(value?: Amount) {
      lendivaStore.currentMonthBeRepayAmount = value;
    },
  },
  {},
  { deep: false },
);
