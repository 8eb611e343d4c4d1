/*
 * Keeps a tentative choice of receiver in local state and hands it to the waiting form as a device
 * event only when the user submits.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { BottomSubmitBar, QVHeader } from '@/common';

import { EnterprisePicker } from './parts/EnterprisePicker';

/**
 * An empty search text becomes undefined, so that the request does not filter by an empty name.
 */
const loadReceivers = (entName: string) => api.energy.queryEntAccountOther({ entName: entName || undefined });

/** Lets the user select the company that receives money from the Shell account. */
export function QvyhShellEntRechargeEnterprise({ route }: ScreenProps<'QvyhShellEntRechargeEnterprise'>) {
  // Starts with the receiver that the form already has, if any.
  const [selectedReceiver, setSelectedReceiver] = useState(route.params.item);

  function submit() {
    // Without a choice no event is sent; the page just closes and the form keeps what it had.
    if (selectedReceiver) sendDeviceEvent('getEnterpriseInfo', selectedReceiver);
    goBack();
  }
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title="选择企业" />
      <EnterprisePicker
        placeholder="输入企业名称"
        load={loadReceivers}
        selectedReceiver={selectedReceiver}
        onSelect={setSelectedReceiver}
        emptyText="暂无记录"
      />
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
}
