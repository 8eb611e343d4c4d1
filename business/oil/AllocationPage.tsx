import { type ReactNode, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { goBack, remountAndGoTo, type RouteName, tip, useDeviceResult } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import {
  HeaderButton,
  InfoSheet,
  mayHaveSucceeded,
  QVHeader,
  type ServerData,
  showAlert,
  showFailure,
  Text,
} from '@/common';
import { Submit } from '@/common/buttons/Submit';
import type { PictureName } from '@/images';

import { AllocationCardRow } from './AllocationCardRow';
import { AllocationTotals } from './AllocationTotals';
import { ConfirmBar } from './ConfirmBar';
import { EqualAmountDialog } from './EqualAmountDialog';
import { formatBalance, holderLabelsOf, type OilSubCard, sumAmounts, unknownAmount } from './records';

type AllocationPageProps = {
  /** The only card to allocate money to. If omitted, the user selects the cards. */
  card?: OilSubCard;
  /** The page that opened this one. It is remounted when the user returns to it. */
  routeFrom: RouteName;
  balanceTitle?: string;
  /** The balance of the account that the money comes from. */
  balanceResult: ServerData<number | string | null | undefined>;
  /** Whether a balance of 0 is shown as unknown. */
  hidesZeroBalance?: boolean;
  /** Whether to clear the amount field after the amount has been applied to all cards. */
  clearsEqualAmountOnApply?: boolean;
  /** Opens the page where the user selects cards. That page returns them in an "oilCardList" event. */
  openCardSelection: (cards: OilSubCard[]) => unknown;
  /** Further fields, shown above the cards. */
  extraFields?: ReactNode;
  /** Returns an error message if anything else prevents the allocation. */
  validateExtraConditions?: (cards: readonly OilSubCard[]) => string | undefined;
  /** Each card has its amount in `money`. */
  send: (cards: OilSubCard[]) => Promise<ServerReply>;
  /** Opens the allocation records on top of the form. */
  openRecords: () => unknown;
};

const isSameCard = (a: OilSubCard, b: OilSubCard) =>
  (a.uniqueKey ?? a.userAccountId) === (b.uniqueKey ?? b.userAccountId);

/** Returns why an allocation can't be sent yet, or undefined if it can. */
export function validateCardAllocations(
  cards: readonly OilSubCard[],
  /** Returns an error message if anything else prevents the allocation. */
  validateExtraConditions?: AllocationPageProps['validateExtraConditions'],
) {
  if (!cards.length) return '请选择油卡';
  return (
    validateExtraConditions?.(cards) ?? (cards.every(({ money }) => Number(money) > 0) ? undefined : '请填写拨油金额')
  );
}

/** Allocates money from an account to one of its cards, or to several at once. */
export function AllocationPage({ card, routeFrom, extraFields, ...props }: AllocationPageProps) {
  const [cards, setCards] = useState<OilSubCard[]>(card ? [{ ...card, money: '' }] : []);
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const [equalAmount, setEqualAmount] = useState('');
  const [openedCard, setOpenedCard] = useState<OilSubCard>();
  const { data: balance, failed, reload: reloadBalance } = props.balanceResult;
  const balanceText = formatBalance(balance, props.hidesZeroBalance);
  useDeviceResult('oilCardList', setCards);

  const openCardSelection = () => props.openCardSelection(cards);
  const changeAmount = (changedCard: OilSubCard, money: string) =>
    setCards((previous) =>
      previous.map((oilSubCard) => (isSameCard(oilSubCard, changedCard) ? { ...oilSubCard, money } : oilSubCard)),
    );

  async function submit() {
    const errorMessage = validateCardAllocations(cards, props.validateExtraConditions);
    if (errorMessage) return tip(errorMessage);
    const reply = await props.send(cards);
    if (reply.success) {
      tip('拨油成功');
      return remountAndGoTo(routeFrom);
    }
    // The balances were passed in with the cards. They may be outdated now, because the money may have arrived, so show
    // them as unknown.
    if (mayHaveSucceeded(reply))
      setCards((previous) => previous.map((oilSubCard) => ({ ...oilSubCard, balanceMoney: unknownAmount })));
    showFailure(reply, props.openRecords, showAlert);
  }
  function applyEqualAmount() {
    setCards((previous) => previous.map((oilSubCard) => ({ ...oilSubCard, money: equalAmount })));
    if (props.clearsEqualAmountOnApply) setEqualAmount('');
  }

  const headerButtons: [string, PictureName, () => unknown][] = [
    ['选择油卡', 'iconAddBlueBg', openCardSelection],
    ['等额分配', 'iconDenge', () => setIsDialogOpen(true)],
  ];
  const header = (
    <View style={styles.header}>
      <AllocationTotals
        caption={props.balanceTitle}
        balance={balanceText}
        onRetry={failed ? reloadBalance : undefined}
        total={sumAmounts(cards.map(({ money }) => money))}
      />
      {extraFields ? <View style={styles.card}>{extraFields}</View> : null}
      <View style={styles.row}>
        <Text style={styles.count}>{`油卡数量：${cards.length}`}</Text>
        {!card && cards.length
          ? headerButtons.map(([text, icon, onClick]) => (
              <HeaderButton key={text} text={text} icon={icon} onClick={onClick} />
            ))
          : null}
      </View>
    </View>
  );
  return (
    <View style={styles.page}>
      <QVHeader title="拨油" />
      <FlatList
        data={cards}
        keyExtractor={({ uniqueKey, userAccountId }) => uniqueKey ?? userAccountId ?? ''}
        keyboardShouldPersistTaps="handled"
        // On Android, the keyboard makes the list shorter. If this clipped the focused field, the keyboard would close
        // again immediately.
        removeClippedSubviews={false}
        ListHeaderComponent={header}
        ListEmptyComponent={
          <Submit
            text="选择油卡"
            icon={{ picture: 'iconAddBlueBg' }}
            onClick={openCardSelection}
            boxStyle={styles.selectButton}
            btnTextStyle={styles.selectButtonText}
          />
        }
        renderItem={({ item }) => (
          <AllocationCardRow
            card={item}
            onAmountChange={(money) => changeAmount(item, money)}
            onDelete={
              card ? undefined : () => setCards((previous) => previous.filter((other) => !isSameCard(item, other)))
            }
            onHoldersPress={() => setOpenedCard(item)}
          />
        )}
        style={styles.form}
        contentContainerStyle={styles.content}
      />
      <ConfirmBar onCancel={goBack} onConfirm={submit} />
      {isDialogOpen ? (
        <EqualAmountDialog
          cardCount={cards.length}
          balance={balance ?? undefined}
          balanceText={balanceText}
          amount={equalAmount}
          onAmountChange={setEqualAmount}
          onClose={() => setIsDialogOpen(false)}
          onSubmit={applyEqualAmount}
        />
      ) : null}
      <InfoSheet
        visible={Boolean(openedCard)}
        title="全部驾驶员"
        onClose={() => setOpenedCard(undefined)}
        buttonText="确定"
      >
        {openedCard &&
          holderLabelsOf(openedCard).map((holderLabel) => (
            <Text key={holderLabel} style={styles.holder}>
              {holderLabel}
            </Text>
          ))}
      </InfoSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  form: { flex: 1 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  header: { gap: px2dp(20) },
  card: { borderRadius: px2dp(16), overflow: 'hidden', backgroundColor: Colors.fill1 },
  row: { minHeight: px2dp(56), flexDirection: 'row', alignItems: 'center' },
  count: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  selectButton: {
    width: '100%',
    height: px2dp(120),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.primary4,
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  selectButtonText: { fontSize: px2dp(30), color: Colors.primary4 },
  holder: { fontSize: px2dp(28), lineHeight: px2dp(64), color: Colors.text5 },
});
