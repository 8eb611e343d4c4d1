/*
 * Fetches the outcome of a fuel payment by its serial number and shows it as a success or a
 * failure. The header and the body both compare the same status code with the paid code, so the
 * title and the content agree. Until the data arrives, the header has a neutral title and Loaded
 * takes the place of the body. After that, the buttons under the result lead on: to an expense
 * report for some paid orders, or back to a remounted fuel page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import { goBack, remountAndGoTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { LabelRows, Loaded, QVHeader, Text, useServerData, WideButton } from '@/common';
import { Picture } from '@/images';

import { openFuelExpenseReport } from './openFuelExpenseReport';
import { type PetroChinaOrder, refuelStateCodes, toFuelRows, toOrderRows, toPayerRows } from './records';

/**
 * Any status other than these two gets the failure title and picture, but no line that explains
 * the reason.
 */
const { paid: paidStateCode, failed: failedStateCode } = refuelStateCodes;

/**
 * The serial number comes from the route, not from the order, and is merged into the order only
 * for the order rows. The expense button needs a paid order whose card type code is 1.
 */
function PaymentResult({ order, serialNo }: { order: PetroChinaOrder; serialNo: string }) {
  const status = order.verificationStatus?.code;
  // A missing status gives undefined here, which counts as not paid.
  const isPaid = status === paidStateCode;
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <Picture name={isPaid ? 'iconBigSuccessGreen' : 'iconFailure'} />
        <Text style={styles.title}>{isPaid ? '支付成功' : '支付失败'}</Text>
        {isPaid && <Text style={styles.amount}>{`¥${order.amount ?? ''}`}</Text>}
        {isPaid && order.errorMsg ? <Text style={styles.text}>{order.errorMsg}</Text> : null}
        {status === failedStateCode && (
          <Text style={styles.text}>
            <Text style={styles.reason}>{order.errorMsg}</Text>
            ，无法支付，请联系企业管理员拨油或者使用其他支付方式
          </Text>
        )}
        {isPaid && (
          <>
            <LabelRows
              rows={[...toPayerRows(order), ...toFuelRows(order), ['油站名称', order.stationName]]}
              style={styles.rows}
            />
            <LabelRows rows={toOrderRows({ ...order, serialNo })} style={styles.rows} />
          </>
        )}
      </ScrollView>
      <View style={styles.buttons}>
        {isPaid && order.cardType?.code === 1 && (
          <WideButton
            variant="outlined"
            text="费用上报"
            onClick={() => openFuelExpenseReport(order, 'OilPlatformQVAddOilDriver')}
            style={styles.button}
          />
        )}
        <WideButton text="确定" onClick={() => remountAndGoTo('OilPlatformQVAddOil')} style={styles.button} />
      </View>
    </>
  );
}

/** Shows the result of paying for fuel at a PetroChina station. */
export function OilPlatformQVAddOilFeedBack({ route }: ScreenProps<'OilPlatformQVAddOilFeedBack'>) {
  const { serialNo } = route.params;
  const result = useServerData(api.rebate.verificationResult, serialNo);
  const { data } = result;
  // The device's back key goes back one page, whereas the confirm button goes to the fuel page and
  // remounts it.
  useBackKey(goBack);

  return (
    <View style={styles.page}>
      <QVHeader
        title={data ? (data.verificationStatus?.code === paidStateCode ? '支付成功' : '支付失败') : '支付结果'}
        // The result has its own buttons for leaving the page. Until it has loaded, the user needs the back button.
        renderLeft={data ? () => null : undefined}
      />
      <Loaded result={result}>{(order) => <PaymentResult order={order} serialNo={serialNo} />}</Loaded>
    </View>
  );
}

/**
 * Because of flex: 1, a single button fills the row, and two buttons share it equally.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { alignItems: 'center', padding: px2dp(40) },
  title: { marginTop: px2dp(24), fontSize: px2dp(36), fontWeight: 'bold', color: Colors.text6 },
  amount: { marginTop: px2dp(12), fontSize: px2dp(64), lineHeight: px2dp(84), fontWeight: 'bold', color: Colors.text6 },
  text: { marginTop: px2dp(16), fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text4, textAlign: 'center' },
  reason: { color: Colors.danger4 },
  rows: {
    width: '100%',
    marginTop: px2dp(32),
    paddingTop: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  buttons: { flexDirection: 'row', gap: px2dp(20), padding: px2dp(32) },
  button: { flex: 1, width: 'auto' },
});
