import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, sendEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, Loading, PictureMessage, QVSafeAreaView, useServerData } from '@/common';
import { isOpen, SourceFacts, type SourceRecord } from '@/common/source';

import { openForwarding, openRushOrder } from './actions';

/** A cargo source as a company sees it that may carry it. */
export function SupplySharingSourceDetail({ route }: ScreenProps<'SupplySharingSourceDetail'>) {
  const { id } = route.params;
  const { data, loading, run } = useServerData(
    () => api.supply.queryOrderSourceDetailById<SourceRecord>({ id, mark: 1 }),
    id,
  );
  useEffect(() => {
    void api.supply.updateMessageReadStatus({ id }).then(({ success }) => success && sendEvent('getMsgCount'));
  }, [id]);

  if (!data) {
    if (loading) return <Loading />;
    return (
      <PictureMessage
        picture="network_error"
        lines="货源加载失败"
        button={{ text: '重新加载', onClick: run }}
        style={styles.failed}
      />
    );
  }
  return (
    <QVSafeAreaView style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <SourceFacts source={data} />
      </ScrollView>
      {isOpen(data) ? (
        <View style={styles.bar}>
          <Button.Submit
            text="转发货源"
            onClick={() => openForwarding(data)}
            boxStyle={[styles.button, styles.second]}
            btnTextStyle={styles.secondText}
          />
          <Button.Submit
            text="立即抢单"
            onClick={() => openRushOrder(data)}
            boxStyle={styles.button}
            btnTextStyle={styles.text}
          />
        </View>
      ) : null}
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  failed: { marginTop: px2dp(180) },
  bar: {
    flexDirection: 'row',
    gap: px2dp(20),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  button: { flex: 1, height: px2dp(88), borderRadius: px2dp(44) },
  second: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(32) },
  secondText: { fontSize: px2dp(32), color: Colors.primary4 },
});
