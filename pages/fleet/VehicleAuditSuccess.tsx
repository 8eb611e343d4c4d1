/*
 * Completes the approval that began on the licence page. The corrected vehicle arrives in the
 * route parameters, the manager adds a business type and optional tags, and `toApprovalFields`
 * turns all of it into one request. The business type is required, and no request is sent without
 * it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, showAlert, withProgress } from '@/common';

import { showAuditFailure, showSuccessAndReturn } from './audit';
import { toApprovalFields } from './licences';
import { OptionTilesCard } from './parts/OptionTilesCard';
import { useVehicleTags, VehicleTagTiles } from './parts/VehicleTagTiles';

/**
 * No code may be 0, because `approve` takes a falsy value to mean that nothing is selected.
 */
const businessTypes = [
  { name: '自营车', code: 1 },
  { name: '加盟车', code: 3 },
];

/** The page where a manager approves a vehicle, and selects its business type and tags. */
export function VehicleAuditSuccess({ route }: ScreenProps<'VehicleAuditSuccess'>) {
  const { carId, data: vehicle } = route.params;
  const tagsResult = useVehicleTags();
  const [businessType, setBusinessType] = useState<number>();
  const [selectedCodes, setSelectedCodes] = useState<string[]>([]);

  async function approve() {
    if (!businessType) return tip('请选择经营类型');
    // Keeps the order of the loaded tags, not that of the taps: with tags a, b, c and a selection
    // of c, a, the result is a, c. If the tags have not loaded, the list is empty and the approval
    // goes ahead without any.
    const tagCodes = (tagsResult.data ?? [])
      .map(({ bizCode }) => bizCode)
      .filter((code) => selectedCodes.includes(code));
    const reply = await withProgress('提交中...', () =>
      api.fleet.passCarState(toApprovalFields(vehicle, carId, businessType, tagCodes)),
    );
    // The third argument shows the failure text in an alert with its own button text.
    if (reply.success) showSuccessAndReturn('CarManagerVehicleAuditList', reply);
    else showAuditFailure('CarManagerVehicleAuditList', reply, (text) => showAlert(text, { okText: '我知道了' }));
  }

  return (
    <View style={styles.page}>
      <ScrollView>
        <OptionTilesCard
          title="经营类型"
          hint="*"
          isSingleChoice
          options={businessTypes}
          isSelected={({ code }) => code === businessType}
          onPress={({ code }) => setBusinessType(code)}
        />
        <VehicleTagTiles tagsResult={tagsResult} selectedCodes={selectedCodes} onChange={setSelectedCodes} />
      </ScrollView>
      <BottomSubmitBar title="确认通过" onSubmit={approve} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
