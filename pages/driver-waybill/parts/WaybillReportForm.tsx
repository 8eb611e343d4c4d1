import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { WaybillHeading, type WaybillLabel } from '@/business/waybill';
import { BottomSubmitBar, Notice, TruckPlateContext } from '@/common';
import type { Action } from '@/common/buttons/useGuardedPress';

import { WaybillReportSection, type WaybillReportSectionProps } from './WaybillReportSection';

type WaybillReportFormProps = Omit<WaybillReportSectionProps, 'reportIndex'> & {
  /** Undefined if the page that opened the form doesn't know which truck it is. */
  waybill?: WaybillLabel;
  onSubmit: Action;
  /** Whether the last submission got no reply. The report may or may not have arrived. */
  hasNoReply?: boolean;
  children?: ReactNode;
};

/** Shows one or more report forms, with one button that sends them all. */
export function WaybillReportForm({ waybill, onSubmit, hasNoReply, children, ...props }: WaybillReportFormProps) {
  return (
    <View style={styles.page}>
      <WaybillHeading {...waybill} />
      {hasNoReply ? <Notice text="网络不稳定，填写的内容已保留，请稍后再次提交" /> : null}
      {children}
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <TruckPlateContext value={waybill?.carNo}>
          {props.editor.reports.map((_, reportIndex) => (
            <WaybillReportSection key={reportIndex} {...props} reportIndex={reportIndex} />
          ))}
        </TruckPlateContext>
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={onSubmit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24), paddingBottom: px2dp(250) },
});
