import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { LabelRows, SectionCard, Text } from '@/common';

import type { Premiums } from '../applyDetail';

import { Table, TableColumn } from './Table';

/** Shows the insurer's total price and the coverage of each type of insurance. */
export function PremiumSection({ premiums }: { premiums: Premiums }) {
  const kinds = [
    { title: '交强险', covers: premiums.mandatoryInsurance },
    { title: '商业险', covers: premiums.businessInsurance },
    { title: '附加险', covers: premiums.appendInsurance },
  ].filter(({ covers }) => covers);
  return (
    <>
      <SectionCard>
        <LabelRows
          labelStyle={styles.strong}
          valueStyle={styles.strong}
          rows={[['保费总计(元)', premiums.allTotalAmount]]}
        />
      </SectionCard>
      {kinds.length > 0 ? (
        <SectionCard>
          <View style={styles.kinds}>
            {kinds.map(({ title, covers }) => (
              <View key={title} style={styles.kind}>
                <Text style={styles.strong}>{title}</Text>
                <Table dataSource={covers}>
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
  strong: { fontWeight: 'bold', color: Colors.text6 },
  kinds: { gap: px2dp(32) },
  kind: { gap: px2dp(16) },
});
