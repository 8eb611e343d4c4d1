import { View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Loaded, QVHeader, useServerData } from '@/common';

import { formOf, newOrder, type RepairOrder } from './orders';
import { OrderFields } from './parts/OrderFields';

/** What a driver is to pay for at a repair station; written anew, or changed before he is asked. */
export function EntRepairAdd({ route }: ScreenProps<'EntRepairAdd'>) {
  const { verificationRecordId } = route.params;
  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <QVHeader title={verificationRecordId ? '编辑检修单' : '创建检修单'} />
      {verificationRecordId ? <KnownOrder id={verificationRecordId} /> : <OrderFields first={newOrder} />}
    </View>
  );
}

/** An order that did not load cannot be written over. */
function KnownOrder({ id }: { id: string }) {
  const order = useServerData(() => api.repair.orderDetail<RepairOrder>({ verificationRecordId: id }), id);
  return <Loaded answer={order}>{(known) => <OrderFields first={formOf(known)} id={id} />}</Loaded>;
}
