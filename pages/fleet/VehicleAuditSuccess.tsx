import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, showAlert, withProgress } from '@/common';

import { leaveAudit, tellUnaudited } from './audit';
import type { Noticed } from './fleet';
import { approvalOf } from './licences';
import { ChoiceTiles } from './parts/ChoiceTiles';
import { MarkTiles, useMarks } from './parts/MarkTiles';

const businessTypes = [
  { name: '自营车', code: 1 },
  { name: '加盟车', code: 3 },
];

/** The page where a manager approves a vehicle, and selects its business type and tags. */
export function VehicleAuditSuccess({ route }: ScreenProps<'VehicleAuditSuccess'>) {
  const { carId, data: vehicle } = route.params;
  const marks = useMarks();
  const [type, setType] = useState<number>();
  const [chosen, setChosen] = useState<string[]>([]);

  async function approve() {
    if (!type) return tip('请选择经营类型');
    const codes = (marks.data ?? []).map(({ bizCode }) => bizCode).filter((code) => chosen.includes(code));
    const reply = await withProgress('提交中...', () =>
      api.fleet.passCarState<Noticed>(approvalOf(vehicle, carId, type, codes)),
    );
    if (reply.success) leaveAudit('CarManagerVehicleAuditList', reply);
    else tellUnaudited('CarManagerVehicleAuditList', reply, (text) => showAlert(text, { okText: '我知道了' }));
  }

  return (
    <View style={styles.page}>
      <ScrollView>
        <ChoiceTiles
          title="经营类型"
          hint="*"
          single
          options={businessTypes}
          isSelected={({ code }) => code === type}
          onPress={({ code }) => setType(code)}
        />
        <MarkTiles marks={marks} chosen={chosen} onChange={setChosen} />
      </ScrollView>
      <BottomSubmitBar title="确认通过" onSubmit={approve} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
