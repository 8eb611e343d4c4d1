/*
 * Renders a form row for a driver that the parent holds. The name comes straight from the `driver`
 * prop, while the balance comes from a second record that is looked up by name within the current
 * company. A tap hands the present choice to the picker, or an empty object if there is none.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { FormSelect, Text } from '@/common';

import { loadDrivers, type RealUser } from '../platformStationCards';
import { useUpdatedRecord } from '../useUpdatedRecord';

/**
 * Shows the selected driver and their balance. A tap opens the driver picker, which sends the event "selectedDriver".
 */
export const DriverField = observer(function DriverField({ label, driver }: { label: ReactNode; driver?: RealUser }) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  // Names can repeat, so `custId` is passed along to tell drivers apart. Until a record with a
  // balance is there, the row shows "--" instead of an amount; a balance of 0 still shows as 0.
  const updatedDriver = useUpdatedRecord(
    driver,
    ({ userName = '' }) => loadDrivers(userName, enterpriseId),
    ({ custId }) => custId,
  );
  return (
    <FormSelect
      label={label}
      required
      placeholder="请选择司机"
      onPress={() => goTo('ChargeDriverQvyz', { sDriverList: driver ?? {} })}
      renderValue={
        driver?.userName
          ? () => (
              <View style={styles.value}>
                <Text style={styles.name}>{driver.userName}</Text>
                <Text style={styles.text}>{`账户余额: ¥${updatedDriver?.ownerBalance ?? '--'}`}</Text>
              </View>
            )
          : undefined
      }
      style={styles.row}
    />
  );
});

const styles = StyleSheet.create({
  row: { height: px2dp(120) },
  value: { alignItems: 'flex-end' },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  text: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
