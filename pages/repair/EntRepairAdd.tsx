import { View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, QVHeader, useServerData } from '@/common';

import { emptyOrderForm, toRepairOrderForm } from './orders';
import { RepairOrderEditor } from './parts/RepairOrderEditor';

/**
 * Creates an order that a driver has to pay for at a repair station, or edits one before the driver is asked to pay.
 */
export function EntRepairAdd({ route }: ScreenProps<'EntRepairAdd'>) {
  const { verificationRecordId } = route.params;
  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <QVHeader title={verificationRecordId ? '编辑检修单' : '创建检修单'} />
      {verificationRecordId ? (
        <ExistingOrderForm id={verificationRecordId} />
      ) : (
        <RepairOrderEditor initialForm={emptyOrderForm} />
      )}
    </View>
  );
}

/** Loads the order before it shows the form, so that an order that did not load can't be overwritten. */
function ExistingOrderForm({ id }: { id: string }) {
  const result = useServerData(api.repair.orderDetail, { verificationRecordId: id });
  return (
    <Loaded result={result}>{(order) => <RepairOrderEditor initialForm={toRepairOrderForm(order)} id={id} />}</Loaded>
  );
}
