/*
 * Shows a fixed set of notes and, for a first application, a button that leads on to the repayment
 * estimate. The application data comes in through the route and is handed unchanged to
 * `requestAndShowEstimate`. Without that data or the first-application flag, the page is only for
 * reading and has no button.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar, Text } from '@/common';

import { requestAndShowEstimate } from './applications';

type Note = { title: string; text: string; points?: string[] };

/**
 * Shown in this order. Titles serve as React keys, as do the points within a note, so they must be
 * unique there. A note without `points` gets an empty array when rendered.
 */
const notes: Note[] = [
  {
    title: '申请Lendiva',
    text: '您可以直接提交以物流公司名义提交保理融资申请，也可以审核司机提交的申请，并提交保理融资申请；',
  },
  {
    title: '关于还款',
    text: '物流公司提交的申请您可以直接进行还款；若司机提交的申请，司机逾期未还时，物流公司有绝对的追索权，替司机归还应还款项；',
  },
  {
    title: '申请条件',
    text: '申请前需提前完成以下操作：',
    points: ['提交完整的客户资料（银行资料）', '开通业务账户', '分配业务额度', '线下签署主合同，并上传至系统'],
  },
];

/** Notes that a company must read before it borrows. Its first application goes through this page. */
export function RequestAgreementScreen({ route }: ScreenProps<'RequestAgreementScreen'>) {
  // Both values are needed for the button. Testing `applyInfo` also ensures that `onSubmit` never
  // passes undefined.
  const { isFirstSubmit, applyInfo } = route.params;
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.heading}>提交Lendiva申请前，请先认真阅读本须知：</Text>
        {notes.map(({ title, text, points = [] }) => (
          <View key={title} style={styles.note}>
            <View style={styles.row}>
              <View style={styles.ring} />
              <Text style={styles.title}>{title}</Text>
            </View>
            <Text style={styles.text}>{text}</Text>
            {points.map((point) => (
              <View key={point} style={styles.row}>
                <View style={styles.dot} />
                <Text style={styles.text}>{point}</Text>
              </View>
            ))}
          </View>
        ))}
      </ScrollView>
      {isFirstSubmit && applyInfo ? (
        <BottomSubmitBar title="下一步" onSubmit={() => requestAndShowEstimate(applyInfo)} />
      ) : null}
    </View>
  );
}

const gold = '#A5825B';
/**
 * `text` needs `flexShrink` because React Native does not shrink row children by default, and a
 * long point beside its dot would run off the page. The border of `ring` leaves a hole of 18 - 2 *
 * 5 = 8 units before scaling.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { gap: px2dp(36), padding: px2dp(32) },
  heading: { fontSize: px2dp(30), lineHeight: px2dp(44), fontWeight: 'bold' },
  note: { gap: px2dp(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(14) },
  ring: { width: px2dp(18), height: px2dp(18), borderRadius: px2dp(9), borderWidth: px2dp(5), borderColor: gold },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: gold },
  text: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text4 },
  dot: { width: px2dp(8), height: px2dp(8), borderRadius: px2dp(4), backgroundColor: Colors.text2 },
});
