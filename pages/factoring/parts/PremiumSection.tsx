/*
 * Presents an insurer's quotation as a card with the total price, followed by a card with one
 * table per type of insurance. The quotation's three lists are paired with their titles, and the
 * lists that are absent are dropped before anything is drawn. The second card disappears when none
 * remain.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { LabelRows, SectionCard, Text } from '@/common';

import type { Quotation } from '../applicationDetails';

import { Table, TableColumn } from './Table';

/** Shows the insurer's total price and the coverage of each type of insurance. */
export function PremiumSection({ quotation }: { quotation: Quotation }) {
  // The filter removes null and undefined lists. An empty array is truthy and stays, so its title
  // and the table's header row are still shown. The order here is the order on screen.
  const groups = [
    { title: '交强险', items: quotation.mandatoryInsurance },
    { title: '商业险', items: quotation.businessInsurance },
    { title: '附加险', items: quotation.appendInsurance },
  ].filter(({ items }) => items);
  // Unlike the amounts in other cards, the total is passed on as it arrives, without
  // parseFormatNum.
  return (
    <>
      <SectionCard>
        <LabelRows
          labelStyle={styles.boldText}
          valueStyle={styles.boldText}
          rows={[['保费总计(元)', quotation.allTotalAmount]]}
        />
      </SectionCard>
      {groups.length > 0 ? (
        <SectionCard>
          <View style={styles.groups}>
            {groups.map(({ title, items }) => (
              <View key={title} style={styles.group}>
                <Text style={styles.boldText}>{title}</Text>
                <Table dataSource={items}>
                  <TableColumn label="承保险种类别" prop="insuranceName" />
                  <TableColumn label="保障金额(元)" prop="sumInsured" />
                </Table>
              </View>
            ))}
          </View>
        </SectionCard>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  boldText: { fontWeight: 'bold', color: Colors.text6 },
  groups: { gap: px2dp(32) },
  group: { gap: px2dp(16) },
});
