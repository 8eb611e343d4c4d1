/*
 * Requests the company's policies with isExpire set to 1 and gives each card a renewal button. The
 * button opens the application form with the old policy attached, so that the renewal can start
 * from its details.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { QVHeader } from '@/common';

import type { PolicyRecord } from './apiTypes';
import { PolicyCard } from './parts/PolicyCard';

/** Lists vehicles whose insurance expires soon, each with a button to renew it. */
export const FactoringExpiringVehicleList = observer(function FactoringExpiringVehicleList() {
  // The fallback comes before the conversion, because String(undefined) would send the text
  // "undefined" as the company's id.
  const entId = String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
  // The form gets the policy itself, plus its vehicleNo under the name vin. The type 'expireAdd'
  // marks the request as a renewal.
  const openRenewalForm = (policy: PolicyRecord) => {
    const params = { expireItem: policy, vin: policy.vehicleNo, entId };
    goTo('FactoringApply', { queryParams: { type: 'expireAdd', deleteApplyNo: true, params } });
  };
  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <QVHeader title="到期车辆" />
      <FinanceRecordList
        {...lists.factoring.pagePolicy}
        params={{ applyRefId: entId, insuranceEnterpriseId: '', isExpire: 1 }}
      >
        {(policy) => <PolicyCard policy={policy} action={{ text: '去续保', onClick: () => openRenewalForm(policy) }} />}
      </FinanceRecordList>
    </View>
  );
});
