/*
 * Shows the user's applications as a paged list, in which a tap on a row opens InsuranceApplyMy
 * with the application's number. The list source supplies the records, and renderRow turns each
 * into a row with a state badge. Both ways of going back share one handler, which picks the target
 * from the routerFrom parameter.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useBackKey } from '@/app/host';
import { goBack, goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, QVListView, Text, Touchable } from '@/common';

import type { ApplicationRecord } from './apiTypes';
import { StateBadge } from './parts/StateBadge';

/**
 * Lists the user's insurance applications and their states. Going back leads to the insurance home page, or to the form
 * that opened the list.
 */
export function InsuranceApplyListMy({ route }: ScreenProps<'InsuranceApplyListMy'>) {
  // InsuranceMain passes no routerFrom and InsuranceFeedBack passes its own name, so from both of
  // them going back leads to InsuranceMain.
  const handleBack = () => (route.params.routerFrom === 'InsuranceApplyForm' ? goBack() : goTo('InsuranceMain'));
  useBackKey(handleBack);
  // The label and the value test plateNumber in the same way, so they can't disagree: without a
  // plate number, the row shows the VIN under the VIN label.
  const renderRow = ({ applyTransactionNo, plateNumber, vehicleNo, createTime, auditState }: ApplicationRecord) => (
    <Touchable
      accessibilityRole="button"
      onPress={() => goTo('InsuranceApplyMy', { applyTransactionNo })}
      style={styles.row}
    >
      <View style={styles.details}>
        <Text style={styles.text}>
          {plateNumber ? '车  牌  号：' : '车  架  号：'}
          <Text style={styles.value}>{plateNumber || vehicleNo}</Text>
        </Text>
        <Text style={styles.text}>
          提交时间：<Text style={styles.value}>{createTime || '-'}</Text>
        </Text>
      </View>
      <StateBadge state={auditState} />
    </Touchable>
  );
  return (
    <View style={styles.page}>
      <QVHeader title="我的申请" onLeftMenuPress={handleBack} />
      <QVListView
        {...lists.insurance.pageApply}
        keyProps="applyTransactionNo"
        renderRow={renderRow}
        emptyText="您暂时没有申请"
        emptyImg="empty01"
        noMoreText="没有更多啦~"
      />
    </View>
  );
}

/**
 * The details take up the free width, which keeps the badges aligned at the right edge whatever
 * the length of the text.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: px2dp(24),
    marginHorizontal: px2dp(24),
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  details: { flex: 1, gap: px2dp(16) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  value: { fontWeight: 'bold', color: Colors.text6 },
});
