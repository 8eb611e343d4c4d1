import { useState } from 'react';

import type { InstalmentOption } from './applications';

type LoanForm = { quota: string; typedAmount?: string; option?: InstalmentOption };

/**
 * The amount and instalments that the user selects. They are reset when the available credit changes, because the typed
 * amount may exceed it.
 */
export function useLoanForm(quota: string) {
  const [storedForm, setStoredForm] = useState<LoanForm>({ quota });
  const form: LoanForm = storedForm.quota === quota ? storedForm : { quota };
  const amount = form.typedAmount ?? quota;
  return {
    amount,
    option: form.option,
    changeAmount: (typedAmount: string) =>
      setStoredForm({ ...form, typedAmount, option: typedAmount === amount ? form.option : undefined }),
    setOption: (option?: InstalmentOption) => setStoredForm({ ...form, option }),
  };
}
