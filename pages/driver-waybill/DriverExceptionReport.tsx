import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { closeAndGoTo, goBack, pushPage, type ScreenProps, tip, useOnAppReturn } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  type AttachedFile,
  BottomSubmitBar,
  FormSelect,
  getPosition,
  HeaderButton,
  QVHeader,
  Row,
  showFailure,
  Text,
  useServerData,
  withProgress,
} from '@/common';
import { Picture } from '@/images';
import { Toast } from '@/ui-kit';

import { type ExceptionType, placeFields } from './exceptions';
import { type Details, ExceptionDetails } from './parts/ExceptionDetails';
import { ExceptionTypeSheet } from './parts/ExceptionTypeSheet';

const second = 'YYYY-MM-DD HH:mm:ss';
const askTime = () =>
  DataModule.selectDate({
    format: 'yyyy-MM-dd HH:mm:ss',
    title: '时间选择',
    themeColor: Colors.primary4,
    showFocusDateInfo: 0,
    defaultTime: dayjs().format(second),
    maxTime: dayjs().format('YYYY-MM-DD'),
  });

const idsOf = (files: readonly AttachedFile[]) => files.map(({ fileId }) => fileId);

/** A form in which drivers tell their company about a problem on the road, with the place, photos and a video. */
export function DriverExceptionReport({ route }: ScreenProps<'DriverExceptionReport'>) {
  const { data: waybill, isAboveRecords } = route.params;
  const { transportId, transportNo } = waybill;
  const types = useServerData(() => api.supply.listAbnormalType<ExceptionType[] | null>({ transportNo }), transportNo);
  const [type, setType] = useState<ExceptionType>();
  const [isChoosing, setChoosing] = useState(false);
  const [time, setTime] = useState('');
  const [details, setDetails] = useState<Details>({ reason: '', pictures: [], videos: [] });
  // The driver's position when they start to fill in the form, not when they submit it.
  const place = useRef<ReturnType<typeof getPosition>>(undefined);
  useEffect(() => {
    place.current = getPosition('latitude');
  }, []);
  useOnAppReturn(() => {
    const { reason, pictures, videos } = details;
    if (!type && !time && !reason && !pictures.length && !videos.length) place.current = getPosition('latitude');
  });

  const seeRecords = () => pushPage('DriverExceptionReportRecord', { data: waybill });
  async function chooseTime() {
    setTime((await askTime()) ?? time);
  }

  async function submit() {
    if (!type) return Toast.info('请选择异常类型');
    if (!time) return Toast.info('请选择发生时间');
    const reply = await withProgress('提交中...', async () =>
      api.supply.waybillAbnormalReport({
        transportId,
        transportNo,
        abnormalId: type.id,
        abnormalTime: time,
        reason: details.reason,
        pictures: idsOf(details.pictures),
        videos: idsOf(details.videos),
        ...placeFields(await place.current),
      }),
    );
    if (!reply.success) return showFailure(reply, seeRecords, tip, '异常可能已经上报');
    tip('上报成功');
    // Another, partly filled-in form may be open below the records page. Going back keeps that form.
    if (isAboveRecords) goBack();
    else closeAndGoTo('DriverExceptionReportRecord', { data: waybill });
  }

  const hasTypes = types.loading || types.failed || Boolean(types.data?.length);
  return (
    <View style={styles.page}>
      <QVHeader title="异常上报" renderRight={() => <HeaderButton text="上报记录" onClick={seeRecords} />} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.card}>
          {hasTypes ? (
            <FormSelect
              label="异常类型"
              placeholder="请选择类型"
              selected={{ value: type?.abnormalType }}
              onPress={() => setChoosing(true)}
              onRetry={types.failed ? types.reload : undefined}
            />
          ) : (
            <Row label="异常类型" style={styles.none} right={<Text style={styles.noneText}>暂无异常类型</Text>}>
              <Picture name="iconWaringGray" size={px2dp(32)} style={styles.noneIcon} />
            </Row>
          )}
          <FormSelect label="发生时间" placeholder="请选择发生时间" selected={{ value: time }} onPress={chooseTime} />
        </View>
        <ExceptionDetails
          details={details}
          onChange={(change) => setDetails((previous) => ({ ...previous, ...change(previous) }))}
        />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      {isChoosing ? (
        <ExceptionTypeSheet
          types={types.data ?? []}
          chosen={type}
          onChoose={setType}
          onClose={() => setChoosing(false)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  none: { height: 50 },
  noneIcon: { alignSelf: 'flex-end', marginRight: px2dp(8) },
  noneText: { fontSize: px2dp(28), color: Colors.text3 },
});
