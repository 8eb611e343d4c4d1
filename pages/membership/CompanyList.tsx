/*
 * Looks up the loader that belongs to the role and hands it to the shared search page. The chosen
 * company travels back as an event, not as a route parameter.
 */
import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { createSuccessReply, type ServerReply } from '@/app/request';
import { type Enterprise, roleTypes } from '@/app/stores';
import { listFrom } from '@/common';

import { EnterpriseSearch } from './parts/EnterpriseSearch';

const emptyReply: ServerReply<Enterprise[]> = createSuccessReply([]);

function selectEnterprise(enterprise: Enterprise) {
  sendDeviceEvent('custEnt', enterprise);
  goBack();
}

/** Lists the companies that the user can act for in the selected role. */
export function CompanyList({ route }: ScreenProps<'CompanyList'>) {
  const { loadEnterprises } = roleTypes[route.params.role];
  // A role without a loader gets a successful empty reply, so the page shows its empty text, not
  // an error.
  const loadByName = async (entName: string) => (loadEnterprises ? listFrom(loadEnterprises)(entName) : emptyReply);
  return <EnterpriseSearch loadByName={loadByName} emptyText="暂无可选择的公司" onSelect={selectEnterprise} />;
}
