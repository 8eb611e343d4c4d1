import { observable } from 'mobx';

type Amount = number | string | undefined;

/** What the driver-loan screens hand each other. */
export const lendivaStore = observable(
  {
    borrowMoney: undefined as Amount,
    period: undefined as Amount,
    lastLendivaApply: undefined as Record<string, unknown> | undefined,
    currentMonthBeRepayAmount: undefined as Amount,

    changeBorrowMoney(value?: Amount) {
      lendivaStore.borrowMoney = value;
    },
    /** Keeps the id of the chosen instalment option, not a number of months. */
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
