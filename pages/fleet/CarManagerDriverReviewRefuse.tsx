/*
 * Takes a typed reason and sends it to the service for vehicles or the one for drivers, depending
 * on the page that the manager came from. A successful reply leads back to that page, while a
 * failed one is passed to `showAuditFailure`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar, Text, TextInput, withProgress } from '@/common';

import { showAuditFailure } from './audit';

/**
 * Compared with `length`, which counts UTF-16 units, so an emoji takes up two or more. A text of
 * 100 is accepted; one of 101 leaves the field as it was.
 */
const maxReasonLength = 100;

/** The page where a manager enters the reason for rejecting a driver or a vehicle. The applicant sees this text. */
export function CarManagerDriverReviewRefuse({ route }: ScreenProps<'CarManagerDriverReviewRefuse'>) {
  const { id, routeFrom } = route.params;
  const [auditingReason, setReason] = useState('');

  async function reject() {
    if (!auditingReason) return tip('请输入拒绝理由');
    // Only the vehicle list selects `updateCarState`, which needs `state: 3` for a rejection. Any
    // other `routeFrom` rejects a driver, so the id must belong to the kind of list named there.
    const reply = await withProgress('提交中...', () =>
      routeFrom === 'CarManagerVehicleAuditList'
        ? api.fleet.updateCarState({ auditingReason, id, state: 3 })
        : api.fleet.refuse({ auditingReason, id }),
    );
    if (!reply.success) return showAuditFailure(routeFrom, reply);
    goTo(routeFrom);
    tip('操作成功');
  }
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.box}>
          <TextInput
            accessibilityLabel="拒绝理由"
            multiline
            value={auditingReason}
            // Ignore text that is too long instead of truncating it, because half a reason might say the opposite.
            onChangeText={(text) => text.length <= maxReasonLength && setReason(text)}
            placeholder="请在此输入"
            style={styles.input}
          />
          <Text style={styles.count}>{`${auditingReason.length}/${maxReasonLength}`}</Text>
        </View>
      </ScrollView>
      <BottomSubmitBar title="确认拒绝" onSubmit={reject} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  box: { margin: px2dp(24), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  input: { height: px2dp(260), fontSize: px2dp(30), lineHeight: px2dp(42), textAlignVertical: 'top' },
  count: { fontSize: px2dp(26), color: Colors.text3, textAlign: 'right' },
});
