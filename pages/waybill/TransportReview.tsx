import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closePage, goTo, messageBox, refresh, type ScreenProps, sendEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, isAsSent, mayBeDone, Notice, tellInBox } from '@/common';
import { codeOf, sideOf, unknownOpener } from '@/common/waybill';

import { ReceiptsPage } from './parts/ReceiptsPage';
import { RejectRemarkModal } from './parts/RejectRemarkModal';
import { receiptsFault, receiptsToSend, type ReviewDetail, shownOf } from './parts/review';
import { ReviewPoints } from './parts/ReviewPoints';
import { useCorrected } from './parts/useCorrected';

const approved = 4;
const refused = 3;
type Route = ScreenProps<'TransportReview'>['route'];
type Params = Route['params'];

/** The receipts of a delivered waybill: the company or the cargo owner approves or refuses them, or only looks. */
export function TransportReview({ route }: ScreenProps<'TransportReview'>) {
  const { transportId, freightUnit, type } = route.params;
  return (
    <ReceiptsPage title={type === 1 ? '审核回单' : '查看回单'} transportId={transportId} freightUnit={freightUnit}>
      {(receipts) =>
        type === 1 ? <Review receipts={receipts} route={route} /> : <Stored receipts={receipts} {...route.params} />
      }
    </ReceiptsPage>
  );
}

/** Sends the reviewer's decision with what he corrected. */
function decide(detail: ReviewDetail, state: number, remark: string, { routerFrom, enterType }: Params) {
  const receipts = receiptsToSend(detail);
  const decision = { ...receipts, receiptState: state, receiptVerifyRemark: remark };
  if (sideOf(routerFrom) !== 'publisher') return api.dispatch.checkCallBackOrder(decision);
  return enterType === 'edit' ? api.supply.updateTicksCargOwner(receipts) : api.supply.finishWayBillCargOwner(decision);
}

/** Closes the page after a decision, and tells the lists that show the waybill. */
function leave({ key, params: { routerFrom, enterType } }: Route) {
  closePage(key);
  if (sideOf(routerFrom) !== 'publisher') return sendEvent('refrashTransportList', 3);
  sendEvent('flist');
  if (enterType === 'edit') refresh('TransportOrderMain');
}

const RefusalNotice = ({ receiptState, receiptVerifyRemark }: ReviewDetail) =>
  codeOf(receiptState) === refused ? <Notice text={`拒绝备注：${receiptVerifyRemark ?? ''}`} /> : null;

type StoredProps = Params & { receipts: ReviewDetail };
function Stored({ receipts, transportId, freightUnit, enterType, routerFrom }: StoredProps) {
  async function openEditor() {
    const reply = await api.supply.isRecipeModified<boolean>({ transportId });
    if (!reply.success) return tip(reply.msg);
    if (!reply.data) return messageBox({ title: '提示', text: '已结算运单不能修改回单', isClickBg: false });
    goTo('TransportReviewEdit', { transportId, type: 1, freightUnit, routerFrom, enterType: 'edit' });
  }
  return (
    <View style={styles.page}>
      <RefusalNotice {...receipts} />
      <ReviewPoints detail={receipts} mode="view" onChange={() => {}} />
      {enterType === 'edit' ? (
        <View style={styles.bar}>
          <Button.Submit
            text="编辑回单"
            onClick={openEditor}
            boxStyle={[styles.button, styles.edit]}
            btnTextStyle={[styles.buttonText, styles.editText]}
          />
        </View>
      ) : null}
    </View>
  );
}

function Review({ receipts, route }: { receipts: ReviewDetail; route: Route }) {
  const { params } = route;
  const [remark, setRemark] = useState('');
  const [isRefusing, setRefusing] = useState(false);
  const [isWaiting, setWaiting] = useState(false);
  const sent = useRef<{ state: number; remark: string; shown: string }>(undefined);

  /**
   * The answer to a decision can get lost; the receipts come back with it all the same. What the reviewer was `shown` until
   * then may hold more than he has sent.
   */
  function endIfDecided({ receiptState }: ReviewDetail, shown: string) {
    const state = codeOf(receiptState);
    if (state === undefined || sent.current?.state !== state) return false;
    setRefusing(false);
    const outcome = `审核结果已提交：${state === approved ? '通过' : '拒绝'}`;
    const isCorrected = !isAsSent(sent.current, { state, remark, shown });
    tellInBox(isCorrected ? `${outcome}。之后的修改未提交，可重新打开回单修改` : outcome, {
      isClickBg: false,
      okFn: () => leave(route),
    });
    return true;
  }
  const corrected = useCorrected(receipts, params.transportId, params.freightUnit, endIfDecided, isWaiting);
  const { detail, change, agreed, keepSent } = corrected;

  /** Also who refuses has to leave complete receipts; he hears of it before he writes his reason. */
  function whenComplete(then: () => unknown) {
    const fault = receiptsFault(detail);
    return fault ? tip(fault) : then();
  }
  async function send(state: number) {
    const reviewed = await agreed();
    if (!reviewed) return setRefusing(false);
    if (!sideOf(params.routerFrom)) return tip(unknownOpener);
    sent.current = { state, remark, shown: shownOf(reviewed) };
    let isDone = false;
    setWaiting(true);
    try {
      const reply = await decide(reviewed, state, remark, params);
      isDone = reply.success;
      if (isDone) return leave(route);
      if (mayBeDone(reply)) keepSent();
      else sent.current = undefined;
      tip(reply.msg);
    } finally {
      setWaiting(isDone);
    }
  }

  return (
    <View style={styles.page}>
      <RefusalNotice {...detail} />
      <ReviewPoints detail={detail} mode="review" onChange={change} />
      <View style={styles.bar}>
        <Button.Submit
          text="拒绝"
          onClick={() => whenComplete(() => setRefusing(true))}
          boxStyle={[styles.button, styles.refuse]}
          btnTextStyle={[styles.buttonText, styles.refuseText]}
        />
        <Button.Submit
          text="提交"
          onClick={() => whenComplete(() => send(approved))}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
      <RejectRemarkModal
        visible={isRefusing}
        remark={remark}
        onChange={setRemark}
        onClose={() => setRefusing(false)}
        onSubmit={() => send(refused)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: px2dp(24),
    padding: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  button: { flex: 1, width: 'auto', height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
  refuse: { backgroundColor: Colors.fill1, borderWidth: 1, borderColor: Colors.danger4 },
  refuseText: { color: Colors.danger4 },
  edit: { backgroundColor: Colors.fill1, borderWidth: 1, borderColor: Colors.primary4 },
  editText: { color: Colors.primary4 },
});
