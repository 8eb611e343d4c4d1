/*
 * Chooses between a spinner, a retry screen and the source's details, based on a request result
 * that the caller owns. Separately, an effect reports the message as read on mount and whenever
 * `id` changes.
 */
import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { sendDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, type ServerData } from '@/common';

import type { SourceRecord } from './source';
import { SourceDetails } from './SourceDetails';

type SourceDetailPageProps = {
  id?: string;
  result: ServerData<SourceRecord>;
  /** Returns the buttons at the bottom of the page, from left to right. */
  renderButtons: (source: SourceRecord) => ReactNode;
};

/** Shows a cargo source, and marks the message about it as read. */
export function SourceDetailPage({ id, result, renderButtons }: SourceDetailPageProps) {
  const { data, loading, failureReason, reload } = result;
  // Does not wait for `data`, so the message is reported even if the source fails to load. The
  // event follows only a successful reply.
  useEffect(() => {
    void api.supply.updateMessageReadStatus({ id }).then(({ success }) => success && sendDeviceEvent('getMsgCount'));
  }, [id]);

  // `data` is tested first, so a reload or a failure does not replace details that `result` still
  // holds.
  if (!data) {
    if (loading) return <Loading />;
    return <LoadFailed reason={failureReason ?? '货源加载失败'} onRetry={reload} />;
  }
  // This is a plain call after an early return, so `renderButtons` must not use hooks. A falsy
  // result removes the bar.
  const buttons = renderButtons(data);
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <SourceDetails source={data} />
      </ScrollView>
      {buttons ? <View style={styles.bar}>{buttons}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  bar: {
    flexDirection: 'row',
    gap: px2dp(20),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
});
