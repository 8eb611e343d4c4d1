/*
 * Takes a payment from the choice of fuel to its outcome. The fuel and the nozzle in use are
 * derived from the loaded station on every render, so a newly loaded list can invalidate an
 * earlier choice. `openPaySheet` checks the input and loads the cards if none is selected; `pay`
 * then closes the sheet, chooses the card on the server and sends the order. A success or a
 * refusal leads to the feedback page, and a lost reply to a message box.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { closeAndGoTo, goTo, pushPage, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import {
  FormInput,
  getPosition,
  Loaded,
  QVEmpty,
  useServerData,
  waitForSheetAnimation,
  WideButton,
  withProgress,
} from '@/common';

import { ShellPaySheet } from './parts/ShellPaySheet';
import { ShellStationCard } from './parts/ShellStationCard';
import { TilePicker } from './parts/TilePicker';
import { formatFuelPrice, fuelPriceOf } from './shell';
import { useShellCards } from './useShellCards';

/** Payment at a partner station: the driver selects the fuel, the nozzle, the amount and the card. */
export function OilDriverShell({ route }: ScreenProps<'OilDriverShell'>) {
  const { stationCode, stationName } = route.params.curStation;
  // This is only a starting value: if the station has no fuel with this code, the first fuel in
  // its list is used.
  const [goodsCode, setGoodsCode] = useState('0');
  const [selectedNozzle, setSelectedNozzle] = useState<string | number>();
  const [amount, setAmount] = useState('');
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const { cards, selectedCard, selectCard, loadCards } = useShellCards();

  // The position is requested anew for each load. Without one, both coordinates are undefined and
  // the station is still requested.
  const result = useServerData(async (code: string) => {
    const { latitude, longitude } = (await getPosition('latitude', 'point')) ?? {};
    return api.energy.singleStation({ stationCode: code, latitude, longitude });
  }, stationCode);
  const fuels = result.data?.oilPriceList ?? [];
  // The selected nozzle only counts if it dispenses the selected fuel. Otherwise, the driver could pay the price of a
  // different fuel.
  const selectedFuel = fuels.find((fuel) => fuel.goodsCode === goodsCode) ?? fuels[0];
  // Undefined unless the stored choice is in this fuel's list: with nozzles 3 and 5, a stored 7
  // gives undefined, and the checks in `openPaySheet` and `pay` both stop.
  const oilGun = selectedFuel?.oilGunNoList?.find((nozzle) => nozzle === selectedNozzle);

  // Reports only the first problem it finds. An empty amount and '0' both convert to 0 and are
  // refused here, before any cards are requested.
  function openPaySheet() {
    if (!oilGun) return tip('请选择枪号');
    if (!Number(amount)) return tip('请输入金额');
    return selectedCard ? setIsSheetOpen(true) : loadCardsAndOpenSheet();
  }
  async function loadCardsAndOpenSheet() {
    const usableCards = await loadCards(true);
    // An empty list and undefined differ: an empty list shows the tip that there are no usable
    // cards, while undefined ends here without a message.
    if (usableCards?.length) setIsSheetOpen(true);
    else if (usableCards) tip('暂无可用油卡');
  }

  async function pay() {
    if (!selectedCard) return;
    const { userAccountId } = selectedCard;
    setIsSheetOpen(false);
    // The station may have removed the selected fuel from its list since the payment sheet opened.
    if (!oilGun) return tip('请选择枪号');
    // The code, the price and the nozzle all come from the same derived fuel, so they belong
    // together in the order.
    const tradeOilOrder = { amount, code: selectedFuel.goodsCode, goodsPrice: fuelPriceOf(selectedFuel), oilGun };
    // The wait starts here and runs alongside the request, so a slow reply is not delayed further.
    // A fast reply is held back below until the wait is over, before a page or message box opens.
    const sheetAnimationPromise = waitForSheetAnimation();
    const reply = await withProgress('支付中...', async () => {
      // The card must be chosen before the order is sent. If the server refuses the choice, no
      // payment is requested.
      const cardReply = await api.energy.chooseCard({ userAccountId });
      // Returns undefined after showing the message, which tells the code below that there is no
      // payment reply to handle.
      if (!cardReply.success) return void tip(cardReply.msg);
      return api.energy.payOrder({ stationCode, stationName, tradeOilOrder, userAccountId });
    });
    if (!reply) return;
    await sheetAnimationPromise;
    if (reply.success) return closeAndGoTo('OilDriverShellFeedback', { data: reply });
    // Only a definite refusal leads to the feedback page, which offers another attempt. A lost
    // reply must not, since a second attempt could charge the card twice.
    if (!reply.isLost) return goTo('OilDriverShellFeedback', { data: reply });
    // No reply arrived, so the card may have been charged. Only its transactions show whether it was.
    showMessageBox({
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
        <ShellStationCard station={route.params.curStation} />
        {result.data && !selectedFuel ? <QVEmpty emptyImg="empty03" desc="该油站暂无油品" /> : null}
        {selectedFuel ? (
          <>
            <TilePicker
              title="请选择油号"
              options={fuels.map((fuel) => ({
                value: fuel.goodsCode ?? '',
                text: `${fuel.goodsCode ?? ''}#  ¥${formatFuelPrice(fuel)}/L`,
              }))}
              selectedValue={selectedFuel.goodsCode}
              onSelect={(code) => {
                setGoodsCode(String(code));
                // The same nozzle number can be listed for both fuels. Without this reset it would
                // stay selected, although the driver chose it for the previous fuel.
                setSelectedNozzle(undefined);
              }}
            />
            <TilePicker
              title="请选择枪号"
              options={(selectedFuel.oilGunNoList ?? []).map((value) => ({ value, text: String(value) }))}
              selectedValue={oilGun}
              onSelect={setSelectedNozzle}
            />
            <FormInput
              label="加油金额"
              placeholder="请输入金额"
              keyboardType="decimal-pad"
              unit="元"
              value={amount}
              onChange={(text) => setAmount(_.clearNoNum(text))}
              textStyles={amount !== '' && styles.amount}
              style={styles.amountRow}
            />
          </>
        ) : (
          <Loaded result={result}>{() => null}</Loaded>
        )}
      </ScrollView>
      <View style={styles.bar}>
        <WideButton text="去支付" onClick={openPaySheet} />
      </View>
      <ShellPaySheet
        visible={isSheetOpen}
        amount={amount}
        cards={cards}
        selectedCard={selectedCard}
        onSelectCard={selectCard}
        onPay={pay}
        onClose={() => setIsSheetOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24), gap: px2dp(24) },
  amountRow: { height: px2dp(112), paddingHorizontal: px2dp(28), borderRadius: px2dp(16), borderBottomWidth: 0 },
  amount: { fontSize: px2dp(36), fontWeight: 'bold' },
  bar: { padding: px2dp(24), backgroundColor: Colors.fill1 },
});
