/*
 * Shows service fees with a running total of the selected waybills. `WaybillSelectionPage` owns
 * the selection and calls `renderFooter` with it, so the count and the sum are derived on each
 * render and need no state here. The role is fixed to `Publish`, and the route is not read.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text } from '@/common';

import { FilteredServiceCharges } from './parts/FilteredServiceCharges';
import { ServiceChargeCard } from './parts/ServiceChargeCard';
import { serviceChargeListProps } from './parts/WaybillCostPage';
import { WaybillSelectionPage } from './parts/WaybillSelectionPage';
import type { WaybillCost } from './settlements';

/**
 * A missing or non-numeric fee counts as 0, because a single NaN would spoil the whole sum. Fees
 * of '12.5', undefined and '3' add up to 12.5 + 0 + 3 = 15.5, which `calculatJD` then receives. An
 * empty selection passes it 0.
 */
const sumServiceFees = (selectedWaybills: WaybillCost[]) =>
  _.calculatJD(selectedWaybills.reduce((sum, { serviceMoney }) => sum + (Number(serviceMoney) || 0), 0));

/**
 * The service fees that a publisher still owes. The platform collects them itself, so there is no button to pay them.
 */
export const SupplySharingServiceChargeSettle = () => (
  <WaybillSelectionPage
    {...serviceChargeListProps}
    companyRole="Publish"
    renderFilter={(filterProps) => <FilteredServiceCharges {...filterProps} />}
    renderCard={(waybill) => <ServiceChargeCard waybill={waybill} />}
    renderFooter={(selectedWaybills) => (
      <Text style={styles.text}>
        {`已选${selectedWaybills.length}单，服务费：`}
        <Text style={styles.sum}>{`¥${sumServiceFees(selectedWaybills)}`}</Text>
      </Text>
    )}
  />
);

const styles = StyleSheet.create({
  text: { fontSize: px2dp(28), color: Colors.text5 },
  sum: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.danger4 },
});
