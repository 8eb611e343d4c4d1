/*
 * Lists allocations on the shared record page, where they can also be recalled. `entAccountType`
 * is a fixed field, so the filters can't take the list to the other account. The internal account
 * has no card type filter, and its search hint doesn't mention card numbers.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { closeOlderAndOpen, goTo, type ScreenProps } from '@/app/navigation';
import { AllocationRecordPage, allocationStateSection, cardTypeSection } from '@/business/oil';

import { accountTypeOf, isInternalAccount } from './account';

/** The allocations from one of the two Shell accounts to its sub-cards. */
export function QvyhShellEntOilTransferRecord({ route }: ScreenProps<'QvyhShellEntOilTransferRecord'>) {
  // Also passed to a new allocation form, which therefore draws on the same account as this list.
  const { cur } = route.params;
  return (
    <AllocationRecordPage
      {...lists.shell.distributionManage}
      searchPlaceholder={isInternalAccount(cur) ? '搜索司机姓名/手机号/车牌号' : '搜索司机姓名/手机号/车牌号/卡号'}
      sections={
        isInternalAccount(cur)
          ? { state: allocationStateSection }
          : { cardType: cardTypeSection, state: allocationStateSection }
      }
      fixedFields={{ entAccountType: accountTypeOf(cur) }}
      recall={(fields) => api.energy.distributionBack(fields)}
      openAllocationForm={() =>
        closeOlderAndOpen('QvyhShellEntOilTransfer', {
          routeFrom: 'QvyhShellEntOilTransferRecord',
          oilType: 'more',
          cur,
        })
      }
      openRecord={(record) => goTo('QvyhShellEntRecordDetail', record)}
    />
  );
}
