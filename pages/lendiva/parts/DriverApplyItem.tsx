/*
 * Shows one application as a card for the logistics company, with its amount, plan, applicant and
 * video. The card holds no state and sends no request: taps go to the callbacks of the parent,
 * except for the plan link, which navigates by itself. Two fields drive the status: `appState`
 * supplies the visible name and its colour, while `state.code` decides which action button
 * appears.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { Button, LabelRows, Text, Touchable } from '@/common';

import type { DriverApplication } from '../apiTypes';
import { applicationStateColorOf } from '../applications';

import { VideoTile } from './VideoTile';

/**
 * `onclick` handles a tap on the card, `examine` the review button and `submitFactoring` the
 * button that passes an approved application on.
 */
type DriverApplyItemProps = {
  data: DriverApplication;
  onclick: () => unknown;
  examine: () => unknown;
  submitFactoring: () => unknown;
};

/** A driver's loan application, with the next action for the company. */
export function DriverApplyItem({ data, onclick, examine, submitFactoring }: DriverApplyItemProps) {
  // The default replaces undefined only; a null id would be passed on as it is.
  const { appState, borrowMoney, factoringTypeId = '', state } = data;
  // The repayment page gets the amount and the plan type, not the application's id. A missing
  // amount becomes 0.
  const openPlan = () =>
    goTo('LendivaRepaymentDetailed', { applyInfo: { applyAmount: borrowMoney ?? 0, factoringTypeId } });
  return (
    <Touchable onPress={onclick} style={styles.card}>
      <View style={styles.header}>
        <View>
          <Text style={styles.caption}>申请金额(元)</Text>
          <Text style={styles.amount}>{parseFormatNum(borrowMoney)}</Text>
        </View>
        <Text style={[styles.state, { color: applicationStateColorOf(appState) }]}>{appState?.name}</Text>
      </View>
      <LabelRows
        style={styles.rows}
        rows={[
          [
            '分期期数:',
            <Text key="plan" style={styles.periods}>
              <Text accessibilityRole="link" onPress={openPlan} style={styles.link}>
                {'查看还款明细  '}
              </Text>
              {`分${data.period ?? 0}期`}
            </Text>,
          ],
          ['申请时间:', data.createTime],
          ['申请司机:', `${data.applyCustName ?? ''} ${data.applyCustPhone ?? ''}`],
          ['影像信息:', <VideoTile key="video" fileId={data.applyVideoFileId} />],
        ]}
      />
      {state?.code === 'BE_LOGISTICS_AUDIT' && <Button.Submit text="审核" onClick={examine} boxStyle={styles.button} />}
      {state?.code === 'LOGISTICS_APPROVE' && (
        <Button.Submit text="提交保理" onClick={submitFactoring} boxStyle={styles.button} />
      )}
    </Touchable>
  );
}

/**
 * `state.code` has one value at a time, so at most one button is shown, aligned to the right edge.
 * Its radius of 34 is half its height of 68, which makes the ends round.
 */
const styles = StyleSheet.create({
  card: { gap: px2dp(16), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  caption: { fontSize: px2dp(24), color: Colors.text3 },
  amount: { fontSize: px2dp(44), fontWeight: 'bold' },
  state: { fontSize: px2dp(28), fontWeight: 'bold' },
  rows: { paddingHorizontal: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
  periods: { fontSize: px2dp(28) },
  link: { color: Colors.primary4 },
  button: { alignSelf: 'flex-end', width: px2dp(180), height: px2dp(68), borderRadius: px2dp(34) },
});
