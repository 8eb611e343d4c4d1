import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, withProgress } from '@/common';

import { showAuditFailure, showSuccessAndReturn } from './audit';
import { OptionTilesCard } from './parts/OptionTilesCard';

/** The service that adds a driver uses these two codes the other way round. */
const cooperationModes = [
  { name: '自聘', type: 1 },
  { name: '加盟', type: 2 },
];

/** The page where a manager approves a driver, and selects whether the driver is an employee or a franchise driver. */
export function CarManagerDriverReviewSuccess({ route }: ScreenProps<'CarManagerDriverReviewSuccess'>) {
  const [selectedMode, setSelectedMode] = useState<number>();

  async function approve() {
    if (!selectedMode) return tip('请选择合作方式');
    const reply = await withProgress('提交中...', () => api.fleet.adopt({ id: route.params.id, type: selectedMode }));
    if (reply.success) showSuccessAndReturn('CarManagerDriverReviewList', reply);
    else showAuditFailure('CarManagerDriverReviewList', reply);
  }
  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <OptionTilesCard
          title="合作方式"
          hint="*"
          isSingleChoice
          options={cooperationModes}
          isSelected={({ type }) => type === selectedMode}
          onPress={({ type }) => setSelectedMode(type)}
        />
      </View>
      <BottomSubmitBar title="确认通过" onSubmit={approve} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 }, content: { flex: 1 } });
