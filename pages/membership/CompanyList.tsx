import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { type ServerReply, successReply } from '@/app/request';
import { roleTypes } from '@/app/stores';
import type { Enterprise } from '@/business/enterprise/EnterpriseRow';
import { toListReply } from '@/common';

import { EnterpriseSearch } from './parts/EnterpriseSearch';

const none: ServerReply<Enterprise[]> = successReply([]);

function choose(enterprise: Enterprise) {
  sendDeviceEvent('custEnt', enterprise);
  goBack();
}

/** Lists the companies that the user can act for in the chosen role. */
export function CompanyList({ route }: ScreenProps<'CompanyList'>) {
  const { loadEnterprises } = roleTypes[route.params.role];
  const find = async (entName: string) =>
    loadEnterprises ? toListReply(loadEnterprises(entName) as Promise<ServerReply<Enterprise[]>>) : none;
  return <EnterpriseSearch find={find} nothing="暂无可选择的公司" onChoose={choose} />;
}
