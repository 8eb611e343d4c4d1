import { StyleSheet, View } from 'react-native';

import { useNoSwipeBack } from '@/app/host';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { WideButton } from '@/common';

import { FreightCard } from './parts/FreightCard';
import { freights, WaybillCostPage } from './parts/WaybillCostPage';
import { useSide } from './settlements';

/** The freight of every waybill that a publisher owes, or that a carrier gets; publishers go on to pay. */
export function SupplySharingFreightDetailList({ route }: ScreenProps<'SupplySharingFreightDetailList'>) {
  const side = useSide(route.params.routerFrom);
  useNoSwipeBack();
  const settle = () => goTo('SupplySharingFreightSettle', { routerFrom: 'Publish' });
  return (
    <WaybillCostPage
      {...freights}
      side={side}
      renderRow={(waybill) => <FreightCard waybill={waybill} side={side} withTax />}
      footer={
        side === 'Publish' ? (
          <View style={styles.bar}>
            <WideButton text="去结算" onClick={settle} />
          </View>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(16), backgroundColor: Colors.fill1 },
});
