/*
 * Shows the transactions of a card in a paged list, under a header whose title doubles as a type
 * filter. The chosen option shapes the request: its id is merged with the caller's fields into the
 * list's `params`, and `toRowProps` turns each loaded row into props for `TransactionRow`. Whether
 * the menu is open is separate state: tapping the title toggles it, while choosing an option,
 * tapping beside the options or the back-key callback closes it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBackKeyWhile } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, QVListView, Text, Touchable } from '@/common';
import { HelpButton } from '@/common/agreements/HelpButton';
import { type QVListViewProps } from '@/common/lists/QVListView';
import { StaleNoticeSlot } from '@/common/page/StaleNotice';
import { iconAssets, Picture } from '@/images';

import { OptionPopMenu, type PopOption } from './OptionPopMenu';
import { TransactionRow, type TransactionRowProps } from './TransactionRow';

type CardTransactionPageProps<Row, Fields> = {
  /** The transaction types to choose from; the first one means all types. */
  options: readonly PopOption[];
  /**
   * Only these list props are up to the caller; the page sets the rest itself. `NoInfer` makes
   * TypeScript infer `Fields` from `requestFields` alone, so a mismatch is reported here instead
   * of widening the type.
   */
  listSource: Pick<
    QVListViewProps<Row, NoInfer<Fields> & { transactionType: PopOption['id'] | '' }>,
    'url' | 'methods' | 'dataPropsName' | 'rowType' | 'accepts' | 'pageSize'
  >;
  /** Fields to send in addition to the selected type. */
  requestFields: Fields;
  toRowProps: (row: Row) => TransactionRowProps;
  /** The code of the platform's article that explains these transactions. */
  articleCode?: string;
};

/** The payments and deposits of one card. */
export function CardTransactionPage<Row, Fields extends object>({
  options,
  listSource,
  requestFields,
  toRowProps,
  articleCode,
}: CardTransactionPageProps<Row, Fields>) {
  // `options` must not be empty, because the title reads `selectedOption.text` on the first
  // render. The id is sent as `selectedOption.id || ''`, so id 3 goes out as 3 and id 0 as an
  // empty string.
  const [selectedOption, setSelectedOption] = useState(options[0]);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  useBackKeyWhile(isMenuOpen, () => setIsMenuOpen(false));
  return (
    <View style={styles.fill}>
      <QVHeader
        renderTitle={() => (
          <Touchable accessibilityRole="button" onPress={() => setIsMenuOpen(!isMenuOpen)} style={styles.title}>
            <Text style={styles.titleText}>{selectedOption.text}</Text>
            <Picture name="iconDownBlack" />
          </Touchable>
        )}
        renderRight={articleCode ? () => <HelpButton articleCode={articleCode} /> : undefined}
      />
      <StaleNoticeSlot />
      <View style={styles.fill}>
        <QVListView
          {...listSource}
          params={{ ...requestFields, transactionType: selectedOption.id || '' }}
          noMoreText="没有更多数据了"
          loadingTilte="正在加载更多数据.."
          renderRow={(row) => <TransactionRow {...toRowProps(row)} />}
          emptyText="您暂时还没有交易记录哦~"
          emptyImg="empty01"
        />
        {isMenuOpen && (
          <OptionPopMenu
            optionSource={options}
            optionIndex={selectedOption.id}
            activationFlag={iconAssets.iconActivationFlag}
            modalClick={() => setIsMenuOpen(false)}
            optionClick={(option) => {
              setSelectedOption(option);
              setIsMenuOpen(false);
            }}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: Colors.fill4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8), height: '100%', paddingHorizontal: px2dp(32) },
  titleText: { fontSize: px2dp(36), color: '#000' },
});
