import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, pushPage, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CardFace, cleanCardAmount } from '@/business/cards';
import {
  BottomSheet,
  LabelRows,
  QVHeader,
  ResultPage,
  showFailure,
  Text,
  TextInput,
  Touchable,
  WideButton,
  withProgress,
} from '@/common';

import { faceOf } from './payCards';

const amounts = ['200', '500', '1000', '2000', '3000', '5000'];

type AmountPickerProps = { price: string; onChange: (price: string) => void };

const RechargeAmountPicker = ({ price, onChange }: AmountPickerProps) => (
  <View style={styles.panel}>
    <Text style={styles.title}>充值面额</Text>
    <View style={styles.tiles}>
      {amounts.map((amount) => (
        <Touchable
          key={amount}
          accessibilityRole="radio"
          aria-checked={amount === price}
          onPress={() => onChange(amount)}
          style={[styles.tile, amount === price && styles.chosen]}
        >
          <Text style={[styles.tileText, amount === price && styles.chosenText]}>{`¥${amount}`}</Text>
        </Touchable>
      ))}
    </View>
    <View style={styles.own}>
      <Text style={styles.label}>自定义金额</Text>
      <TextInput
        value={price}
        placeholder="请输入金额"
        maxLength={11}
        keyboardType="decimal-pad"
        onChangeText={(text) => onChange(cleanCardAmount(text))}
        style={styles.input}
      />
      <Text style={styles.label}>元</Text>
    </View>
  </View>
);

/** Lets the driver ask the company that funds a fuel card to allocate more money to it. */
export function OilCardRecharge({ route }: ScreenProps<'OilCardRecharge'>) {
  const { cardData } = route.params;
  const [price, setPrice] = useState('');
  const [isAsking, setIsAsking] = useState(false);
  const [orderId, setOrderId] = useState<string>();

  async function apply() {
    const fields = { accountCarownerId: cardData.accountCarownerId, legalCustId: cardData.legalCustId };
    setIsAsking(false);
    const reply = await withProgress('提交中...', () =>
      api.oil.allotApply<{ id?: string } | null>({ ...fields, oilPumpAmount: price }),
    );
    if (reply.success) setOrderId(reply.data?.id ?? '');
    else showFailure(reply, () => pushPage('Order'), tip, '拨油申请可能已经提交');
  }

  if (orderId !== undefined) {
    const seeOrder = () =>
      orderId ? goTo('FictitiousOilCardOrderDetail', { cardData: { id: orderId } }) : goTo('Order');
    return (
      <ResultPage
        headerTitle="申请拨油"
        picture="iconBigSuccessGreen"
        title="提交成功"
        text={[`¥${price}`, '请耐心等待物流公司审核，审核通过后，您可在交易记录中查看余额变动']}
        buttons={[
          { text: '完成', onClick: goBack },
          { text: '订单详情', onClick: seeOrder },
        ]}
      />
    );
  }
  return (
    <View style={styles.page}>
      <QVHeader title="申请拨油" />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <CardFace {...faceOf(cardData, 1)} />
        <RechargeAmountPicker price={price} onChange={setPrice} />
        <WideButton text="下一步" disabled={!Number(price)} onClick={() => setIsAsking(true)} />
      </ScrollView>
      <BottomSheet visible={isAsking} onClose={() => setIsAsking(false)} title="拨油确认">
        <View style={styles.sheet}>
          <Text style={styles.caption}>申请拨油金额(元)</Text>
          <Text style={styles.amount}>{price}</Text>
          <LabelRows rows={[['物流公司', cardData.legalName]]} />
          <WideButton text="申请拨油" onClick={apply} style={styles.submit} />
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
  chosen: { backgroundColor: '#FBF2DF' },
  tileText: { fontSize: px2dp(32), color: Colors.text5 },
  chosenText: { color: Colors.primary4 },
  own: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  label: { fontSize: px2dp(28), color: Colors.text5 },
  input: { flex: 1, height: px2dp(96), fontSize: px2dp(30), textAlign: 'right' },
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
