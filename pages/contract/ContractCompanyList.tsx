import { lists } from '@/app/api/tables/lists';
import { SelectPage } from '@/common';

type Company = { enterpriseId?: string; enterpriseName?: string };

/** Lets the user select the company that a contract belongs to. */
export const ContractCompanyList = () => (
  <SelectPage<Company>
    title="所属公司"
    {...lists.contract.listDepartmentEnableList}
    isPagination={false}
    paramsOf={() => ({})}
    keyProps="enterpriseId"
    event="company"
    renderRow={({ enterpriseName }) => enterpriseName}
  />
);
