/*
 * Shows the receipts of a waybill either for reading or, if `type` is 1, for correcting and
 * deciding on them. In a review, `useCorrections` holds the edited receipts. A decision passes
 * from `send` through its `checkAndSend` to `sendDecision`, which picks the endpoint by role, and
 * on success `closeReview` leaves the page and refreshes the lists. `sentDecisionRef` remembers a
 * decision whose reply may be lost, so that `showDecisionIfSaved` can later recognize it in
 * reloaded receipts.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import {
  goBackFrom,
  goTo,
  remountPages,
  type ScreenProps,
  sendDeviceEvent,
  showMessageBox,
  tip,
} from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import { useCorrections } from '@/business/receipt';
import { hasRefusedReceipts, receiptReviewCodes, submitterRoleOf, unknownOpenerText } from '@/business/waybill';
import { Button, matchesSentFields, mayHaveSucceeded, Notice, showAlert } from '@/common';

import { type ReceiptsLoader, ReceiptsPage } from './parts/ReceiptsPage';
import { RejectRemarkModal } from './parts/RejectRemarkModal';
import { type ReviewDetail, reviewSnapshotOf, toPlatformReceipts, validateReceipts } from './parts/review';
import { ReviewPoints } from './parts/ReviewPoints';

const { approved: approvedCode, refused: refusedCode } = receiptReviewCodes;
type Route = ScreenProps<'TransportReview'>['route'];
type Params = Route['params'];

/** The receipts of a delivered waybill. The company or the cargo owner approves or rejects them, or only views them. */
export function TransportReview({ route }: ScreenProps<'TransportReview'>) {
  const { transportId, freightUnit, type } = route.params;
  // Two separate components keep the hooks of the review out of the read-only view, where nothing
  // is sent.
  const Content = type === 1 ? ReceiptsReview : ReceiptsView;
  return (
    <ReceiptsPage
      title={type === 1 ? '审核回单' : '查看回单'}
      waybill={route.params}
      transportId={transportId}
      freightUnit={freightUnit}
    >
      {(receipts, loadReceipts) => <Content receipts={receipts} loadReceipts={loadReceipts} route={route} />}
    </ReceiptsPage>
  );
}

/** Sends the reviewer's decision and corrections. */
function sendDecision(detail: ReviewDetail, state: number, remark: string, { routerFrom, enterType }: Params) {
  const receipts = toPlatformReceipts(detail);
  const decision = { ...receipts, receiptState: state, receiptVerifyRemark: remark };
  // Every role except the publisher ends up here, even an unknown one. `send` therefore rejects
  // unknown roles beforehand.
  if (submitterRoleOf(routerFrom) !== 'publisher') return api.dispatch.checkCallBackOrder(decision);
  // An edit sends only the receipts, so `state` and `remark` have no effect in that case.
  return enterType === 'edit' ? api.supply.updateTicksCargOwner(receipts) : api.supply.finishWayBillCargOwner(decision);
}

/** Closes the page after a decision, and reloads the lists that show the waybill. */
function closeReview({ key, params: { routerFrom, enterType } }: Route) {
  goBackFrom(key);
  // The waybill list listens for both events, but an edit by the publisher also remounts it.
  if (submitterRoleOf(routerFrom) !== 'publisher') return sendDeviceEvent('refrashTransportList', 3);
  sendDeviceEvent('flist');
  if (enterType === 'edit') remountPages('TransportOrderMain');
}

const RefusalNotice = (detail: ReviewDetail) =>
  hasRefusedReceipts(detail) ? <Notice text={`拒绝备注：${detail.receiptVerifyRemark ?? ''}`} /> : null;

/**
 * Both components take the same props so that `TransportReview` can render either one as
 * `Content`. The read-only view has no use for `loadReceipts`.
 */
