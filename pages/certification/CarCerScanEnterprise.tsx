import { useState } from 'react';

import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { BottomSubmitBar } from '@/common';

import { CompanySearch } from './parts/CompanySearch';
import { useCompanies } from './useCompanies';

/** Lets a driver choose the company that will certify a vehicle. */
export function CarCerScanEnterprise({ route }: ScreenProps<'CarCerScanEnterprise'>) {
  const { carNo, carData } = route.params;
  const { companies, search, clear } = useCompanies();
  const [chosen, setChosen] = useState(() => {
    const { entName = '', enterpriseId = '' } = store.userStore.enterpriseInfo;
    return { entName, enterpriseId };
  });

  function type(entName: string) {
    setChosen((previous) => ({ ...previous, entName }));
    void search(entName);
  }
  function goOn() {
    const { entName: enterpriseName, enterpriseId } = chosen;
    if (!enterpriseName) return tip('入驻公司不能为空');
    goTo('Carcer', { enterpriseId, enterpriseName, carNo, carData });
  }

  return (
    <>
      <CompanySearch
        heading="请选择入驻企业"
        value={chosen.entName}
        onChange={type}
        onClear={() => type('')}
        companies={companies}
        onPick={(company) => {
          setChosen(company);
          clear();
        }}
      />
      <BottomSubmitBar title="+ 下一步" onSubmit={goOn} />
    </>
  );
}
