import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { closeOlderAndOpen, goTo, type ScreenProps } from '@/app/navigation';
import { AllocationRecordPage, allocationStates, cardKinds } from '@/business/oil';

import { accountType, isInternal } from './account';

/** The allocations from one of the two Shell accounts to its sub-cards. */
export function QvyhShellEntOilTransferRecord({ route }: ScreenProps<'QvyhShellEntOilTransferRecord'>) {
  const { cur } = route.params;
  return (
    <AllocationRecordPage
      {...lists.shell.distributionManage}
      search={isInternal(cur) ? '搜索司机姓名/手机号/车牌号' : '搜索司机姓名/手机号/车牌号/卡号'}
      sections={isInternal(cur) ? { state: allocationStates } : { cardType: cardKinds, state: allocationStates }}
      fixed={{ entAccountType: accountType(cur) }}
      recall={(recalled) => api.energy.distributionBack(recalled)}
      allocate={() =>
        closeOlderAndOpen('QvyhShellEntOilTransfer', {
          routeFrom: 'QvyhShellEntOilTransferRecord',
          oilType: 'more',
          cur,
        })
      }
      open={(record) => goTo('QvyhShellEntRecordDetail', record)}
    />
  );
}
