/*
 * Combines a header with policy counts, a filter bar and a paged list of policies. The filter hook
 * supplies both the bar and the request parameters, so a changed filter leads to a new list
 * request. The header's search action opens a separate page.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { useListSummary } from '@/common';

import type { PolicyCounts, PolicyRecord } from './apiTypes';
import { InsurancePolicyHeader } from './parts/InsurancePolicyHeader';
import { PolicyCard } from './parts/PolicyCard';
import { useInsuranceFilters } from './useInsuranceFilters';

/** Lists the insurance policies that were issued for the company's applications. */
export const FactoringInsurancePolicyList = observer(function FactoringInsurancePolicyList() {
  const applyRefId = String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
  // The two results belong together: listProps must be spread onto the list below, which is the
  // link through which counts reaches the header.
  const { summary: counts, listProps } = useListSummary<PolicyCounts>();
  // These parameters are spread after applyRefId in the list's request, so a key of the same name
  // would replace it.
  const { params, filterBar } = useInsuranceFilters(applyRefId, false);
  return (
    <View style={styles.page}>
      <InsurancePolicyHeader counts={counts} onSearch={() => goTo('FactoringInsurancePolicySearch')} />
      {filterBar}
      <FinanceRecordList {...lists.factoring.pagePolicy} params={{ applyRefId, ...params }} {...listProps}>
        {(policy: PolicyRecord) => <PolicyCard policy={policy} />}
      </FinanceRecordList>
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
