import { useState } from 'react';

import type { InstalmentOption } from './apiTypes';

type LoanForm = {
  availableCredit: string;
  /** Undefined as long as the user has neither typed an amount nor selected instalments: the whole credit is offered. */
  selectedAmount?: string;
  instalmentOption?: InstalmentOption;
};

/**
 * The amount and instalments of a loan. When the available credit changes, for example after a repayment, it must not
 * replace what the user has selected, unless it no longer covers that amount.
 */
export function useLoanForm(availableCredit: string) {
  const [form, setForm] = useState<LoanForm>({ availableCredit });
  const { selectedAmount, instalmentOption } = form;
  const amount = selectedAmount ?? availableCredit;
  if (form.availableCredit !== availableCredit) {
    const isCovered = selectedAmount !== undefined && Number(selectedAmount) <= Number(availableCredit);
    setForm(isCovered ? { ...form, availableCredit } : { availableCredit });
  }
  return {
    amount,
    instalmentOption,
    changeAmount: (typedAmount: string) =>
      setForm({
        availableCredit,
        selectedAmount: typedAmount,
        instalmentOption: typedAmount === amount ? instalmentOption : undefined,
      }),
    resetAmount: () => setForm({ availableCredit }),
    /** `isUserChoice` is false for the option that is selected by default. */
    setInstalmentOption: (option?: InstalmentOption, isUserChoice = false) =>
      setForm({
        availableCredit,
        selectedAmount: isUserChoice ? amount : selectedAmount,
        instalmentOption: option,
      }),
  };
}
