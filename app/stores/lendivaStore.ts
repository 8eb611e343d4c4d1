import { observable } from 'mobx';

import type { Amount } from '../utils';

/** The driver's last loan application. Its bank account is offered again for the next one. */
export type LastLoanApplication = { driverCardNo?: string; driverBankName?: string; driverOpenBankName?: string };

const emptyFields = {
  borrowMoney: undefined as Amount | undefined,
  period: undefined as string | undefined,
  lastLendivaApply: undefined as LastLoanApplication | undefined,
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
    changePeriod(value?: string) {
      lendivaStore.period = value;
    },
    changeLastLendivaApply(value?: LastLoanApplication) {
      lendivaStore.lastLendivaApply = value;
    },
    changeCurrentMonthBeRepayAmount(value?: Amount) {
      lendivaStore.currentMonthBeRepayAmount = value;
    },
  },
  {},
  { deep: false },
);
