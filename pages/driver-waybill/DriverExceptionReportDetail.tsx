/*
 * Loads a report by its id and shows it, using the list row from the navigation to fill in a type
 * or address that the reply lacks. `Loaded` hands the reply to `Report`, whose only state is the
 * video being watched. Place, amount and remark get a row only if they have a value, while time
 * and reason are passed on in any case.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { ExceptionReport } from '@/business/waybill/apiTypes';
import { fileUrlOf, hasAmount, LabelRows, Loaded, QVVideoViewer, Upload, useServerData } from '@/common';

import { Block } from './parts/Block';

/** Shows one reported exception and how the company has handled it. */
export function DriverExceptionReportDetail({ route }: ScreenProps<'DriverExceptionReportDetail'>) {
  const { id, item } = route.params;
  const reportResult = useServerData(api.supply.waybillAbnormalReportDetail, { id });
  return <Loaded result={reportResult}>{(report) => <Report report={report} listItem={item} />}</Loaded>;
}

/**
 * Wraps ids in the objects that `Upload` takes. Null and undefined become an empty list, so the
 * length checks below work without further tests.
 */
const toFiles = (ids?: string[] | null) => (ids ?? []).map((fileId) => ({ fileId }));

function Report({ report, listItem }: { report: ExceptionReport; listItem?: ExceptionReport }) {
  // `||` also skips an empty address, which `??` would keep. The title works the same way and ends
  // with '异常信息' if neither source has a type.
  const address = report.addressDetails || listItem?.addressDetails;
  // Holds the address of the video and also tells whether the viewer is open, so there is no
  // second flag to keep in step.
  const [videoUrl, setVideoUrl] = useState('');
  // The photos are read from `proof`, although the form sends them as `pictures`.
  const [pictures, videos] = [toFiles(report.proof), toFiles(report.videos)];
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Block title={report.abnormalType || listItem?.abnormalType || '异常信息'}>
        <LabelRows
          rows={[
            ['发生时间', report.abnormalTime],
            address ? ['发生地点', address] : null,
            ['异常原因', report.reason],
            hasAmount(report.money) && ['涉及金额', `${report.money}元`],
            report.remark ? ['处理备注', report.remark] : null,
          ]}
        />
        {pictures.length ? <Upload type="view" fileList={pictures} preview style={styles.files} /> : null}
        {videos.length ? (
          <Upload
            type="view"
            selectType="video"
            fileList={videos}
            onTouchImage={({ fileId }) => setVideoUrl(fileUrlOf(fileId))}
            style={styles.files}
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
  files: { marginTop: px2dp(16) },
});