type ReceiptsProps = { receipts: ReviewDetail; loadReceipts: ReceiptsLoader; route: Route };
function ReceiptsView({ receipts, route }: ReceiptsProps) {
  const { transportId, enterType } = route.params;
  async function openEditor() {
    // Asked again on each press, since the waybill may have been settled after the page loaded. A
    // failed request shows its message, whereas a successful reply with falsy data means that
    // editing is no longer possible.
    const reply = await api.supply.isRecipeModified({ transportId });
    if (!reply.success) return tip(reply.msg);
    if (!reply.data) return showMessageBox({ title: '提示', text: '已结算运单不能修改回单', isClickBg: false });
    // The later fields override those of the current route: `type` 1 asks for the review, and
    // `enterType` "edit" makes a publisher's submission go to the update endpoint.
    goTo('TransportReviewEdit', { ...route.params, type: 1, enterType: 'edit' });
  }
  return (
    <View style={styles.body}>
      <RefusalNotice {...receipts} />
      <ReviewPoints detail={receipts} mode="view" onChange={() => {}} />
      {enterType === 'edit' ? (
        <View style={styles.bar}>
          <Button.Submit
            text="编辑回单"
            onClick={openEditor}
            boxStyle={[styles.button, styles.editButton]}
            btnTextStyle={[styles.buttonText, styles.editButtonText]}
          />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The remark is stored as typed and trimmed only for the comparison below. A rejection sent with
 * "blurred " therefore matches a saved "blurred".
 */
type Decision = { state: number; remark: string };
/**
 * Whether the receipts contain this decision. The remark only matters if the receipts were rejected: an approval needs
 * no reason.
 */
const hasDecision = ({ receiptState, receiptVerifyRemark }: ReviewDetail, { state, remark }: Decision) =>
  codeOf(receiptState) === state && (state === approvedCode || (receiptVerifyRemark ?? '') === remark.trim());

function ReceiptsReview({ receipts, loadReceipts, route }: ReceiptsProps) {
  const [remark, setRemark] = useState('');
  const [isRejectModalOpen, setIsRejectModalOpen] = useState(false);
  // A ref, because the value must be readable right after it is set and doesn't affect what is
  // rendered. Undefined means that there is no decision whose arrival is in doubt.
  const sentDecisionRef = useRef<Decision & { reviewSnapshot: string }>(undefined);

  /**
   * The reply to a decision can get lost. If the reloaded receipts contain the decision, tells the user and returns
   * true.
   */
  function showDecisionIfSaved(currentReceipts: ReviewDetail, formReceipts: ReviewDetail, conflictText: string) {
    // Returning false tells the caller that nothing was shown and that the decision can't be
    // confirmed from these receipts.
    if (!sentDecisionRef.current || !hasDecision(currentReceipts, sentDecisionRef.current)) return false;
    const { state } = sentDecisionRef.current;
    setIsRejectModalOpen(false);
    const outcome = `审核结果已提交：${state === approvedCode ? '通过' : '拒绝'}`;
    // The state compared is the sent one itself, so only the remark and the receipts can differ.
    // If the user sent the remark "A" and has since typed "B", the hint says that the later change
    // wasn't submitted.
    const hasLaterChanges = !matchesSentFields(sentDecisionRef.current, {
      state,
      remark,
      reviewSnapshot: reviewSnapshotOf(formReceipts),
    });
    const hint = conflictText + (hasLaterChanges ? '之后的修改未提交，可重新打开回单修改' : '');
    showAlert(hint ? `${outcome}。${hint}` : outcome, {
      isClickBg: false,
      // The page closes only once the user has confirmed the message, so the hint about unsent
      // changes can be read first.
      okFn: () => closeReview(route),
    });
    return true;
  }
  const corrections = useCorrections(receipts, {
    loadReceipts,
    validate: validateReceipts,
    reviewSnapshotOf,
    notifyIfAlreadyDone: showDecisionIfSaved,
  });
  // From here on, `detail` is the version with the reviewer's corrections. The `receipts` prop
  // stays as it was loaded.
  const { receipts: detail, changeReceipts, warnIfInvalid } = corrections;

  async function send(state: number) {
    if (!submitterRoleOf(route.params.routerFrom)) return tip(unknownOpenerText);
    // The ref is set just before the request goes out, so it's already in place if the reply gets
    // lost. The callback must use the receipts it is given, not `detail`, so that the snapshot
    // describes exactly what is sent.
    const reply = await corrections.checkAndSend((reviewedReceipts) => {
      // If the receipts already had the same decision, reloading them cannot show whether this one has arrived.
      sentDecisionRef.current = hasDecision(reviewedReceipts, { state, remark })
        ? undefined
        : { state, remark, reviewSnapshot: reviewSnapshotOf(reviewedReceipts) };
      return sendDecision(reviewedReceipts, state, remark, route.params);
    });
    // Without a reply there is no result to report, so only the dialog closes and the page stays
    // open.
    if (!reply) return setIsRejectModalOpen(false);
    if (reply.success) return closeReview(route);
    // A definite failure means there is nothing to look for later. If the decision may have
    // arrived, the ref is kept for the next check. The dialog stays open in both cases, with the
    // remark still in it.
    if (!mayHaveSucceeded(reply)) sentDecisionRef.current = undefined;
    tip(reply.msg);
  }

  // Both buttons go on only if `warnIfInvalid` returns something falsy. The remark lives in this
  // component, not in the dialog, so it's still there when the dialog is opened again.
  return (
    <View style={styles.body}>
      <RefusalNotice {...detail} />
      <ReviewPoints detail={detail} mode="review" onChange={changeReceipts} />
      <View style={styles.bar}>
        {/* Receipts must be complete even to be rejected, so reviewers learn what is missing before they write their
            reason. */}
        <Button.Submit
          text="拒绝"
          onClick={() => !warnIfInvalid() && setIsRejectModalOpen(true)}
          boxStyle={[styles.button, styles.refuseButton]}
          btnTextStyle={[styles.buttonText, styles.refuseButtonText]}
        />
        <Button.Submit
          text="提交"
          onClick={() => !warnIfInvalid() && send(approvedCode)}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
      <RejectRemarkModal
        visible={isRejectModalOpen}
        remark={remark}
        onChange={setRemark}
        onClose={() => setIsRejectModalOpen(false)}
        onSubmit={() => send(refusedCode)}
      />
    </View>
  );
}

/**
 * With `flex: 1` the two review buttons share the row equally, and the single edit button fills
 * it. `paddingVertical` takes precedence over `padding` at the top and bottom of the bar.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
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
  refuseButton: { backgroundColor: Colors.fill1, borderWidth: 1, borderColor: Colors.danger4 },
  refuseButtonText: { color: Colors.danger4 },
  editButton: { backgroundColor: Colors.fill1, borderWidth: 1, borderColor: Colors.primary4 },
  editButtonText: { color: Colors.primary4 },
});
