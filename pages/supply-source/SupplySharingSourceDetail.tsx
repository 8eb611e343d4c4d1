import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common';
import { isOpen, SourceDetailPage, type SourceRecord } from '@/common/source';

import { openForwarding, openRushOrder } from './actions';

/** A cargo source as a company sees it that may carry it. */
export function SupplySharingSourceDetail({ route }: ScreenProps<'SupplySharingSourceDetail'>) {
  const { id } = route.params;
  const buttons = (source: SourceRecord) => (
    <>
      <Button.Submit
        text="转发货源"
        onClick={() => openForwarding(source)}
        boxStyle={[styles.button, styles.second]}
        btnTextStyle={styles.secondText}
      />
      <Button.Submit
        text="立即抢单"
        onClick={() => openRushOrder(source)}
        boxStyle={styles.button}
        btnTextStyle={styles.text}
      />
    </>
  );
  return (
    <SourceDetailPage
      id={id}
      load={() => api.supply.queryOrderSourceDetailById<SourceRecord>({ id, mark: 1 })}
      renderButtons={(source) => isOpen(source) && buttons(source)}
    />
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, height: px2dp(88), borderRadius: px2dp(44) },
  second: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(32) },
  secondText: { fontSize: px2dp(32), color: Colors.primary4 },
});
