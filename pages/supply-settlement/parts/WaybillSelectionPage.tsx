import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Check, EnterpriseGate, type ListHandle, Text, Touchable } from '@/common';
import { removeDuplicates } from '@/common/lists/removeDuplicates';

import { type CompanyRole, toCompanyParams, type WaybillCost } from '../settlements';

import { emptyFilter, type ListFilterProps, SettlementList } from './SettlementList';
import type { CostListProps, FreightFilter } from './WaybillCostPage';

type WaybillSelectionPageProps = CostListProps & {
  companyRole: CompanyRole;
  /** Renders the page's own filter around the list. */
  renderFilter?: (filterProps: ListFilterProps) => ReactNode;
  renderCard: (waybill: WaybillCost) => ReactNode;
  /** Renders the footer for the selected waybills, such as a button to pay for them. */
  renderFooter: (selectedWaybills: WaybillCost[]) => ReactNode;
};
const unpaidState = 1;

/**
 * The waybills of a publisher or carrier that still have to be paid. The user selects them one by one or all at once.
 */
export const WaybillSelectionPage = observer(function WaybillSelectionPage({
  companyRole,
  ...pageProps
}: WaybillSelectionPageProps) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const listRef = useRef<ListHandle<WaybillCost>>(null);
  const [{ partyId, ...dates }, setFilter] = useState(emptyFilter);
  const [loadedWaybills, setLoadedWaybills] = useState<WaybillCost[]>([]);
  const getListRows = () => listRef.current?.state.dataSource ?? [];
  const [selectedIds, setSelectedIds] = useState<string[]>([]);
  // Only waybills in the list can be paid. If a selected waybill is no longer in the list, it must not be paid without
  // the user seeing it.
  const selectedWaybills = loadedWaybills.filter(({ waybillId }) => selectedIds.includes(waybillId));
  const isAllSelected = loadedWaybills.length > 0 && selectedWaybills.length === loadedWaybills.length;
  const createSelectHandler = (id: string) => (isSelected: boolean) =>
    setSelectedIds((previous) => (isSelected ? [...previous, id] : previous.filter((selectedId) => selectedId !== id)));
  // Don't use `loadedWaybills`: while the rows of a new filter are loading, it still contains the previous ones, which
  // are no longer visible.
  const setAllSelected = (isSelected: boolean) =>
    setSelectedIds(isSelected ? getListRows().map(({ waybillId }) => waybillId) : []);

  if (!enterpriseId) return <EnterpriseGate />;
  return (
    <View style={styles.page}>
      <SettlementList
        ref={listRef}
        source={{ ...(pageProps.list as ListSource<WaybillCost, FreightFilter>), waitForAllRows: true }}
        params={{
          [pageProps.stateField as 'freightState']: unpaidState,
          ...dates,
          ...toCompanyParams(companyRole, enterpriseId, partyId),
        }}
        totalTitle={pageProps.totalTitle}
        totalOf={pageProps.totalOf}
        dateTitle="完成时间"
        partyTitle="承运方"
        companyRole={companyRole}
        renderFilter={pageProps.renderFilter}
        onFilter={(filter) => {
          setSelectedIds([]);
          setFilter(filter);
        }}
        onRefresh={() => setSelectedIds([])}
        onLoadEnd={() => setLoadedWaybills(removeDuplicates(getListRows(), ({ waybillId }) => waybillId))}
        renderRow={(waybill) => {
          const isSelected = selectedIds.includes(waybill.waybillId);
          const onSelect = createSelectHandler(waybill.waybillId);
          return (
            <Touchable onPress={() => onSelect(!isSelected)} style={styles.row}>
              <Check checked={isSelected} onCheck={onSelect} />
              <View style={styles.card}>{pageProps.renderCard(waybill)}</View>
            </Touchable>
          );
        }}
      />
      <View style={styles.bar}>
        <Check label="全选" checked={isAllSelected} onCheck={setAllSelected} />
        <Text onPress={() => setAllSelected(!isAllSelected)} style={styles.selectAllText}>
          全选
        </Text>
        {pageProps.renderFooter(selectedWaybills)}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: px2dp(24) },
  card: { flex: 1, marginLeft: -px2dp(20) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: px2dp(120),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  selectAllText: { flex: 1, marginLeft: px2dp(12), fontSize: px2dp(28), color: Colors.text5 },
});
