/*
 * Loads the status history of one waybill when it is mounted, and lists it as steps in a bottom
 * sheet. The sheet has no closed state of its own: the parent closes it by no longer rendering it
 * after `onClose`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, LoadFailed, Loading, useServerData } from '@/common';
import { Steps } from '@/ui-kit';

type StatusModalProps = { transportId: string; onClose: () => void };

/** The status history of a waybill, newest first. */
export function StatusModal({ transportId, onClose }: StatusModalProps) {
  const { data, loading, failed, failureReason, reload } = useServerData(api.fleet.getTransportStatusById, {
    transportId,
  });
  // `toReversed` copies the list, so the array held by `useServerData` keeps its order. Entries A,
  // B, C become C, B, A, and index 0, the newest, is the one that gets the green dot. Before any
  // data arrives, the list is empty.
  const states = (data?.statusList ?? []).toReversed();
  return (
    <BottomSheet
      visible
      onClose={onClose}
      title="详细信息"
      cancelText=""
      confirmButton={{ text: '关闭', onClick: onClose }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {loading && !data ? <Loading /> : null}
        {failed && !loading ? <LoadFailed reason={failureReason} onRetry={reload} /> : null}
        <Steps size="s">
          {states.map(({ statusAlias, time }, index) => (
            <Steps.Step
              key={index}
              title={statusAlias?.name}
              description={time}
              renderIcon={() => (index ? null : <View style={styles.newestDot} />)}
            />
          ))}
        </Steps>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { minHeight: px2dp(400), paddingHorizontal: px2dp(40), paddingVertical: px2dp(24) },
  newestDot: { width: '100%', height: '100%', borderRadius: px2dp(20), backgroundColor: Colors.success4 },
});
