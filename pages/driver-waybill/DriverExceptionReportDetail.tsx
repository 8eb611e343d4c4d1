import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { fileUrlOf, hasAmount, LabelRows, Loaded, QVVideoViewer, Upload, useServerData } from '@/common';

import type { ExceptionRecord } from './exceptions';
import { Block } from './parts/Block';

/** Shows one reported exception and how the company has handled it. */
export function DriverExceptionReportDetail({ route }: ScreenProps<'DriverExceptionReportDetail'>) {
  const { id, item } = route.params;
  const reportResult = useServerData(() => api.supply.waybillAbnormalReportDetail<ExceptionRecord>({ id }), id);
  return <Loaded result={reportResult}>{(record) => <Report record={record} row={item} />}</Loaded>;
}

const filesOf = (ids?: string[] | null) => (ids ?? []).map((fileId) => ({ fileId }));

function Report({ record, row }: { record: ExceptionRecord; row?: ExceptionRecord }) {
  const address = record.addressDetails || row?.addressDetails;
  const [videoUrl, setVideoUrl] = useState('');
  const [pictures, videos] = [filesOf(record.proof), filesOf(record.videos)];
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Block title={record.abnormalType || row?.abnormalType || '异常信息'}>
        <LabelRows
          rows={[
            ['发生时间', record.abnormalTime],
            address ? ['发生地点', address] : null,
            ['异常原因', record.reason],
            hasAmount(record.money) && ['涉及金额', `${record.money}元`],
            record.remark ? ['处理备注', record.remark] : null,
          ]}
        />
        {pictures.length ? <Upload type="view" fileList={pictures} preview style={styles.pictures} /> : null}
        {videos.length ? (
          <Upload
            type="view"
            selectType="video"
            fileList={videos}
            onTouchImage={({ fileId }) => setVideoUrl(fileUrlOf(fileId))}
            style={styles.pictures}
          />
        ) : null}
      </Block>
      <QVVideoViewer visible={Boolean(videoUrl)} source={{ uri: videoUrl }} closeIcon onClose={() => setVideoUrl('')} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  pictures: { marginTop: px2dp(16) },
});
