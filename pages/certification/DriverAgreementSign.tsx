import { useState } from 'react';

import { goTo } from '@/app/navigation';

import type { Company } from './apiTypes';
import { CompanySearch } from './parts/CompanySearch';
import { useCompanySearch } from './useCompanySearch';

/** Lets a driver choose a logistics company to sign a confidentiality agreement with. */
export function DriverAgreementSign() {
  const { companies, search, clearResults } = useCompanySearch();
  const [text, setText] = useState('');

  function handleTextChange(newText: string) {
    setText(newText);
    // An empty string or a zero can't be a company name. The previous results stay visible.
    if (Number(newText) <= 0) return;
    void search(newText);
  }
  function clearSearch() {
    setText('');
    clearResults();
  }
  function openAgreement(company: Company) {
    clearSearch();
    goTo('ContractDetail', { routerFrom: 'DriverMain', data: company, contractStatus: 1 });
  }
  return (
    <CompanySearch
      heading="请选择您要签署的物流公司"
      value={text}
      onChange={handleTextChange}
      onClear={clearSearch}
      companies={companies}
      onSelect={openAgreement}
    />
  );
}
