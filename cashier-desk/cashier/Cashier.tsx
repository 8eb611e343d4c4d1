/*
 * Lets the payer choose a payment method for a bill and start the payment. `useChannels` supplies
 * the channel list and holds the selection; the rows change that selection, and `usePayment`
 * receives it to run the payment behind the button and the password sheet. The title, the amount
 * and the button texts are all derived from the selection, so they change with it. `canLeave` from
 * the payment guards going back, pulling to refresh and reloading a failed channel.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { fileServicePaths } from '@/app/api/tables/file';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { Text } from '@/common';
import { PullToRefresh } from '@/common/lists/PullToRefresh';

import { useChecks } from '../checks';
import { CashierButton } from '../components/CashierButton';
import { CashierHeader } from '../components/CashierHeader';
import { CashierLoading } from '../components/CashierLoading';
import { useCashier } from '../context';

import { BankChannel } from './BankChannel';
import { type Channel, getAmountAfterDeduction, groupChannels, paymentLabelsOf, selectionForChannel } from './channels';
import { FactoringChannel } from './FactoringChannel';
import { PayModal } from './PayModal';
import { PayTypeRow } from './PayTypeRow';
import { useChannels } from './useChannels';
import { usePayment } from './usePayment';

/** Shows the bill and the payment methods, and starts the payment. */
export function Cashier() {
  const { requestConfig, requestParam, viewGoBack, viewNavigate } = useCashier();
  const { showMessage } = useChecks();
  const { cashierList, selection, setSelection, isRefreshing, load, reloadPayerOptions } = useChannels();
  const { pay, sheetProps, canLeave } = usePayment(selection);
  // The second argument is true only during a load with nothing selected. The result can be
  // undefined, and the button then asks the user to choose a method.
  const labels = paymentLabelsOf(selection, isRefreshing && !selection);
  // With a trade amount of 100 and a reduced amount of 95, the bill shows 95 above a
  // struck-through 100, and the password sheet asks for 95. Without a reduction, 100 appears once.
  const reducedAmount = getAmountAfterDeduction(selection);
  const { tradeAmount } = requestParam;
  const fullAmountText = `￥${parseFormatNum(tradeAmount ?? '0.00')}`;

  // The logo's identifier is encoded because it becomes part of a URL, where characters such as
  // "/" or "&" would change the address.
  const logoOf = ({ paymentBrandLogo = '' }: Channel) =>
    requestConfig.baseUrl + fileServicePaths.view + encodeURIComponent(paymentBrandLogo);

  // Explains the failure, and asks for the payer's options again only if the reply was lost. A
  // channel that failed with a reply just shows its message. The message is not awaited, so the
  // reload can start while it is still open.
  function handleFailedChannelPress(channel: Channel) {
    void showMessage('支付异常', channel.msg);
    if (channel.isReplyLost && canLeave()) void reloadPayerOptions(channel);
  }

  // Bank and factoring channels have components of their own, which receive `setSelection` and
  // report failed channels. In other groups, pressing the row selects the channel directly.
  function renderChannel(channel: Channel, group: string) {
    const channelProps = {
      channel,
      logo: logoOf(channel),
      selection,
      onSelect: setSelection,
      onFailedChannelPress: handleFailedChannelPress,
    };
    // Combines both codes, so that channels of one brand stay distinct if their channel codes
    // differ. The key is passed separately from `channelProps` because React expects it to be
    // given directly, not through a spread.
    const key = `${channel.paymentBrandCode} ${channel.channelCode}`;
    if (group === 'bank') return <BankChannel key={key} {...channelProps} />;
    if (group === 'factoring') return <FactoringChannel key={key} {...channelProps} />;
    return (
      <PayTypeRow
        key={key}
        isCheck
        icon={channelProps.logo}
        label={channel.paymentBrandName}
        checked={selection?.channel === channel}
        onChecked={() => setSelection(selectionForChannel(channel))}
      >
        {channel.paymentBrandCode === 'ENTPAY' ? (
          <Text accessibilityRole="link" onPress={() => viewNavigate('EnterpriseSigning')} style={styles.applyLink}>
            首次使用？去申请开通
          </Text>
        ) : null}
      </PayTypeRow>
    );
  }

  // During a load, only the list gives way to the indicator. The bill stays visible, and the
  // button stays in place but disabled, so no payment can start from a selection that is being
  // reloaded.
  return (
    <View style={styles.page}>
      <CashierHeader title="收银台" onLeftMenuPress={() => canLeave() && viewGoBack()} />
      <View style={styles.bill}>
        <Text style={styles.title}>{labels?.title}</Text>
        <Text style={styles.amount}>{reducedAmount ? `￥${parseFormatNum(reducedAmount)}` : fullAmountText}</Text>
        {reducedAmount ? <Text style={styles.originalAmount}>{fullAmountText}</Text> : null}
      </View>
      {isRefreshing ? (
        <CashierLoading style={styles.loading} />
      ) : (
        <ScrollView
          // While the list is reloaded, the loading indicator replaces the list, so a second one above it is not
          // needed.
          refreshControl={<PullToRefresh refreshing={false} onRefresh={() => canLeave() && load()} />}
          contentContainerStyle={styles.list}
          style={styles.fill}
        >
          {groupChannels(cashierList).map(([group, channels]) => (
            <View key={group} style={styles.card}>
              <View style={styles.rows}>{channels.map((channel) => renderChannel(channel, group))}</View>
            </View>
          ))}
        </ScrollView>
      )}
      <CashierButton
        label={labels?.buttonLabel ?? '请选择支付方式'}
        loadingLabel={labels?.buttonLoadingLabel}
        disabled={!selection || isRefreshing}
        onPress={pay}
        style={styles.button}
      />
      <PayModal {...sheetProps} title="请输入交易密码" subTitle={`付款${reducedAmount ?? tradeAmount ?? 0}元`} />
    </View>
  );
}

/**
 * The -1 margin of `rows` works together with `overflow: 'hidden'` on `card`, which clips the line
 * that is pushed above the edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F5F5' },
  fill: { flex: 1 },
  bill: { alignItems: 'center', paddingVertical: px2dp(48) },
  title: { fontSize: px2dp(26), lineHeight: px2dp(36), color: '#888' },
  amount: { marginTop: px2dp(8), fontSize: px2dp(64), lineHeight: px2dp(84), fontWeight: 'bold', color: '#111' },
  originalAmount: { fontSize: px2dp(28), color: '#999', textDecorationLine: 'line-through' },
  loading: { backgroundColor: '#F5F5F5' },
  list: { paddingHorizontal: px2dp(24), paddingBottom: px2dp(24), gap: px2dp(20) },
  card: { paddingHorizontal: px2dp(28), borderRadius: px2dp(20), overflow: 'hidden', backgroundColor: '#FFF' },
  // Hides the line above the first row.
  rows: { marginTop: -1 },
  applyLink: {
    alignSelf: 'flex-start',
    marginTop: px2dp(8),
    marginLeft: px2dp(64),
    fontSize: px2dp(26),
    color: Colors.primary4,
  },
  button: { marginVertical: px2dp(24) },
});
