/*
 * Shows an order handed over by the previous page and lets staff confirm that the goods were
 * collected. No order is loaded here; the route parameter supplies everything displayed.
 * Confirmation takes two steps: the bottom button opens a warning, and accepting it sends the
 * order id to the server. Success leads to the result page, while failure keeps its own message
 * and way out.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, goTo, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar, fileUrlOf, QVHeader, QVImage, showFailure, Text } from '@/common';
import { imageAssets, Picture } from '@/images';

import { OrderInfoLine } from './parts/OrderInfoLine';

/** Shows the goods that a buyer collects. The person who hands them over confirms the pick-up here. */
export function GoodsCavDetail({ route }: ScreenProps<'GoodsCavDetail'>) {
  // The page trusts this snapshot for display, so a change on the server after the order was
  // fetched does not appear here.
  const { data: order } = route.params;

  // Reached through the warning dialog and not directly from the bottom button, because the step
  // cannot be undone.
  async function markAsPickedUp() {
    const reply = await api.home.queryConfirmWriteOffWithOrderID({ orderId: order.id });
    // Returns before the success page can open. A failed reply may still follow a completed
    // pick-up, so the message says this and the callback opens BusinessRefundVerif. The tip
    // wrapper replaces an empty text with '网络异常', so the user is not shown a blank tip.
    if (!reply.success)
      return showFailure(
        reply,
        () => goTo('BusinessRefundVerif'),
        (text) => tip(text || '网络异常'),
        '商品可能已经核销',
      );
    // Runs only after a successful reply. routerFrom carries this page's route name, so it must
    // change along with the route.
    closeAndGoTo('FeedBack', {
      title: '核销结果',
      statusTitle: '核销成功',
      status: 0,
      btnTitle: '完成',
      routerFrom: 'GoodsCavDetail',
    });
  }
  // The cancel button has no handler of its own, so choosing it sends no request.
  const confirmHandover = () =>
    showMessageBox({
      imgSource: imageAssets.warning,
      text: '商品核销后操作不可逆！确认核销？',
      okText: '确定核销',
      okFn: markAsPickedUp,
      cancelText: '返回',
    });

  // The time is cut from the string by position, without parsing or time zone conversion:
  // 'YYYY-MM-DD HH:mm:ss' becomes 'MM-DD HH:mm', dropping the year and seconds. Another format
  // would be cut in the wrong place. A missing time, amount or quantity leaves just its label or
  // sign, and a missing goods picture is replaced by a built-in one.
  return (
    <View style={styles.page}>
      <QVHeader title="商品详情" />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <OrderInfoLine wordTips="自提点:" orderValue={order.selfAddressName} numberOfLine={1} />
          <OrderInfoLine wordTips="自提点地址:" orderValue={order.selfAddressDetail} numberOfLine={1} />
          <OrderInfoLine wordTips="提货用户:" orderValue={order.custName} />
          <OrderInfoLine wordTips="用户手机号:" orderValue={order.custPhone} />
          <OrderInfoLine wordTips="支付方式:" orderValue={order.payChannelName} />
        </View>
        <View style={[styles.card, styles.goods]}>
          {order.goodsUrl ? (
            <QVImage source={{ uri: fileUrlOf(order.goodsUrl, 202) }} width={px2dp(160)} height={px2dp(160)} />
          ) : (
            <Picture name="defaultman" size={px2dp(160)} />
          )}
          <View style={styles.text}>
            <Text numberOfLines={1} style={styles.name}>
              {order.goodsName}
            </Text>
            <Text numberOfLines={1} style={styles.smallText}>
              {order.skuName}
            </Text>
            <Text numberOfLines={1} style={styles.smallText}>
              {order.skuSpecNames}
            </Text>
            <View style={styles.priceRow}>
              <Text style={styles.price}>{`¥${order.amount ?? ''}`}</Text>
              <Text style={styles.smallText}>{`数量：x${order.num ?? ''}`}</Text>
            </View>
          </View>
        </View>
        <View style={styles.time}>
          <Picture name="MerchantTimeBack" width="100%" height={px2dp(80)} style={styles.timeBackground} />
          <Text style={styles.timeText}>{`预约提货：${(order.payTime ?? '').slice(5, 16)}`}</Text>
        </View>
      </ScrollView>
      <BottomSubmitBar title="确认核销" onSubmit={confirmHandover} />
    </View>
  );
}

/**
 * The time strip's picture is positioned absolutely so that the text lies over it, and the hidden
 * overflow clips the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: {
    paddingVertical: px2dp(20),
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  goods: { flexDirection: 'row', gap: px2dp(24) },
  text: { flex: 1, gap: px2dp(4) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  priceRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.danger4 },
  time: { height: px2dp(80), justifyContent: 'center', borderRadius: px2dp(16), overflow: 'hidden' },
  timeBackground: { position: 'absolute', top: 0, left: 0 },
  timeText: { paddingHorizontal: px2dp(28), fontSize: px2dp(28), color: Colors.warning5 },
});
