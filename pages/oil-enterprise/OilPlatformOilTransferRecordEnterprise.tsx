/*
 * Configures the shared record page for PetroChina allocations, with filters for card type, state
 * and purpose. Recalling goes through the rebate API, and a new allocation opens as a batch
 * because no card is passed.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { closeOlderAndOpen, goTo } from '@/app/navigation';
import { AllocationRecordPage, allocationStateSection, cardTypeSection } from '@/business/oil';

import { loadPurposes } from './petroChinaCards';

/**
 * Turns purposes into filter options that show the name and send the id. A failure gives
 * undefined, while a success without data gives an empty list, so the two stay distinguishable.
 */
async function loadPurposeOptions() {
  const reply = await loadPurposes();
  if (!reply.success) return undefined;
  return (reply.data ?? []).map(({ purposeName, distributionPurposeId }) => ({
    name: purposeName,
    val: distributionPurposeId,
  }));
}

/** The company's allocations from its PetroChina account to its sub-cards. */
export const OilPlatformOilTransferRecordEnterprise = () => (
  <AllocationRecordPage
    {...lists.fuel.distributionManage}
    searchPlaceholder="搜索司机姓名/手机号/车牌号/卡号"
    sections={{
      cardType: cardTypeSection,
      state: allocationStateSection,
      distributionPurposeIdList: {
        title: '拨油用途',
        multiple: true,
        startsCollapsed: true,
        options: loadPurposeOptions,
      },
    }}
    recall={(fields) => api.rebate.distributionBack(fields)}
    openAllocationForm={() =>
      closeOlderAndOpen('OilPlatformOilTransfer', {
        routeFrom: 'OilPlatformOilTransferRecordEnterprise',
        oilType: 'more',
      })
    }
    openRecord={(record) => goTo('OilPlatformOilTransferRecordEnterpriseDetail', record)}
  />
);
