import { useState } from 'react';
import { View } from 'react-native';

import { api } from '@/app/api';
import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { BottomSubmitBar, QVHeader } from '@/common';

import { EnterpriseChoice, type Receiver } from './parts/EnterpriseChoice';

const load = (entName: string) => api.energy.queryEntAccountOther<Receiver[] | null>({ entName: entName || undefined });

/** Lets the user select the company that receives money from the Shell account. */
export function QvyhShellEntRechargeEnterprise({ route }: ScreenProps<'QvyhShellEntRechargeEnterprise'>) {
  const [chosen, setChosen] = useState(route.params.item);

  function submit() {
    if (chosen) sendDeviceEvent('getEnterpriseInfo', chosen);
    goBack();
  }
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title="选择企业" />
      <EnterpriseChoice
        placeholder="输入企业名称"
        load={load}
        chosen={chosen}
        onChoose={setChosen}
        emptyText="暂无记录"
      />
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
}
