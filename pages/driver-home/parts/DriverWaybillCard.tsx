/*
 * Turns one waybill into a WaybillCard and connects its buttons to requests and pages.
 * `getHomeActions` decides which actions are offered and in what order, and the `buttons` table
 * supplies the label, look and handler of each. Accepting and cancelling send a request from here,
 * while the other actions open a page or form.
 */
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import {
  type DriverWaybill,
  isShortHaulWaybill,
  openDueReportForm,
  reportKindsByLoadingStatus,
  WaybillCard,
  waybillTypeBadges,
  waybillTypeCodes,
} from '@/business/waybill';
import { type CardAction, hasAmount, Text, unitNameOf, useUnits } from '@/common';

import { getHomeActions, type HomeAction } from '../getHomeActions';

type DriverWaybillCardProps = {
  detail: DriverWaybill;
  /** How many hours the driver has to wait before grabbing another waybill after cancelling this one, if known. */
  time?: number;
};

/** Shows one of the driver's current waybills, with a button for each possible action. */
export function DriverWaybillCard({ detail, time }: DriverWaybillCardProps) {
  useUnits();
  const { transportId, loadingStatus = 0, freightDriverPer } = detail;
  // Grabbed waybills get a tag on the card, and cancelling one asks for confirmation first.
  const isGrabbed = detail.waybillTypeFlag === 2;
  const isShortHaul = isShortHaulWaybill(detail);

  async function accept() {
    const reply = await api.supply.acceptWaybill({ transportId });
    if (!reply.success) tip(reply.msg);
  }

  // A refusal is shown in a message box that the driver has to close, whereas `accept` only shows
  // a tip. A success changes nothing in the card itself, which shows the waybill it is given.
  async function cancel() {
    const reply = await api.supply.cancelWaybill({ transportId });
    if (!reply.success) showMessageBox({ title: '提示', text: reply.msg, okText: '确定' });
  }

  function confirmCancel() {
    const question = '确定取消该运单吗？';
    // A deposit takes precedence over the waiting time, so only one consequence is ever named.
    // Without a deposit, a `time` of 6 gives 取消后过6小时才能重新抢单; if it is unknown, the question stands
    // alone.
    const consequence = hasAmount(detail.deposit) ? (
      '取消后订金不会自动退还，需联系货主方退还。'
    ) : time ? (
      <>
        取消后过<Text style={styles.hours}>{`${time}小时`}</Text>才能重新抢单
      </>
    ) : null;
    showMessageBox({
      title: '温馨提示',
      content: (
        <Text style={styles.question}>
          {question}
          {consequence}
        </Text>
      ),
      okText: '确定',
      cancelText: '取消',
      okFn: cancel,
    });
  }

  // The record type demands an entry for each HomeAction, so a new action does not compile until
  // it has a button here. The two exception actions share a label but open different pages: one to
  // report, the other to look at the records.
  const buttons: Record<HomeAction, CardAction> = {
    accept: { text: '接单', variant: 'plain', onClick: accept },
    cancel: { text: '取消', variant: 'soft', onClick: isGrabbed ? confirmCancel : cancel },
    reportException: {
      text: '上报异常',
      variant: 'alarm',
      onClick: () => goTo('DriverExceptionReport', { data: detail }),
    },
    showExceptions: {
      text: '上报异常',
      variant: 'plain',
      onClick: () => goTo('DriverExceptionReportRecord', { data: detail }),
    },
    report: {
      text: reportKindsByLoadingStatus[loadingStatus]?.name ?? '',
      variant: 'main',
      onClick: () => openDueReportForm(detail, 'DriverMain'),
    },
  };

  // A missing price appears as `--`, not as zero. The badge is overridden only for short hauls;
  // otherwise `undefined` leaves the choice to WaybillCard.
  return (
    <WaybillCard
      waybill={detail}
      typeBadge={
        isShortHaul ? { name: '短驳', colors: waybillTypeBadges[waybillTypeCodes.shortHaul]!.colors } : undefined
      }
      tagText={isGrabbed ? '货源抢单' : undefined}
      afterPlate={detail.enterpriseName && `(${detail.enterpriseName})`}
      price={hasAmount(freightDriverPer) ? `¥${freightDriverPer}/${unitNameOf(detail.freightUnit)}` : '--'}
      isTaxed={codeOf(detail.isTax) === 1}
      isBrief={isShortHaul}
      actions={getHomeActions(detail).map((action) => buttons[action])}
      onClick={() => goTo('TrandsportOrderDetail', { transportId, routerFrom: 'DriverWayOrder', row: detail })}
      style={styles.card}
    />
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: px2dp(24), borderWidth: 1, borderColor: Colors.border1 },
  question: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
  hours: { color: Colors.warning4 },
});
