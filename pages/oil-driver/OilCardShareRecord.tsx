import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, messageBox, msg, type ScreenProps, useBusEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type ListHandle, QVEmpty, QVListView } from '@/common';
import { WideButton } from '@/common/buttons/WideButton';

import { ShareCard, type ShareRecord } from './parts/ShareCard';

const list = {
  url: 'energy-api/api/v1/caronwer/pageOwnerAuthorization',
  methods: 'POST',
  dataPropsName: 'data.records',
} as const;

/** With whom a card is shared, and what each has used of it. */
export function OilCardShareRecord({ route }: ScreenProps<'OilCardShareRecord'>) {
  const { cardData } = route.params;
  const records = useRef<ListHandle>(null);
  const reload = () => records.current?._init();
  useBusEvent('refreshShareRecord', reload);
  useEffect(() => () => msg.emit('setUpQrCodeInterval'), []);

  async function recall(id: string) {
    const reply = await api.oil.recycling({ id });
    if (reply.success) return reload();
    messageBox({ title: '提示', text: reply.msg || '回收失败，请重试', okText: '确定', isClickBg: false });
  }
  const askRecall = (id: string) =>
    messageBox({
      title: '确认回收授权？',
      text: '油卡回收后，该用户将无法再次使用油卡加油',
      okText: '确定',
      cancelText: '取消',
      okFn: () => recall(id),
    });

  return (
    <View style={styles.page}>
      <QVListView
        {...list}
        ref={records}
        params={{ id: cardData.accountCarownerId }}
        noMoreText="没有更多数据了"
        renderRow={(record: ShareRecord) => <ShareCard record={record} onRecall={() => askRecall(record.id)} />}
        renderEmpty={() => <QVEmpty emptyImg="empty01" desc="暂无数据" boxStyle={styles.empty} />}
      />
      {cardData.accountCarownerId ? (
        <View style={styles.bar}>
          <WideButton text="共享油卡" onClick={() => goTo('AddOilAuthorize', { cardData })} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  empty: { marginTop: px2dp(180) },
  bar: { padding: px2dp(24), backgroundColor: Colors.fill1 },
});
