/*
 * Collects an exception report in local state and sends it in one request. The types come from the
 * server, the time from the host's picker, and the reason, photos and videos from a child
 * component that hands back partial changes. The position is requested separately: a ref holds its
 * promise from mounting on, and `submit` awaits it. After success the driver ends up on the
 * records page, by going back if the form was opened from there.
 */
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
  TruckPlateContext,
  useServerData,
  withProgress,
} from '@/common';
import { Picture } from '@/images';
import { Toast } from '@/ui-kit';

import type { ExceptionType } from './apiTypes';
import { toPositionFields } from './exceptions';
import { ExceptionDetailsInput, type ExceptionFields } from './parts/ExceptionDetailsInput';
import { ExceptionTypeSheet } from './parts/ExceptionTypeSheet';

/**
 * dayjs writes this pattern with YYYY and DD, the host's picker with yyyy and dd. Keep the two in
 * step: the picked text, such as '2026-12-23 08:05:00', is sent unchanged as `abnormalTime`.
 */
const timeFormat = 'YYYY-MM-DD HH:mm:ss';
/**
 * A function rather than a constant, so that the default and the latest day follow the clock each
 * time the picker opens.
 */
const pickTime = () =>
  DataModule.selectDate({
    format: 'yyyy-MM-dd HH:mm:ss',
    title: '时间选择',
    themeColor: Colors.primary4,
    showFocusDateInfo: 0,
    defaultTime: dayjs().format(timeFormat),
    maxTime: dayjs().format('YYYY-MM-DD'),
  });

const fileIdsOf = (files: readonly AttachedFile[]) => files.map(({ fileId }) => fileId);

/** A form in which drivers report a problem on the road to their company, with the place, photos and a video. */
export function DriverExceptionReport({ route }: ScreenProps<'DriverExceptionReport'>) {
  const { data: waybill, isOpenedFromRecords } = route.params;
  const { transportId, transportNo } = waybill;
  const typesResult = useServerData(api.supply.listAbnormalType, { transportNo });
  // Stays undefined until a type is chosen. Both the check in `submit` and the test for an
  // untouched form depend on this.
  const [type, setType] = useState<ExceptionType>();
  const [isTypeSheetOpen, setIsTypeSheetOpen] = useState(false);
  const [time, setTime] = useState('');
  // The child passes a function that returns only the fields it changes. Merging them into the
  // previous state keeps, for example, text typed while a photo was being added.
  const [details, setDetails] = useState<ExceptionFields>({ reason: '', pictures: [], videos: [] });
  // The driver's position when they start to fill in the form, not when they submit it.
  const positionPromiseRef = useRef<ReturnType<typeof getPosition>>(undefined);
  useEffect(() => {
    // Storing the promise instead of awaiting it keeps the form usable while the position is still
    // being determined.
    positionPromiseRef.current = getPosition('latitude');
  }, []);
  // A driver who opens the form at A and returns to it untouched at B reports B. Once a single
  // field is filled in, the position stays. Without this condition, switching apps halfway through
  // would move the report to a later place.
  useOnAppReturn(() => {
    const { reason, pictures, videos } = details;
    if (!type && !time && !reason && !pictures.length && !videos.length)
      positionPromiseRef.current = getPosition('latitude');
  });

  const openRecords = () => pushPage('DriverExceptionReportRecord', { data: waybill });
  async function selectTime() {
    // If the picker yields null or undefined, the earlier time is kept.
    setTime((await pickTime()) ?? time);
  }

  async function submit() {
    // Only the type and time are required. The reason, photos and videos may be empty.
    if (!type) return Toast.info('请选择异常类型');
    if (!time) return Toast.info('请选择发生时间');
    // The position is awaited inside the callback, so the progress message covers that wait as
    // well as the request.
    const reply = await withProgress('提交中...', async () =>
      api.supply.waybillAbnormalReport({
        transportId,
        transportNo,
        abnormalId: type.id,
        abnormalTime: time,
        reason: details.reason,
        pictures: fileIdsOf(details.pictures),
        videos: fileIdsOf(details.videos),
        ...toPositionFields(await positionPromiseRef.current),
      }),
    );
    // The form's state isn't cleared on a failure, so the driver can submit the same input again.
    if (!reply.success) return showFailure(reply, openRecords, tip, '异常可能已经上报');
    tip('上报成功');
    // Another, partly filled-in form may be open below the records page. Going back keeps that form.
    if (isOpenedFromRecords) goBack();
    else closeAndGoTo('DriverExceptionReportRecord', { data: waybill });
  }

  // Only a finished load with an empty list counts as having no types. During loading or after a
  // failure the answer is unknown, so the select row stays, and after a failure it also offers the
  // retry.
  const mayHaveTypes = typesResult.loading || typesResult.failed || Boolean(typesResult.data?.length);
  return (
    <View style={styles.page}>
      <QVHeader title="异常上报" renderRight={() => <HeaderButton text="上报记录" onClick={openRecords} />} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.card}>
          {mayHaveTypes ? (
            <FormSelect
              label="异常类型"
              placeholder="请选择类型"
              selected={{ value: type?.abnormalType }}
              onPress={() => setIsTypeSheetOpen(true)}
              onRetry={typesResult.failed ? typesResult.reload : undefined}
            />
          ) : (
            <Row
              label="异常类型"
              style={styles.noTypesRow}
              right={<Text style={styles.noTypesText}>暂无异常类型</Text>}
            >
              <Picture name="iconWaringGray" size={px2dp(32)} style={styles.noTypesIcon} />
            </Row>
          )}
          <FormSelect label="发生时间" placeholder="请选择发生时间" selected={{ value: time }} onPress={selectTime} />
        </View>
        <TruckPlateContext value={waybill.carNo}>
          <ExceptionDetailsInput
            details={details}
            onChange={(change) => setDetails((previous) => ({ ...previous, ...change(previous) }))}
          />
        </TruckPlateContext>
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
      {isTypeSheetOpen ? (
        <ExceptionTypeSheet
          types={typesResult.data ?? []}
          initialType={type}
          onSelect={setType}
          onClose={() => setIsTypeSheetOpen(false)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  noTypesRow: { height: 50 },
  noTypesIcon: { alignSelf: 'flex-end', marginRight: px2dp(8) },
  noTypesText: { fontSize: px2dp(28), color: Colors.text3 },
});
