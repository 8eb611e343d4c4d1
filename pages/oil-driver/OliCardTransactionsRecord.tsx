import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, msg, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVEmpty, QVHeader, QVListView, QVSafeAreaView, Text, Touchable } from '@/common';
import { dateForm, OptionPopMenu, type PopOption } from '@/common/cards';
import { iconAssets, Picture } from '@/images';

import { ExplainButton } from './parts/ExplainButton';
import { TransactionRow } from './parts/TransactionRow';
import { type CardTransaction, isOut, signed, titleOf } from './transactions';

const list = {
  url: 'energy-app-api/api/v1/Verification/pageTransaction',
  methods: 'GET',
  dataPropsName: 'data.records',
  pageSize: 15,
} as const;

const options: PopOption[] = [
  { id: 0, text: '全部', icon: iconAssets.iconAllOil, activateIcon: iconAssets.iconAllOilActivate },
  { id: 1, text: '核销', icon: iconAssets.iconConsumeOil, activateIcon: iconAssets.iconConsumeOilActivate },
  { id: 2, text: '拨油', icon: iconAssets.iconConfigOil, activateIcon: iconAssets.iconIssueOilActivate },
  { id: 3, text: '配油', icon: iconAssets.iconIssueOil, activateIcon: iconAssets.iconConfigOilActivate },
];

/** What was paid with one card and what came onto it. */
export function OliCardTransactionsRecord({ route }: ScreenProps<'OliCardTransactionsRecord'>) {
  const { cardData, oilCardType } = route.params;
  const [chosen, setChosen] = useState(options[0]);
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => () => msg.emit('setUpQrCodeInterval'), []);

  function row(one: CardTransaction) {
    const { pumpOilNo, transactionType, state, money, createTime } = one;
    const isRefuel = Number(transactionType) === 1 && pumpOilNo;
    const open = () => goTo('WriteOffDetails', { pumpOilNo: pumpOilNo!, backRouteName: 'OliCardTransactionsRecord' });
    return (
      <TransactionRow
        title={titleOf(one)}
        amount={signed(state, money)}
        isOut={isOut(state)}
        time={dateForm(createTime, 'yyyy-MM-dd hh:mm:ss')}
        onClick={isRefuel ? open : undefined}
      />
    );
  }

  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader
        renderTitle={() => (
          <Touchable accessibilityRole="button" onPress={() => setIsOpen(!isOpen)} style={styles.title}>
            <Text style={styles.titleText}>{chosen.text}</Text>
            <Picture name="iconDownBlack" />
          </Touchable>
        )}
        renderRight={() => <ExplainButton />}
      />
      <View style={styles.page}>
        <QVListView
          {...list}
          params={{ id: cardData.accountCarownerId, transactionType: chosen.id || '', type: oilCardType }}
          noMoreText="没有更多数据了"
          renderRow={row}
          renderEmpty={() => <QVEmpty emptyImg="empty01" desc="您暂时还没有交易记录哦~" boxStyle={styles.empty} />}
        />
        {isOpen && (
          <OptionPopMenu
            optionSource={options}
            optionIndex={chosen.id}
            activationFlag={iconAssets.iconActivationFlag}
            modalClick={() => setIsOpen(false)}
            optionClick={(option) => {
              setChosen(option);
              setIsOpen(false);
            }}
          />
        )}
      </View>
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), height: '100%', paddingHorizontal: px2dp(32) },
  titleText: { fontSize: px2dp(36), color: '#000' },
  empty: { marginTop: px2dp(180) },
});
