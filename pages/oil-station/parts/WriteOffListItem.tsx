/*
 * Shows one unpaid fuel purchase as a card: `toTicketFields` turns the ticket into texts for the
 * grid, and the button below leaves the next step to the caller through `btnClick`.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import type { RefuelTicket } from '@/business/scanner/writeOffRefuel';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type Field, FieldGrid } from './FieldGrid';

/**
 * Amount, price and litres arrive as hundredths: 950 is shown as ￥9.50, 785 as 7.85 and 121 as
 * 1.21L. A missing `createTime` must give an empty text, because `dayjs(undefined)` is the current
 * time.
 */
const toTicketFields = ({ amount, gasType, price, liter, gunNo, createTime }: RefuelTicket): Field[] => [
  ['加油金额', `￥${_.calculatJD(amount, 1)}`, 'amount'],
  ['油品名称', gasType ?? ''],
  ['油品单价', `${_.calculatJD(price, 1)}元 / 升`],
  ['加油升数', `${_.calculatJD(liter, 1)}L`],
  ['加油枪号', `${gunNo ?? ''}号`],
  ['加油时间', createTime ? dayjs(createTime).format('YYYY.MM.DD HH:mm') : '', 'wide'],
];

/** A fuel purchase that a pump has reported and nobody has paid for yet. */
export const WriteOffListItem = ({ ticket, btnClick }: { ticket: RefuelTicket; btnClick: () => unknown }) => (
  <View style={styles.card}>
    <FieldGrid fields={toTicketFields(ticket)} />
    <Touchable accessibilityRole="button" onPress={btnClick} style={styles.action}>
      <Text style={styles.text}>去核销</Text>
      <Picture name="iconRightBlue" />
    </Touchable>
  </View>
);

/**
 * The card has no bottom padding, because the button with its fixed height forms the lower edge.
 */
const styles = StyleSheet.create({
  card: {
    margin: px2dp(24),
    marginBottom: 0,
    paddingHorizontal: px2dp(28),
    paddingTop: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  action: {
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: px2dp(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  text: { fontSize: px2dp(30), fontWeight: '500', color: Colors.primary4 },
});
