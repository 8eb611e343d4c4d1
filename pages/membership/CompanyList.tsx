import { goBack, sendEvent } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { AsyncStorage, cache } from '@/app/storage';
import { isRoleType, roleTypes } from '@/app/stores';
import { listed } from '@/common';
import type { Enterprise } from '@/common/enterprise/EnterpriseRow';

import { EnterpriseSearch } from './parts/EnterpriseSearch';

const none: ServerReply<Enterprise[]> = { success: true, code: 200, msg: '', data: [] };

async function find(entName: string) {
  const role = String(await AsyncStorage.getItem<string>(cache.ROLE));
  const asked = isRoleType(role) ? roleTypes[role].enterprises?.(entName) : undefined;
  return asked ? listed(asked as Promise<ServerReply<Enterprise[]>>) : none;
}

function choose(enterprise: Enterprise) {
  sendEvent('custEnt', enterprise);
  goBack();
}

/** The enterprises in which the user may act in the chosen role. */
export const CompanyList = () => <EnterpriseSearch find={find} nothing="暂无可选择的公司" onChoose={choose} />;
