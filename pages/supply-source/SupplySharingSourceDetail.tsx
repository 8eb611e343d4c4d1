import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { isOpen, SourceDetailPage, type SourceRecord } from '@/business/source';
import { _, Button } from '@/common';

import { openForwarding, openRushOrder } from './actions';

/** A cargo source as a company sees it that may carry it; its publisher also gets to who does. */
export const SupplySharingSourceDetail = observer(function SupplySharingSourceDetail({
  route,
}: ScreenProps<'SupplySharingSourceDetail'>) {
  const { id } = route.params;
  const { enterpriseInfo, modCode } = useStore().userStore;
  const { enterpriseId } = enterpriseInfo;
  /** Has no vehicles to register for his own cargo. */
  const isCargoOwner = modCode === 'cargoOwner';
  const carriage = (source: SourceRecord) => (
    <Button.Submit
      text="承运详情"
      onClick={() => goTo('SupplySharingSourceAndCarriageDetail', { id: source.id, cur: 1, routerFrom: 'Publish' })}
      boxStyle={[styles.button, !isCargoOwner && styles.second]}
      btnTextStyle={isCargoOwner ? styles.text : styles.secondText}
    />
  );
  const call = ({ createMobile }: SourceRecord) =>
    createMobile ? (
      <Button.Submit
        text="联系货主"
        onClick={() => _.callPhone(createMobile)}
        boxStyle={[styles.button, styles.call]}
        btnTextStyle={styles.callText}
      />
    ) : null;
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
      renderButtons={(source) => {
        const isOwn = Boolean(enterpriseId) && source.enterpriseId === enterpriseId;
        const first = isOwn ? carriage(source) : call(source);
        const mayCarry = isOpen(source) && !(isOwn && isCargoOwner);
        if (!first && !mayCarry) return null;
        return (
          <>
            {first}
            {mayCarry && buttons(source)}
          </>
        );
      }}
    />
  );
});

const styles = StyleSheet.create({
  button: { flex: 1, height: px2dp(88), borderRadius: px2dp(44) },
  second: { backgroundColor: Colors.primary1 },
  call: { borderWidth: 1, borderColor: Colors.border2, backgroundColor: Colors.fill1 },
  callText: { fontSize: px2dp(30), color: Colors.text5 },
  text: { fontSize: px2dp(32) },
  secondText: { fontSize: px2dp(32), color: Colors.primary4 },
});
