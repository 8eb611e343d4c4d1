import { useState } from 'react';

import type { InstalmentOption } from './apiTypes';

type LoanForm = { availableCredit: string; typedAmount?: string; instalmentOption?: InstalmentOption };

/**
 * The amount and instalments that the user selects. They are reset when the available credit changes, because the typed
 * amount may exceed it.
 */
export function useLoanForm(availableCredit: string) {
  const [storedForm, setStoredForm] = useState<LoanForm>({ availableCredit });
  const form: LoanForm = storedForm.availableCredit === availableCredit ? storedForm : { availableCredit };
  const amount = form.typedAmount ?? availableCredit;
  return {
    amount,
    instalmentOption: form.instalmentOption,
    changeAmount: (typedAmount: string) =>
      setStoredForm({
        ...form,
        typedAmount,
        instalmentOption: typedAmount === amount ? form.instalmentOption : undefined,
      }),
    setInstalmentOption: (instalmentOption?: InstalmentOption) => setStoredForm({ ...form, instalmentOption }),
  };
}
