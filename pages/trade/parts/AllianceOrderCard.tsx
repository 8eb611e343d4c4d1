/*
 * Shows an order and carries out the action that `actionOf` derives from its status and refund
 * fields. 审核 opens a picker, whose answer goes through `sendRefundReview`; 确认退款退货 opens a modal,
 * which ends in `decideRefund`; 录入核销 leads to `GoodsCavInput`. The card never changes the order
 * itself: both refund paths pass the server's reply to `showResult`, and a new state has to arrive
 * through the `order` prop.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { goTo, withPageLock } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { DashLine, fileUrlOf, Picker, QVImage, showResult, Text } from '@/common';
import { Picture } from '@/images';

import { allianceOrderApi } from '../allianceOrderApi';
import {
  actionOf,
  type AllianceOrder,
  detailLinesOf,
  isOpenRefundLabel,
  orderStateOptions,
  refundLabelOf,
  type SelectedMerchant,
} from '../allianceOrders';
import type { RefundDecision } from '../apiTypes';

import { PillButton } from './PillButton';
import { RefundGoodsConfirmModal } from './RefundGoodsConfirmModal';

/** Sends the merchant's decision on a buyer's request for a refund. */
function sendRefundReview({ businessNo, refundType }: AllianceOrder, isApproved: boolean) {
  // `approveRefund` takes nothing but the order number, so these fields go with the other two
  // requests.
  const reviewFields: RefundDecision = { businessNo, clientType: config.terminalCode };
  // Rejection is the same for both refund types. The picker has no input for a reason, so the
  // opinion is sent empty.
  if (!isApproved) return allianceOrderApi.rejectRefund({ auditOpinion: '', ...reviewFields });
  // Refund the money immediately, unless the goods have to be returned first.
  return refundType === 1
    ? allianceOrderApi.realApproveRefund(reviewFields)
    : allianceOrderApi.approveRefund(businessNo);
}

/**
 * `Picker` is not rendered by the card, so `init` has to give it this order's choices and callback
 * before `show` opens it.
 */
function openRefundReviewPicker(order: AllianceOrder) {
  Picker.init({
    pickerTitleText: '选择审核意见',
    pickerCancelBtnText: '取消',
    pickerConfirmBtnText: '确定',
    pickerData: ['同意', '拒绝'],
    selectedValue: ['同意'],
    pickerRowHeight: 40,
    // The callback gets an array with one value per column, here a single one. Any text other than
    // 同意 counts as a rejection, so this comparison must be changed together with `pickerData` and
    // `selectedValue`.
    onPickerConfirm: ([opinion]) =>
      withPageLock(async () => showResult(await sendRefundReview(order, opinion === '同意'), '操作成功')),
  });
  Picker.show();
}

