import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text } from '@/common';

import { FilteredServiceCharges } from './parts/FilteredServiceCharges';
import { MarkedWaybillsPage } from './parts/MarkedWaybillsPage';
import { ServiceChargeCard } from './parts/ServiceChargeCard';
import { serviceCharges } from './parts/WaybillCostPage';
import type { WaybillCost } from './settlements';

const sumOf = (marked: WaybillCost[]) =>
  _.calculatJD(marked.reduce((sum, { serviceMoney }) => sum + (Number(serviceMoney) || 0), 0));

/**
 * The service fees that a publisher still owes. The platform collects them itself, so there is no button to pay them.
 */
export const SupplySharingServiceChargeSettle = () => (
  <MarkedWaybillsPage
    {...serviceCharges}
    side="Publish"
    renderFrame={(frame) => <FilteredServiceCharges {...frame} />}
    renderCard={(waybill) => <ServiceChargeCard waybill={waybill} />}
    renderFoot={(marked) => (
      <Text style={styles.text}>
        {`已选${marked.length}单，服务费：`}
        <Text style={styles.sum}>{`¥${sumOf(marked)}`}</Text>
      </Text>
    )}
  />
);

const styles = StyleSheet.create({
  text: { fontSize: px2dp(28), color: Colors.text5 },
  sum: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.danger4 },
});
