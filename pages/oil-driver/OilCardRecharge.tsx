/*
 * Collects an amount, asks for confirmation in a bottom sheet, submits the request and then
 * replaces the form with a result page. The amount is one string shared by the preset tiles, the
 * free input, the sheet and the result page, so they can't disagree. `isConfirming` controls the
 * sheet. `orderId` decides between form and result, and stays undefined until a submission
 * succeeds.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, pushPage, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CardFace, cleanCardAmount } from '@/business/cards';
import {
  BottomSheet,
  FormInput,
  LabelRows,
  QVHeader,
  ResultPage,
  showFailure,
  Text,
  Touchable,
  WideButton,
  withProgress,
} from '@/common';

import { toCardFaceProps } from './payCards';

/**
 * These are strings because a tile is checked when its option equals the amount text exactly:
 * '500' highlights the second tile, while '500.0' highlights none.
 */
const presetAmounts = ['200', '500', '1000', '2000', '3000', '5000'];

type RechargeAmountPickerProps = { amount: string; onChange: (amount: string) => void };

/**
 * Keeps no state of its own. A tile passes its option on unchanged, while typed text goes through
 * `cleanCardAmount` first. Both end in the same `onChange`, so a tap on a tile also replaces the
 * text in the input.
 */
const RechargeAmountPicker = ({ amount, onChange }: RechargeAmountPickerProps) => (
  <View style={styles.panel}>
    <Text style={styles.title}>充值面额</Text>
    <View style={styles.tiles}>
      {presetAmounts.map((option) => (
        <Touchable
          key={option}
          accessibilityRole="radio"
          aria-checked={option === amount}
          onPress={() => onChange(option)}
          style={[styles.tile, option === amount && styles.selected]}
        >
          <Text style={[styles.tileText, option === amount && styles.selectedText]}>{`¥${option}`}</Text>
        </Touchable>
      ))}
    </View>
    <FormInput
      label="自定义金额"
      placeholder="请输入金额"
      maxLength={11}
      keyboardType="decimal-pad"
      unit="元"
      value={amount}
      onChange={(text) => onChange(cleanCardAmount(text))}
      style={styles.customAmount}
    />
  </View>
);

/** Lets the driver ask the company that funds a fuel card to allocate more money to it. */
export function OilCardRecharge({ route }: ScreenProps<'OilCardRecharge'>) {
  const { cardData } = route.params;
  const [amount, setAmount] = useState('');
  const [isConfirming, setIsConfirming] = useState(false);
  // Undefined means that no submission has succeeded yet. An empty string means success without an
  // id in the reply.
  const [orderId, setOrderId] = useState<string>();

  async function sendApplication() {
    const fields = { accountCarownerId: cardData.accountCarownerId, legalCustId: cardData.legalCustId };
    // Closes the sheet before the request starts, so that its submit button is gone while the
    // request runs.
    setIsConfirming(false);
    const reply = await withProgress('提交中...', () => api.oil.allotApply({ ...fields, oilPumpAmount: amount }));
    // The fallback to an empty string matters: with undefined, a successful reply without an id
    // would leave the driver on the form. After a failure `orderId` stays undefined, so the form
    // remains with its amount.
    if (reply.success) setOrderId(reply.data?.id ?? '');
    else showFailure(reply, () => pushPage('Order'), tip, '拨油申请可能已经提交');
  }

  // Compares with undefined instead of testing for a truthy value, because an empty id must also
  // show the result page.
  if (orderId !== undefined) {
    // Only a non-empty id can open the details of the new request. With an empty one, the button
    // leads to the order list.
    const openOrder = () =>
      orderId ? goTo('FictitiousOilCardOrderDetail', { cardData: { id: orderId } }) : goTo('Order');
    return (
      <ResultPage
        headerTitle="申请拨油"
        picture="iconBigSuccessGreen"
        title="提交成功"
        text={[`¥${amount}`, '请耐心等待物流公司审核，审核通过后，您可在交易记录中查看余额变动']}
        buttons={[
          { text: '完成', onClick: goBack },
          { text: '订单详情', onClick: openOrder },
        ]}
      />
    );
  }
  // The sheet can only be opened with a usable amount: `Number` gives 0 for an empty text or '0'
  // and NaN for '.', and each of these disables the button, while '0.5' enables it.
  return (
    <View style={styles.page}>
      <QVHeader title="申请拨油" />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <CardFace {...toCardFaceProps(cardData, 1)} />
        <RechargeAmountPicker amount={amount} onChange={setAmount} />
        <WideButton text="下一步" disabled={!Number(amount)} onClick={() => setIsConfirming(true)} />
      </ScrollView>
      <BottomSheet visible={isConfirming} onClose={() => setIsConfirming(false)} title="拨油确认">
        <View style={styles.sheet}>
          <Text style={styles.caption}>申请拨油金额(元)</Text>
          <Text style={styles.amount}>{amount}</Text>
          <LabelRows rows={[['物流公司', cardData.legalName]]} />
          <WideButton text="申请拨油" onClick={sendApplication} style={styles.submit} />
        </View>
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(32), gap: px2dp(28) },
  panel: { padding: px2dp(28), borderRadius: px2dp(20), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), marginVertical: px2dp(28) },
  tile: {
    width: px2dp(196),
    height: px2dp(92),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  selected: { backgroundColor: '#FBF2DF' },
  tileText: { fontSize: px2dp(32), color: Colors.text5 },
  selectedText: { color: Colors.primary4 },
  customAmount: { borderBottomWidth: 0, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
  sheet: { padding: px2dp(32) },
  caption: { fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
  amount: {
    marginVertical: px2dp(16),
    fontSize: px2dp(64),
    lineHeight: px2dp(84),
    fontWeight: 'bold',
    color: Colors.text6,
    textAlign: 'center',
  },
  submit: { marginTop: px2dp(24) },
});
