import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, messageBox, type ScreenProps, sendEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { _, Button, Loading, PictureMessage, QVSafeAreaView, Text, useServerData } from '@/common';
import { endsOf, isOpen, SourceFacts, type SourceRecord } from '@/common/source';

import { checkElectricFence } from './grab';

const day = (time = '') => time.slice(0, 10).replace(/^(\d+)-(\d+)-(\d+)$/, '$1年$2月$3日');

/** The days and hours that a driver has to agree to before he grabs. */
const LoadingWindow = ({ source }: { source: SourceRecord }) => (
  <Text style={styles.question}>
    {'当前货源是 '}
    <Text style={styles.window}>
      {`${day(source.orderStartTime)}到${day(source.orderEndTime)}${source.loadTime ?? ''} - ${source.unLoadTime ?? ''}可装货`}
    </Text>
    ，若想确认更多货源信息请“联系货主”再进行抢单
  </Text>
);

/** A source with everything that a driver wants to know before he grabs it. */
export const DriverSourceDetail = observer(function DriverSourceDetail({ route }: ScreenProps<'DriverSourceDetail'>) {
  const { id } = route.params;
  const { authorityStore } = useStore();
  const { data, loading, run } = useServerData(() => api.supply.queryDriverSourceDetailById<SourceRecord>({ id }), id);

  useEffect(() => {
    void api.supply.updateMessageReadStatus({ id }).then(({ success }) => success && sendEvent('getMsgCount'));
  }, [id]);

  async function next(source: SourceRecord) {
    if (await checkElectricFence(source)) goTo('SubmitCar', { itemSource: source, ...endsOf(source) });
  }
  const grab = (source: SourceRecord) =>
    authorityStore.goToGlobalErrorCodeCallBack('driverScene', () =>
      messageBox({
        title: '抢单提示',
        content: <LoadingWindow source={source} />,
        okText: '下一步',
        cancelText: '联系货主',
        okFn: () => next(source),
        cancelFn: () => _.callPhone(source.createMobile),
      }),
    );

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
  const open = isOpen(data);
  return (
    <QVSafeAreaView style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <SourceFacts source={data} />
      </ScrollView>
      <View style={styles.bar}>
        <Button.Submit
          text="联系货主"
          onClick={() => _.callPhone(data.createMobile)}
          boxStyle={[styles.button, styles.call]}
          btnTextStyle={styles.callText}
        />
        <Button.Submit
          text={open ? '立即抢单' : '不可抢单'}
          disabled={!open}
          onClick={() => grab(data)}
          boxStyle={[styles.button, styles.grab, !open && styles.closed]}
          btnTextStyle={styles.text}
        />
      </View>
    </QVSafeAreaView>
  );
});

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  failed: { marginTop: px2dp(180) },
  question: { fontSize: 15, lineHeight: 24, color: Colors.text5 },
  window: { fontSize: 15, color: '#FF8916' },
  bar: {
    flexDirection: 'row',
    gap: px2dp(20),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  button: { height: px2dp(88), borderRadius: px2dp(44) },
  call: { width: px2dp(220), borderWidth: 1, borderColor: Colors.border2, backgroundColor: Colors.fill1 },
  callText: { fontSize: px2dp(30), color: Colors.text5 },
  grab: { flex: 1, backgroundColor: '#FA642A' },
  closed: { backgroundColor: Colors.border2 },
  text: { fontSize: px2dp(32), fontWeight: 'bold' },
});
