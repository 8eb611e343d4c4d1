import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, withProgress } from '@/common';

import { leaveAudit, tellUnaudited } from './audit';
import type { Noticed } from './fleet';
import { ChoiceTiles } from './parts/ChoiceTiles';

/** The service that adds a driver uses these two codes the other way round. */
const modes = [
  { name: '自聘', type: 1 },
  { name: '加盟', type: 2 },
];

/** The page where a manager approves a driver, and selects whether the driver is an employee or a franchise driver. */
export function CarManagerDriverReviewSuccess({ route }: ScreenProps<'CarManagerDriverReviewSuccess'>) {
  const [chosen, setChosen] = useState<number>();

  async function approve() {
    if (!chosen) return tip('请选择合作方式');
    const reply = await withProgress('提交中...', () =>
      api.fleet.adopt<Noticed>({ id: route.params.id, type: chosen }),
    );
    if (reply.success) leaveAudit('CarManagerDriverReviewList', reply);
    else tellUnaudited('CarManagerDriverReviewList', reply);
  }
  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <ChoiceTiles
          title="合作方式"
          hint="*"
          single
          options={modes}
          isSelected={({ type }) => type === chosen}
          onPress={({ type }) => setChosen(type)}
        />
      </View>
      <BottomSubmitBar title="确认通过" onSubmit={approve} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 }, content: { flex: 1 } });
