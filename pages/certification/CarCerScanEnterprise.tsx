/*
 * Asks for a company name, suggests matching companies, and opens the document form with the
 * choice. The input starts with the company in the user store; typing searches, and selecting a
 * suggestion replaces both name and id.
 */
import { useState } from 'react';

import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { BottomSubmitBar } from '@/common';

import { CompanySearch } from './parts/CompanySearch';
import { useCompanySearch } from './useCompanySearch';

/** Lets a driver choose the company that will certify a vehicle. */
export function CarCerScanEnterprise({ route }: ScreenProps<'CarCerScanEnterprise'>) {
  const { carNo, carData } = route.params;
  const { companies, search, clearResults } = useCompanySearch();
  // The initialiser runs only on the first render, so later changes in the store do not overwrite
  // what the user has typed.
  const [companyInput, setCompanyInput] = useState(() => {
    const { entName = '', enterpriseId = '' } = store.userStore.enterpriseInfo;
    return { entName, enterpriseId };
  });

  // The clear button also comes here, with an empty name, so `search` must cope with empty text.
  function handleNameChange(entName: string) {
    setCompanyInput((previous) => ({ ...previous, entName }));
    void search(entName);
  }
  function openDocumentForm() {
    const { entName: enterpriseName, enterpriseId } = companyInput;
    if (!enterpriseName) return tip('入驻公司不能为空');
    goTo('Carcer', { enterpriseId, enterpriseName, carNo, carData });
  }

  return (
    <>
      <CompanySearch
        heading="请选择入驻企业"
        value={companyInput.entName}
        onChange={handleNameChange}
        onClear={() => handleNameChange('')}
        companies={companies}
        onSelect={(company) => {
          // Sets the state directly instead of calling `handleNameChange`, which would start
          // another search and bring the suggestions back.
          setCompanyInput(company);
          clearResults();
        }}
      />
      <BottomSubmitBar title="+ 下一步" onSubmit={openDocumentForm} />
    </>
  );
}
