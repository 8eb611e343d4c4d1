import { lists } from '@/app/api/tables/lists';
import { SelectPage } from '@/common';

/** Lets the user select the company that a contract belongs to. */
export const ContractCompanyList = () => (
  <SelectPage
    title="所属公司"
    {...lists.contract.listDepartmentEnableList}
    isPagination={false}
    paramsOf={() => ({})}
    keyProps="enterpriseId"
    event="company"
    renderRow={({ enterpriseName }) => enterpriseName}
  />
);
