import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { LabelRows, Loading, PictureMessage, Upload, useServerData } from '@/common';
import { hasAmount } from '@/common/waybill';

import type { ExceptionRecord } from './exceptions';
import { Block } from './parts/Block';

/** One reported exception, and what the company has made of it. */
export function DriverExceptionReportDetail({ route }: ScreenProps<'DriverExceptionReportDetail'>) {
  const { id } = route.params;
  const report = useServerData(() => api.supply.waybillAbnormalReportDetail<ExceptionRecord>({ id }), id);
  const { data } = report;
  if (!data) {
    if (report.loading) return <Loading />;
    return (
      <View style={styles.failed}>
        <PictureMessage
          picture="network_error"
          lines="加载失败，请检查网络后重试"
          button={{ text: '重新加载', onClick: report.run }}
        />
      </View>
    );
  }
  const pictures = (data.proof ?? []).map((fileId) => ({ fileId }));
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Block title={data.abnormalType || '异常信息'}>
        <LabelRows
          rows={[
            ['发生时间', data.abnormalTime],
            data.addressDetails ? ['发生地点', data.addressDetails] : null,
            ['异常原因', data.reason],
            hasAmount(data.money) && ['涉及金额', `${data.money}元`],
            data.remark ? ['处理备注', data.remark] : null,
          ]}
        />
        {pictures.length ? <Upload type="view" fileList={pictures} preview style={styles.pictures} /> : null}
      </Block>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  failed: { flex: 1, justifyContent: 'center' },
  pictures: { marginTop: px2dp(16) },
});
