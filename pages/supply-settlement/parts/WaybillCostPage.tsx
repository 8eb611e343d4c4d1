import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { lists } from '@/app/api/tables/lists';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { EnterpriseGate, QVTabs } from '@/common';

import type { CostFilter } from '../apiTypes';
import { type CompanyRole, stateTabs, toCompanyParams, type WaybillCost } from '../settlements';

import { emptyFilter, SettlementList } from './SettlementList';

type Totals = { totalFreightMoney?: number | string; totalService?: number | string };
type CostList<StateField extends string> = {
  list: ListSource<WaybillCost, CostFilter<StateField>>;
  stateField: StateField;
};
/** A list of costs, the field that says whether a waybill is settled, and the title and value of the total. */
export type CostListProps = (CostList<'freightState'> | CostList<'serviceState'>) & {
  totalTitle: string;
  totalOf: (data: Totals) => number | string | undefined;
};
export const freightListProps: CostListProps = {
  list: lists.supply.queryWaybillFreight,
  stateField: 'freightState',
  totalTitle: '总运费（元）',
  totalOf: ({ totalFreightMoney }) => totalFreightMoney,
};
export const serviceChargeListProps: CostListProps = {
  list: lists.supply.queryWaybillService,
  stateField: 'serviceState',
  totalTitle: '总服务费（元）',
  totalOf: ({ totalService }) => totalService,
};

/**
 * The filters of both lists only differ in the name of the state. The compiler can't know which list it is, so these
 * pages tell it that it is the one for freight.
 */
export type FreightFilter = CostFilter<'freightState'>;

type WaybillCostPageProps = CostListProps & {
  companyRole: CompanyRole;
  renderRow: (waybill: WaybillCost) => ReactNode;
  footer?: ReactNode;
};

/** The costs of all waybills of a publisher or carrier, settled or not. */
export const WaybillCostPage = observer(function WaybillCostPage({ companyRole, ...pageProps }: WaybillCostPageProps) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const [state, setState] = useState<number | ''>('');
  const [{ partyId, ...dates }, setFilter] = useState(emptyFilter);
  if (!enterpriseId) return <EnterpriseGate />;
  return (
    <View style={styles.page}>
      <QVTabs list={stateTabs} onChange={({ code }) => setState(code)} />
      <SettlementList<WaybillCost, Totals, FreightFilter>
        source={pageProps.list as ListSource<WaybillCost, FreightFilter>}
        params={{
          [pageProps.stateField as 'freightState']: state,
          ...dates,
          ...toCompanyParams(companyRole, enterpriseId, partyId),
        }}
        totalTitle={pageProps.totalTitle}
        totalOf={pageProps.totalOf}
        dateTitle="完成时间"
        partyTitle={companyRole === 'Publish' ? '承运方' : '托运方'}
        companyRole={companyRole}
        onFilter={setFilter}
        renderRow={pageProps.renderRow}
      />
      {pageProps.footer}
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 } });
