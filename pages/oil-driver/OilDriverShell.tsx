import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, goTo, messageBox, pushPage, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import {
  getPosition,
  Loaded,
  QVEmpty,
  Text,
  TextInput,
  useServerData,
  waitForSheetAnimation,
  WideButton,
  withProgress,
} from '@/common';

import { ShellPaySheet } from './parts/ShellPaySheet';
import { ShellStationCard } from './parts/ShellStationCard';
import { TileChoice } from './parts/TileChoice';
import { priceOf, priceText, type ShellPrice } from './shell';
import { useShellCards } from './useShellCards';

/** Payment at a partner station: the driver selects the fuel, the nozzle, the amount and the card. */
export function OilDriverShell({ route }: ScreenProps<'OilDriverShell'>) {
  const { stationCode, stationName } = route.params.curStation;
  const [goodsCode, setGoodsCode] = useState('0');
  const [chosenGun, setOilGun] = useState<string | number>();
  const [amount, setAmount] = useState('');
  const [isPaying, setIsPaying] = useState(false);
  const { cards, chosen, choose, load } = useShellCards();

  const answer = useServerData(async () => {
    const { latitude, longitude } = (await getPosition('latitude', 'point')) ?? {};
    return api.energy.singleStation<{ oilPriceList?: ShellPrice[] | null }>({ stationCode, latitude, longitude });
  }, stationCode);
  const prices = answer.data?.oilPriceList ?? [];
  // The selected nozzle only counts if it dispenses the selected fuel. Otherwise, the driver could pay the price of a
  // different fuel.
  const oil = prices.find((price) => price.goodsCode === goodsCode) ?? prices[0];
  const oilGun = oil?.oilGunNoList?.find((oilGunNoItem) => oilGunNoItem === chosenGun);

  function check() {
    if (!oilGun) return tip('请选择枪号');
    if (!Number(amount)) return tip('请输入金额');
    return chosen ? setIsPaying(true) : payOnceLoaded();
  }
  async function payOnceLoaded() {
    const usable = await load(true);
    if (usable?.length) setIsPaying(true);
    else if (usable) tip('暂无可用油卡');
  }

  async function pay() {
    if (!chosen) return;
    const { userAccountId } = chosen;
    setIsPaying(false);
    // The station may have removed the selected fuel from its list since the payment sheet opened.
    if (!oilGun) return tip('请选择枪号');
    const tradeOilOrder = { amount, code: oil.goodsCode, goodsPrice: priceOf(oil), oilGun };
    const closed = waitForSheetAnimation();
    const reply = await withProgress('支付中...', async () => {
      const card = await api.energy.chooseCard({ userAccountId });
      if (!card.success) return void tip(card.msg);
      return api.energy.payOrder({ stationCode, stationName, tradeOilOrder, userAccountId });
    });
    if (!reply) return;
    await closed;
    if (reply.success) return closeAndGoTo('OilDriverShellFeedback', { data: reply });
    if (reply.code) return goTo('OilDriverShellFeedback', { data: reply });
    // No reply arrived, so the card may have been charged. Only its transactions show whether it was.
    messageBox({
      title: '支付结果未知',
      text: '网络异常，请先在油卡明细中确认是否已扣款，避免重复支付',
      okText: '查看油卡',
      okFn: () => pushPage('OilDriverShellCard'),
      isClickBg: false,
    });
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <ShellStationCard detail={route.params.curStation} />
        {answer.data && !oil ? <QVEmpty emptyImg="empty03" desc="该油站暂无油品" /> : null}
        {oil ? (
          <>
            <TileChoice
              title="请选择油号"
              options={prices.map((price) => ({
                value: price.goodsCode ?? '',
                text: `${price.goodsCode ?? ''}#  ¥${priceText(price)}/L`,
              }))}
              chosen={oil.goodsCode}
              onChoose={(code) => {
                setGoodsCode(String(code));
                setOilGun(undefined);
              }}
            />
            <TileChoice
              title="请选择枪号"
              options={(oil.oilGunNoList ?? []).map((value) => ({ value, text: String(value) }))}
              chosen={oilGun}
              onChoose={setOilGun}
            />
            <View style={styles.amount}>
              <Text style={styles.label}>加油金额</Text>
              <TextInput
                value={amount}
                placeholder="请输入金额"
                keyboardType="decimal-pad"
                onChangeText={(text) => setAmount(_.clearNoNum(text))}
                style={[styles.input, amount !== '' && styles.typed]}
              />
              <Text style={styles.label}>元</Text>
            </View>
          </>
        ) : (
          <Loaded result={answer}>{() => null}</Loaded>
        )}
      </ScrollView>
      <View style={styles.bar}>
        <WideButton text="去支付" onClick={check} />
      </View>
      <ShellPaySheet
        visible={isPaying}
        amount={amount}
        cards={cards}
        chosen={chosen}
        onChoose={choose}
        onPay={pay}
        onClose={() => setIsPaying(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24), gap: px2dp(24) },
  amount: {
    minHeight: px2dp(112),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  label: { fontSize: px2dp(30), color: Colors.text5 },
  input: { flex: 1, height: px2dp(96), fontSize: px2dp(30), textAlign: 'right' },
  typed: { fontSize: px2dp(36), fontWeight: 'bold' },
  bar: { padding: px2dp(24), backgroundColor: Colors.fill1 },
});
