import { lists } from '@/app/api/tables/lists';
import { PickPage } from '@/common';

type Company = { enterpriseId?: string; enterpriseName?: string };

/** Selects the company to which a contract belongs. */
export const ContractCompanyList = () => (
  <PickPage<Company>
    title="所属公司"
    {...lists.contract.listDepartmentEnableList}
    isPagination={false}
    paramsOf={() => ({})}
    keyProps="enterpriseId"
    event="company"
    renderRow={({ enterpriseName }) => enterpriseName}
  />
);