/** A merchant's order, with the one action that is possible now. */
export function AllianceOrderCard({ order, merchant }: { order: AllianceOrder; merchant: SelectedMerchant }) {
  // Matters only for 确认退款退货, as the other two actions do not use the modal.
  const [isConfirming, setIsConfirming] = useState(false);
  const { businessNo, verificationCode, status, amount } = order;
  // Only the first item is shown. `?? []` covers null and missing goods, and the default `{}`
  // covers an empty list, so the fields read below are simply undefined.
  const [goods = {}] = order.goods ?? [];
  const refundText = refundLabelOf(order);
  const detailLines = detailLinesOf(order);
  // Undefined hides the button together with the modal. For example, status 1 without a refund
  // gives 录入核销, and so does status 1 after a refund was refused or cancelled.
  const action = actionOf(order);

  // The last branch stands for 录入核销, the one action left. A new action needs its own branch before
  // it, or it would open the pick-up page.
  function handleAction() {
    if (action === '审核') openRefundReviewPicker(order);
    else if (action === '确认退款退货') setIsConfirming(true);
    else goTo('GoodsCavInput', { routerFrom: 'BusinessRefundVerif', verificationCode, allianceData: merchant });
  }
  // Handles the second decision on a return, once the goods are back. Unlike the first review, it
  // reports the state of the goods: 1 if they can be sold again, 2 if not.
  async function decideRefund(auditGoodsState: number, isApproved: boolean) {
    const sendDecision = isApproved ? allianceOrderApi.realApproveRefund : allianceOrderApi.rejectRefund;
    const reply = await sendDecision({ auditGoodsState, businessNo });
    // The modal stays open while the request runs, and closes for a refusal by the server as well
    // as for a success, before the result is shown.
    setIsConfirming(false);
    showResult(reply, '操作成功');
  }

  // The options start at status -1, so the text for a status is one place further on: status 1
  // reads index 2, 待自提. A negative status shows nothing, since -1 is merely the filter for all
  // orders. States from 待评价 (3) on are greyed. The refund label 交易关闭 is shown as 已退款退货, because
  // 交易关闭 is also the name of an order state. A missing or zero amount hides the line with the
  // payment.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Picture name="iconPositionYellow" />
        <Text numberOfLines={1} style={styles.place}>
          {order.selfAddressDetail}
        </Text>
        <Text style={[styles.state, status > 2 && styles.finishedState]}>
          {status >= 0 ? orderStateOptions[status + 1]?.text : ''}
        </Text>
      </View>
      <View style={styles.goods}>
        <QVImage
          source={{ uri: goods.productPicId ? fileUrlOf(goods.productPicId, 202) : '' }}
          width={px2dp(160)}
          height={px2dp(160)}
          defaultSource={{ picture: 'defaultman' }}
          style={styles.photo}
        />
        <View style={styles.text}>
          <Text numberOfLines={2} style={styles.name}>
            {goods.productName}
          </Text>
          <Text numberOfLines={1} style={styles.smallText}>
            {goods.skuName}
          </Text>
          <Text numberOfLines={2} style={styles.smallText}>
            {goods.skuSpecNames}
          </Text>
        </View>
        <View style={styles.priceColumn}>
          {goods.productPrice ? <Text style={styles.price}>{`¥${goods.productPrice}`}</Text> : null}
          {goods.num ? <Text style={styles.smallText}>{`x ${goods.num}`}</Text> : null}
          {refundText ? (
            <Text style={[styles.smallText, isOpenRefundLabel(refundText) && styles.openRefundText]}>
              {refundText === '交易关闭' ? '已退款退货' : refundText}
            </Text>
          ) : null}
        </View>
      </View>
      {detailLines.length ? (
        <View style={styles.detailLines}>
          {detailLines.map((line) => (
            <Text key={line} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
      ) : null}
      {Number(amount) ? (
        <Text style={styles.paidAmount}>
          已付金额：<Text style={styles.amount}>{`￥${amount}`}</Text>
        </Text>
      ) : null}
      {action ? (
        <>
          <DashLine />
          <View style={styles.buttons}>
            <PillButton text={action} isPrimary onClick={handleAction} />
          </View>
          <RefundGoodsConfirmModal
            visible={isConfirming}
            onClose={() => setIsConfirming(false)}
            onSubmit={decideRefund}
          />
        </>
      ) : null}
    </View>
  );
}

/**
 * `finishedState` and `openRefundText` set just a colour, so they must follow their base style in
 * the style arrays, where later entries win.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  place: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  state: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text6 },
  finishedState: { color: Colors.text4 },
  goods: { flexDirection: 'row', gap: px2dp(20), marginVertical: px2dp(20) },
  photo: { borderRadius: px2dp(12) },
  text: { flex: 1, gap: px2dp(4) },
  name: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  priceColumn: { alignItems: 'flex-end', gap: px2dp(4) },
  price: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  openRefundText: { color: '#EF9730' },
  detailLines: { padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
  line: { fontSize: px2dp(24), lineHeight: px2dp(38), color: Colors.text4 },
  paidAmount: {
    marginVertical: px2dp(20),
    fontSize: px2dp(26),
    lineHeight: px2dp(40),
    color: Colors.text5,
    textAlign: 'right',
  },
  amount: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: px2dp(20) },
});
