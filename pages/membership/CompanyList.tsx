import { goBack, type ScreenProps, sendEvent } from '@/app/navigation';
import { answered, type ServerReply } from '@/app/request';
import { roleTypes } from '@/app/stores';
import type { Enterprise } from '@/business/enterprise/EnterpriseRow';
import { listed } from '@/common';

import { EnterpriseSearch } from './parts/EnterpriseSearch';

const none: ServerReply<Enterprise[]> = answered([]);

function choose(enterprise: Enterprise) {
  sendEvent('custEnt', enterprise);
  goBack();
}

/** The enterprises in which the user may act in the chosen role. */
export function CompanyList({ route }: ScreenProps<'CompanyList'>) {
  const { enterprises } = roleTypes[route.params.role];
  const find = async (entName: string) =>
    enterprises ? listed(enterprises(entName) as Promise<ServerReply<Enterprise[]>>) : none;
  return <EnterpriseSearch find={find} nothing="暂无可选择的公司" onChoose={choose} />;
}
