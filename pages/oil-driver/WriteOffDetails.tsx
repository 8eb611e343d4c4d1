/*
 * Loads one write-off by `pumpOilNo` and shows it, together with the state that its status maps
 * to. If the page is opened with `scannedAt`, it keeps asking for the result while the status is
 * 0, and failed requests don't close it. Without `scannedAt`, a first load that fails shows the
 * reason and leaves the page. Once a detail has been loaded, a failed reload keeps it on screen
 * and passes the reason to the stale notice. Drivers can also edit the noted plate number of a
 * paid purchase.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useBackKey } from '@/app/host';
import {
  goBack,
  goBackFrom,
  goToByName,
  runAsRefetch,
  type ScreenProps,
  sendDeviceEvent,
  tip,
  useInterval,
  useReloadOnFocus,
  withoutErrorTip,
} from '@/app/navigation';
import { requireData } from '@/app/request';
import { isDriver, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import type { StationWriteOff } from '@/business/oil/apiTypes';
import { writeOffStates } from '@/business/oil/writeOffStates';
import { DashLine, DetailHeader, LabelRows, Loading, QVHeader, Text, Touchable } from '@/common';
import { usePolling } from '@/common/data/usePolling';
import { useStaleNotice } from '@/common/page/StaleNotice';
import { Picture } from '@/images';

import { PlateEditModal } from './parts/PlateEditModal';
import { formatFullTime } from './transactions';

const inProgressState = { icon: 'iconWaitingYellowLight', text: '核销中', caption: '等待付款完成' } as const;
const queryingText = '正在查询付款结果...';
/**
 * For this many milliseconds after the scan, an unpaid fuel purchase is shown as in progress. After that, the driver
 * has probably refused to pay, which the platform does not report.
 */
const usualPaymentMs = 60_000;

/** Shows the write-off of a fuel purchase at one of the platform's own stations. */
export function WriteOffDetails({ route }: ScreenProps<'WriteOffDetails'>) {
  const { pumpOilNo, backRouteName, scannedAt } = route.params;
  const [detail, setDetail] = useState<StationWriteOff>();
  const [failureReason, setFailureReason] = useState<string>();
  // One object that `load` mutates in place, so counting requests causes no render and overlapping
  // calls of `load` see the same numbers.
  const [requestIds] = useState({ latest: 0, latestLoaded: 0 });
  const [isEditingPlate, setIsEditingPlate] = useState(false);
  const isDriverView = isDriver(useStore().userStore.role);
  // Until the first reply arrives the status counts as 0, so a page opened after a scan polls from
  // the start.
  const status = detail?.writeOffStatus ?? 0;
  const [now, setNow] = useState(Date.now);
  const [progressText, setProgressText] = useState(queryingText);

  async function load() {
    const requestId = ++requestIds.latest;
    const sendRequest = () => api.oil.getVerificationDetail({ pumpOilNo });
    // The driver and the station are waiting for this reply. So don't use `runInBackground`: if the network hangs, the
    // app cancels such requests to make way for others.
    const reply = await requireData(scannedAt ? withoutErrorTip(() => runAsRefetch(sendRequest)) : sendRequest());
    // A late reply must not replace a newer one.
    if (requestId < requestIds.latestLoaded) return;
    // Failures don't raise `latestLoaded`. If request 5 succeeds while request 4 is pending, a
    // later failure of 4 is dropped because 4 < 5. If 5 fails instead, the reply to 4 is still
    // used.
    if (reply.success) requestIds.latestLoaded = requestId;
    // Undefined means that the last reply was fine. An empty string means that it failed without a
    // message, for example because it was lost, so test for undefined and not for truthiness.
    setFailureReason(reply.success ? undefined : (!reply.isLost && reply.msg) || '');
    if (reply.success) return setDetail(reply.data);
    if (detail) return;
    // After a scan the page stays open and the loading text tells what happened; the next poll may
    // still bring the result.
    if (scannedAt) return setProgressText(reply.isLost ? queryingText : `未查到付款结果：${reply.msg}`);
    tip(reply.msg);
    goBackFrom(route.key);
  }
  useReloadOnFocus(load);
  useStaleNotice(detail && failureReason, load);
  // The station must see the payment before the driver may leave, so polling continues even if requests get no reply.
  const isAwaitingPayment = scannedAt && status === 0;
  usePolling(isAwaitingPayment ? 2500 : null, load);
  // Renders the page again even if no reply changes anything. Otherwise the state below could stay
  // "in progress" after the usual payment time has passed.
  useInterval(() => setNow(Date.now()), isAwaitingPayment ? 2500 : null);

  async function savePlate(carNo: string) {
    const reply = await api.oil.resetCar({ pumpOilNo, carNo });
    if (!reply.success) tip(reply.msg);
  }

  // Used by both the header button and the device's back key, so that both lead to `backRouteName`
  // if there is one.
  function handleBack() {
    if (!backRouteName) return goBack();
    if (backRouteName === 'OilPlatformQVAddOil') sendDeviceEvent('reloaAllmoney'); // sic
    goToByName(backRouteName);
  }
  useBackKey(handleBack);

  // With status 0, 30 seconds after the scan gives `inProgressState` and 61 seconds gives
  // `writeOffStates[0]`. As `now` is refreshed every 2.5 seconds, the switch can come slightly
  // late. A status that has no entry leaves `state` undefined, hence the optional chaining below.
  const state = isAwaitingPayment && now - scannedAt < usualPaymentMs ? inProgressState : writeOffStates[status];
  return (
    <View style={styles.page}>
      <QVHeader title="核销结果" titleStyle={{ fontWeight: 'bold' }} onLeftMenuPress={handleBack} />
      {detail ? (
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.card}>
            <DetailHeader
              icon={state?.icon}
              state={state?.text}
              amount={`¥${detail.writeOffAmount ?? 0}`}
              caption={state?.caption}
            />
            <LabelRows
              rows={[
                ['油品', detail.oil && `${detail.oil}#`],
                ['单价', detail.writeOffAmountPer && `${detail.writeOffAmountPer}元 / 升`],
                ['加油升数', detail.oilCount && `${detail.oilCount}升`],
                ['加油枪号', detail.gunNo && `${detail.gunNo}号`],
                ['车牌号码', detail.carNo],
                ['加油时间', formatFullTime(detail.oilTime)],
                ['核销时间', formatFullTime(detail.writeOffTime)],
              ]}
            />
            <DashLine />
            <LabelRows
              rows={[
                ['所属企业', detail.legalName],
                ['司机名称', [detail.driverName, detail.driverMobile].filter(Boolean).join(' ')],
                [
                  '备注车牌',
                  isDriverView && status === 1 ? (
                    <Touchable accessibilityRole="button" onPress={() => setIsEditingPlate(true)} style={styles.plate}>
                      <Text style={styles.plateText}>{detail.carNoNew || '添加'}</Text>
                      <Picture name="iconEditLightGray" />
                    </Touchable>
                  ) : (
                    detail.carNoNew
                  ),
                ],
              ]}
            />
            {status === 2 && (
              <>
                <DashLine />
                <LabelRows
                  rows={[
                    ['退款时间', formatFullTime(detail.refundTime)],
                    ['退款理由', detail.refundReason],
                  ]}
                />
              </>
            )}
          </View>
        </ScrollView>
      ) : (
        <Loading text={scannedAt ? `已提交核销，${progressText}` : undefined} />
      )}
      <PlateEditModal isShow={isEditingPlate} changeIsShow={setIsEditingPlate} determine={savePlate} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  card: { padding: px2dp(32), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  plate: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  plateText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
